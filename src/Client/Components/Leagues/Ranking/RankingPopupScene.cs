namespace Components.Ranking;

/// <summary>All leagues, the highest on top, and what each brings at the end of the season.</summary>
[Scene(SceneNames.RankingPopup)]
public sealed class RankingPopupScene() : PopupScene(1000, 1716, up: -24)
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        popup.Child("Ribbon").Fasten(Anchors.Top, 0, -14, 640, 108).Ribbon(Ramp.Purple, Captions.Leagues.Title, 64);
        var leagues = popup.Child("Leagues").Fill(20, 92, 20, 78).Scroll();
        popup.Child("Rank").Fasten(Anchors.Bottom, 0, 48, 900, 48).Term(Captions.Leagues.Rank, Letters.Caption.Sized(32));
        return new RankingPopupInstaller(popup.Add(new RankingPopupView(leagues.Content, popup.CloseButton().Sounding())));
    }
}
