using Components.GameServices;
using Protocol;

namespace Play.Matches;

/// <summary>What two clients know of their room and of each other.</summary>
public sealed class RoomRecordsTests : IDisposable
{
    private readonly MatchWorld _world = new(seed: 1);

    public void Dispose() => _world.Dispose();

    [Fact]
    public void The_room_says_what_is_played()
    {
        var (duel, _) = _world.Duel();
        var room = duel.Get<IGameRoomData>();
        Assert.Equal((GameMode.Duel, 100, 190, 0, 1f), (room.GameMode, room.Bet, room.Prize, room.Goal, room.RiskMultiplier));
        Assert.Equal((true, RewardType.Chips, 10, 30), (room.PowerDiceEnabled, room.BetCurrency, room.ExpectedRoundsCount, room.ActionTimeout));

        var alone = _world.Client();
        alone.LooksFor(StartCreatingRoomSignal.Risk);
        room = alone.Get<IGameRoomData>();
        Assert.Equal((GameMode.Risk, 100, 150, 4200, 1.5f), (room.GameMode, room.Bet, room.Prize, room.Goal, room.RiskMultiplier));
    }

    [Fact]
    public void Each_player_sees_what_the_other_does()
    {
        var (first, second) = _world.Duel();
        _world.Passes(0.5);
        var opponent = first.Get<IntermediatePlayersInfo>().Opponent;
        Assert.Equal((second.Id, true, false), (opponent.PlayerId, opponent.IsInRoom, opponent.IsReady));

        second.CallsReady();
        _world.Passes(0.5);
        Assert.True(opponent.IsReady);
        first.CallsReady();
        _world.Passes(0.5);
        Assert.False(opponent.IsReady);
        Assert.Equal(second.Account.PowerDiceBalance, first.Model.Opponent.Balance);
        Assert.Equal(first.Model.LocalPlayer.DiceProvider.Name, second.Model.Opponent.DiceProvider.Name);
        Assert.StartsWith("DiceSkin/", second.Model.Opponent.DiceProvider.Name, StringComparison.Ordinal);

        second.LosesConnection(away: 3);
        _world.Passes(1);
        Assert.Equal((false, false), (first.Model.Opponent.IsConnected, second.Model.LocalPlayer.IsConnected));
        _world.Passes(5);
        Assert.Equal((true, true), (first.Model.Opponent.IsConnected, second.Model.LocalPlayer.IsConnected));
        Assert.Equal((true, true), (second.Model.Opponent.IsConnected, opponent.IsInRoom));
        Assert.Equal(first.Id, second.Get<IntermediatePlayersInfo>().Opponent.PlayerId);
    }
}
