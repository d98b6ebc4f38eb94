namespace Components.Events;

/// <summary>Everything that is on: tournaments and timed events.</summary>
[Scene(SceneNames.EventsHub)]
public sealed class EventsHubScene : ScreenScene
{
    private const float Top = 124;
    private const float BarHeight = 150;

    protected override Installer Build(Node page, Canvas canvas)
    {
        var list = canvas.Page.Child("Events").Fill(0, Top, 0, BarHeight).Scroll().Content;
        list.Add(new Line { IsColumn = true, FitsContent = true, Gap = 18, Align = Align.Top, Padding = new Sides(0, 0, 34, 40) });
        var view = new EventHubView(list) { Tournament = Game.Scenes.Known.Contains(SceneNames.TournamentGame) ? Tournaments(list) : null };
        return new EventsHubInstaller(view, canvas);
    }

    private static TournamentHubItemView Tournaments(Node list)
    {
        var item = list.Child("Tournaments").Centre(EventHubItemView.Width, EventHubItemView.Height).Add(new EventHubItemView(Ramp.Purple));
        item.Title.Term(Captions.Events.Tournaments);
        item.SetPicture(Art.Events.Tournaments);
        item.Reward.Node.Active = item.IsFuture = false;
        var next = item.Node.Child("Next").Place(262, 162, 344, 60).Label("", Ramp.Purple.Text(30) with { Weight = Weight.Bold });
        next.Align = Align.Left;
        return new TournamentHubItemView(item, next, item.Node.Lock(40));
    }
}
