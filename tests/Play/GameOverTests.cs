using Components.Common;
using GameLogic;
using Protocol.Realtime;
using Server.Accounts;

namespace Play;

/// <summary>How duels end, and what the two do then.</summary>
public sealed class GameOverTests : IDisposable
{
    private const string Result = SceneNames.GameOver_DuelGame;

    private readonly World _world = new(options: options => options with { ComputerJoinsAfter = null });

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Both_see_their_result_and_their_balances_are_the_servers()
    {
        // The winner enters the next league, the loser falls into the one below.
        var (winner, loser) = Players(stars: 9, othersStars: 50);
        PlaysAgainstNobody(winner);

        foreach (var (player, word, stars) in new[] { (winner, "Winner", "+1"), (loser, "Next time", "-1") })
        {
            player.Waits(Result);
            player.Sees(word);
            player.Sees(stars);
            player.Finds($"{Result}/NewGame");
        }
        winner.Sees($"+{Duels.Prize}");
        winner.Sees("Copper league");
        winner.Heard(Sounds.Win);
        winner.Heard(Sounds.FrameChange);
        Assert.Equal((1, 4), (League(winner), League(loser)));

        foreach (var player in new[] { winner, loser })
        {
            player.Taps($"{Result}/Back");
            player.Waits(SceneNames.Lobby_Main);
            player.Passes(1);
            AssertBalances(player);
        }
        Assert.Equal(3000 + Duels.Prize - Duels.Stake, winner.Get<IPlayerGlobalData>().ChipsBalance);
        Assert.Equal((1, 4), (winner.Get<IPlayerGlobalData>().LeagueId, loser.Get<IPlayerGlobalData>().LeagueId));
    }

    [Fact]
    public void Two_who_want_to_go_on_play_again_at_the_same_table()
    {
        var (one, other) = Players();
        PlaysAgainstNobody(one);
        one.Taps($"{Result}/Rematch");
        Assert.False(one.CanTap($"{Result}/Rematch"));
        other.Sees("Rematch!");
        var room = one.Get<RealtimeClient>().CurrentRoom!.Name;

        other.Taps($"{Result}/Rematch");
        foreach (var player in new[] { one, other })
        {
            player.Waits(SceneNames.Game);
            player.Leaves(Result);
            Assert.Equal(room, player.Get<RealtimeClient>().CurrentRoom!.Name);
            Assert.Equal(GameModelState.StartRound, player.Get<GameModel>(SceneNames.Game).State);
            AssertBalances(player);
        }

        PlaysAgainstNobody(other);
        other.Sees("Winner");
        one.Sees("Next time");
        Assert.All([one, other], player => player.Finds($"{Result}/Rematch"));
    }

    [Fact]
    public void Who_wants_to_play_on_with_somebody_who_has_gone_is_told_so()
    {
        var (one, other) = Players();
        other.Taps("Game/Leave");
        other.Taps("Game_Leave_Popup/Leave");
        one.Waits(Result, atMost: 90);
        one.Sees("Winner");

        one.Taps($"{Result}/Rematch");
        one.Sees("Gotta go, bye!");
        Assert.False(one.CanTap($"{Result}/Rematch"));
        one.Presses(Key.Escape);
        one.Waits(SceneNames.Lobby_Main);
        AssertBalances(one);
        other.Waits(SceneNames.Lobby_Main);
        AssertBalances(other);
    }

    [Fact]
    public void Taps_hurry_the_show_and_none_is_too_many()
    {
        var (one, other) = Players(stars: 9);
        other.Taps("Game/Leave");
        other.Taps("Game_Leave_Popup/Leave");
        one.Waits(Result, atMost: 90);

        var begin = _world.Now;
        while (!one.CanTap($"{Result}/NewGame"))
            one.Taps($"{Result}/Touch");
        Assert.InRange(_world.Now - begin, 0, 4);
        one.Sees("Copper league");
        one.Sees($"+{Duels.Prize}");
        one.Taps($"{Result}/Touch");
        one.Taps($"{Result}/Back");
        one.Waits(SceneNames.Lobby_Main);
    }

    /// <summary>One plays his turns, the other lets them pass.</summary>
    private void PlaysAgainstNobody(TestPlayer player)
    {
        var model = player.Get<GameModel>(SceneNames.Game);
        for (var end = _world.Now + 1500; !player.IsSeen($"{Result}/Banner") && _world.Now < end;)
            player.PlaysDuel(model);
        player.Waits(Result);
    }

    private (TestPlayer, TestPlayer) Players(int stars = 0, int othersStars = 0)
    {
        var players = (_world.SitsDown("one", isAlone: false, With(stars)), _world.SitsDown("other", isAlone: false, With(othersStars)));
        players.Item1.BeginsDuel();
        players.Item2.BeginsDuel();
        return players;

        static Func<Account, Account> With(int stars) => account => account with { Level = 5, Stars = stars };
    }

    private int League(TestPlayer player) =>
        player.Get<LadderSystem>().GetLeagueByProgress(_world.Server.Accounts.Get(player.Get<IPlayerGlobalData>().PlayerId).Stars).Id;

    private void AssertBalances(TestPlayer player)
    {
        var (shown, account) = (player.Get<IPlayerGlobalData>(), _world.Server.Accounts.Get(player.Get<IPlayerGlobalData>().PlayerId));
        Assert.Equal((account.Chips, account.PowerDice, account.Gold), (shown.ChipsBalance, shown.PowerDiceBalance, shown.GoldBalance));
    }
}
