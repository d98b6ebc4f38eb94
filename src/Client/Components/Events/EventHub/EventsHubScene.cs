namespace Components.Events;

/// <summary>Everything that is on: tournaments and timed events.</summary>
[Scene(SceneNames.EventsHub)]
public sealed class EventsHubScene : ShownScene
{
    private const float Top = 124;
    private const float BarHeight = 150;

    private Canvas _canvas = null!;
    private EventHubView _view = null!;

    protected override void Build(Node root)
    {
        _canvas = root.Canvas(Layers.Screens);
        var list = _canvas.Page.Child("Events").Fill(0, Top, 0, BarHeight).Scroll().Content;
        list.Add(new Line { IsColumn = true, FitsContent = true, Gap = 18, Align = Align.Top, Padding = new Sides(0, 0, 34, 40) });
        _view = new EventHubView(list) { Tournament = Game.Scenes.Known.Contains(SceneNames.TournamentGame) ? Tournaments(list) : null };
        ShownBy(root.Add(new FadeOutActivity(_canvas.Node.Add<Group>(), _canvas)));
    }

    protected override void Install(Bindings bind)
    {
        base.Install(bind);
        bind.Install(new EventsHubInstaller(_view, _canvas));
    }

    private static TournamentHubItemView Tournaments(Node list)
    {
        var item = list.Child("Tournaments").Centre(EventHubItemView.Width, EventHubItemView.Height).Add(new EventHubItemView(Ramp.Purple));
        item.Title.Term(Captions.Events.Tournaments);
        item.Description.Term(Captions.Events.NextTournament);
        item.SetPicture(Art.Events.Tournaments);
        item.Reward.Node.Active = item.IsFuture = false;
        return new TournamentHubItemView(item, item.Node.Locker(40));
    }
}
