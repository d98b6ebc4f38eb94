namespace Components.TournamentLobby;

/// <summary>The running tournaments: what can be won, how the player stands, and the way to the next match.</summary>
[Scene(SceneNames.TournamentGame)]
public sealed class TournamentLobbyScene : ShownScene
{
    private const float SheetTop = 926;

    private TournamentLobbyView _view = null!;

    protected override void Build(Node root)
    {
        var canvas = root.Canvas(Layers.Screens);
        var page = canvas.Page;
        var bets = page.Child("Bets").Place(0, 164, View.PageWidth, TournamentBetView.Height).Add<BetSwitcherView>();
        var own = page.Child("Own").Place(32, 738, 1016, 164).Add<PlayerPositionView>();
        var sheet = page.Child("Prizes").Fill(32, SheetTop, 32, TournamentBarView.Height + 24);
        sheet.Panel(Plates.Cream);
        var groups = sheet.Child("Groups").Fill(14, 20, 14, 18).Scroll().Content.Add<RewardGroupsView>();

        // The rules lie over the lobby's bars, and their button stands in the top one.
        var head = root.Canvas(Layers.Bars + 1, "Head");
        _view = new TournamentLobbyView
        {
            Bets = bets,
            PlayerPosition = own,
            Rewards = groups,
            Content = page.Add<Group>(),
            Rules = head.Node.Child("Rules").Fill(0, 124).Add(new RulesSheet(Captions.Tournaments.Rules)),
            RulesButton = head.Page.Child("Info").Place(976, 18, 84, 84).RoundButton(Ramp.Blue, Art.Lobby.Info).Sounding(),
            CloseRulesButton = head.Page.Child("CloseInfo").Place(976, 18, 84, 84).RoundButton(Ramp.Coral, Art.Icons.Close).Sounding(),
        };
        ShownBy(root.Add(new FadeOutActivity(root.Add<Group>(), canvas, head) { IsReady = () => _view.Content.Alpha == 1 }));
    }

    protected override void Install(Bindings bind)
    {
        base.Install(bind);
        bind.Install(new TournamentLobbyInstaller(_view));
        bind.Install<TournamentGameInstaller>();
    }
}
