namespace Components.Ranking;

/// <summary>All leagues, the highest on top, and what each brings at the end of the season.</summary>
[Scene(SceneNames.RankingPopup)]
public sealed class RankingPopupScene : Scene
{
    private RankingPopupView _view = null!;
    private Canvas _canvas = null!;
    private PopupActivity _activity = null!;

    protected override void Build(Node root)
    {
        _canvas = root.Canvas(Layers.Popups);
        var blur = _canvas.Backdrop("Blur").Add<BlurredBackground>();
        var popup = _canvas.Page.Child("Popup").Centre(1000, 1660, 0, -20);
        popup.Panel(Plates.Cream);
        popup.Hit = true;
        popup.Child("Ribbon").Fasten(Anchors.Top, 0, -14, 640, 108).Ribbon(Ramp.Purple, Captions.Leagues.Title, 64);
        var leagues = popup.Child("Leagues").Fill(20, 92, 20, 22).Scroll();

        _view = popup.Add(new RankingPopupView(leagues.Content, popup.CloseButton().Sounding()));
        _activity = root.Add(new PopupActivity(popup, _canvas.Node.Add<Group>(), blur));
        root.Add(new DefaultSceneActiveState(_activity));
    }

    protected override void Install(Bindings bind)
    {
        bind.Install(new SceneSetupInstaller(_activity));
        bind.Install(new RankingPopupInstaller(_view, _canvas));
    }
}
