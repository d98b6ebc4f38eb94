namespace Components.Ranking;

/// <summary>The best players of the season, and the time that is left of it.</summary>
[Scene(SceneNames.TopRanksPopup)]
public sealed class RankingTopPopupScene() : PopupScene(1000, 1600, up: -20)
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        popup.Child("Ribbon").Fasten(Anchors.Top, 0, -14, 760, 108).Ribbon(Ramp.Purple, Captions.Leagues.BestPlayers, 52);
        var timer = popup.Child("Timer").Fasten(Anchors.Top, 0, -124, 560, 60);
        var players = popup.Child("Players").Fill(24, 172, 24, 26).Scroll();
        var loader = popup.Child("Loader").Centre(440, 440, 0, -60);
        loader.Panel(Plates.Glow);
        loader.Child("Spinner").Centre(200, 200).Spinner();
        return new RankingTopPopupInstaller(popup.Add(new RankingTopPopupView(
            players.Content, timer, timer.TimerPill(30), loader, popup.CloseButton().Sounding())));
    }
}
