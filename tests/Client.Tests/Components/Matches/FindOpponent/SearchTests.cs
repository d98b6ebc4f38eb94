using Components.FindOpponent;
using Components.GameServices;
using Protocol;
using Protocol.Messages;

namespace Client.Tests.Components.FindOpponent;

/// <summary>What the search makes of the players in the room.</summary>
public sealed class SearchTests : IDisposable
{
    private readonly Core.Network.Line _line = new();
    private readonly PlayerGlobalData _account = new() { Username = "Whisker", AvatarUrl = "cat.png", PowerDiceBalance = 5 };
    private readonly ExecutionGuard _contexts = new();
    private readonly FindOpponentModel _model;
    private readonly RoomOpponentSearchProxy _proxy;
    private readonly List<SearchState> _states = [];

    public SearchTests()
    {
        _model = new FindOpponentModel(new IntermediatePlayersInfo(
            new IntermediateLocalPlayerInfo(_account, _account, _line.Client), new IntermediateRemotePlayerInfo()));
        var ladder = new LadderSystem(_line.Game.Clock);
        ladder.Leagues.Add(new League { Id = 0, TotalStars = 10 });
        ladder.Leagues.Add(new League { Id = 1, TotalStars = 10 });
        _proxy = new RoomOpponentSearchProxy(_model, Ready(new UpdateStateCommand(_model, _line.Client)), Ready(new SetPlayerDataCommand()),
            Ready(new SetPlayerLeagueInfoCommand(ladder)), _line.Client);
        _proxy.Initialize();
        _line.Game.Run(new ReadySetter(_model, _model, _line.Game.Clock).Initialize);
        ((IReactiveSearchModel)_model).State.Changes.Skip(1).Subscribe(_states.Add);
    }

    public void Dispose() => _line.Dispose();

    [Fact]
    public void The_search_ends_when_the_room_is_full_and_nobody_has_dropped_out()
    {
        (_model.Opponent.Name, _model.Opponent.CupPreviewAddress) = ("Somebody of the last match", "Cup/cup_02");
        Joins(new PlayerEntry(1, false, []));
        Assert.Empty(_states);
        Shows();
        Assert.Equal((null, null), (_model.Opponent.Name, _model.Opponent.CupPreviewAddress));
        _line.Tells(new PlayerEntered(2, new Table { { "username", "Marmalade" }, { "ladderStars", (short)13 } }));
        Assert.Equal(("Marmalade", 1, -1), (_model.Opponent.Name, _model.Opponent.LeagueId, _model.Opponent.Rank));
        _line.Tells(new PlayerLeft(2, IsInactive: true));
        _line.Tells(new PlayerEntered(2, new Table { { "username", "Marmalade" } }));
        _line.Tells(new PlayerLeft(2, IsInactive: false));
        Assert.Equal([SearchState.InitialSearching, SearchState.Found, SearchState.Searching, SearchState.Found, SearchState.Searching], _states);
        Assert.Equal((null, null, 0), (_model.Opponent.Name, _model.Opponent.AvatarUrl, _model.Opponent.PowerDiceBalance));

        _line.Tells(new RoomLeft());
        Assert.Equal(SearchState.Disabled, _states[^1]);
        Assert.Equal(("Whisker", "cat.png", 5), (_account.Username, _account.AvatarUrl, _account.PowerDiceBalance));
    }

    [Fact]
    public void A_room_that_is_full_already_is_found_at_the_first_look()
    {
        Joins(new PlayerEntry(1, false, []), new PlayerEntry(2, false, new Table { { "username", "Marmalade" } }));
        Shows();

        Assert.Equal([SearchState.InitialSearching, SearchState.Found], _states);
        Assert.Equal((950, "Marmalade"), (_model.Prize, _model.Opponent.Name));
    }

    [Fact]
    public void The_player_is_ready_five_seconds_after_the_opponent_came_to_stay()
    {
        Joins(new PlayerEntry(1, false, []), new PlayerEntry(2, false, []));
        Shows();
        Passes(4.5);
        _line.Tells(new PlayerLeft(2, IsInactive: false));
        Passes(2);
        Assert.True(_model.CanLeave);
        Assert.Empty(_line.Asked);

        _line.Tells(new PlayerEntered(2, []));
        Passes(4.5);
        Assert.True(_model.CanLeave);
        Passes(1);
        Assert.False(_model.CanLeave);
        _line.Frame();
        Assert.Equal([new("ready", true)], Assert.IsType<SetPlayerProperties>(Assert.Single(_line.Asked)).Changed);
    }

    [Fact]
    public void Only_what_a_player_tells_changes_his_record()
    {
        Joins(new PlayerEntry(1, false, []), new PlayerEntry(2, false, new Table
        {
            { "username", "Marmalade" }, { "avatar", "fox.png" }, { "balance2", 3 }, { "bonuses", new Table { { "cup_preview", "Cup/cup_04" } } },
        }));
        Shows();
        var opponent = _model.Opponent;

        _line.Tells(new PlayerPropertiesChanged(2, new Table { { "balance2", "many" }, { "bonuses", new Table { { "dice", "x" } } }, { "winRate", "51%" } }));
        Assert.Equal(("Marmalade", "fox.png", 3, "Cup/cup_04"), (opponent.Name, opponent.AvatarUrl, opponent.PowerDiceBalance, opponent.CupPreviewAddress));
        Assert.Equal([new Stat("registerDate", ""), new Stat("winRate", "51%")], opponent.Statistics);

        _line.Tells(new PlayerPropertiesChanged(2, new Table { { "ladderStars", "none" }, { "username", "Captain" } }));
        Assert.Equal("Captain", opponent.Name);
        Assert.Single(_line.TakeErrors());

        // During the match the search writes nothing.
        _contexts.DeactivateContext(ExecutionContext.GameSearch);
        _line.Tells(new PlayerPropertiesChanged(2, new Table { { "username", "Nobody" } }));
        Assert.Equal("Captain", opponent.Name);
    }

    private void Joins(params PlayerEntry[] players)
    {
        _line.Client.JoinRoom("room");
        _line.Frame();
        _line.Tells(new RoomJoined("room", false, 2, players[0].ActorNumber, new Table { { "bank", 950 } }, players));
        _line.Asked.Clear();
    }

    private void Shows()
    {
        _contexts.ActivateContext(ExecutionContext.GameSearch);
        _line.Game.Run(_proxy.Begin);
    }

    private void Passes(double seconds)
    {
        for (var left = seconds; left > 0; left -= 0.25)
            _line.Game.Frame(0.25);
    }

    private T Ready<T>(T command) where T : GuardedCommand
    {
        command.SetExecutor(new CommandExecutor(_contexts, new Log()));
        return command;
    }
}
