using Components.Events;
using Components.Events.HorseRace;
using Protocol.Lobby;
using Server.Accounts;

namespace Play.Events;

/// <summary>The race of five horses: steps for duels that are won, prizes for the first three, and the next race.</summary>
public sealed class HorseRaceTests : IDisposable
{
    private const string Race = SceneNames.Event_HorseRace;
    private const string Gift = SceneNames.Popup_ShopRewards;
    private const string Result = SceneNames.GameOver_DuelGame;

    private readonly World _world = new(options: options => options with { EventLength = TimeSpan.FromHours(2), ComputerJoinsAfter = null });

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_won_duel_is_a_step_and_the_first_three_win_a_prize()
    {
        var winner = _world.Player("one").Enters();
        Stands(winner, [2, 4, 0, 0, 0], 1);
        winner.ChoosesDuel();
        var loser = _world.Player("two").Enters(SceneNames.FindOpponent);
        winner.BeginsDuel();
        loser.BeginsDuel();
        // Who leaves sooner has lost no match.
        loser.Passes(31);
        loser.Taps("Game/Leave");
        loser.Taps("Game_Leave_Popup/Leave");
        winner.Waits(Result, atMost: 90);
        winner.Sees("3/4");
        Assert.Equal(0, ProgressOf(loser).Steps?[0] ?? 0);
        winner.Taps($"{Result}/Continue");
        winner.Waits(SceneNames.Lobby_Main);
        winner.Passes(2);

        // The next one takes him over the finish line, and he goes away before he has looked.
        Stands(winner, [4, 4, 2, 1, 0], 1, 0);
        winner.Dispose();
        _world.RestartsServer();
        winner = _world.Player("one").Enters();
        var before = winner.Account;
        Opens(winner);
        winner.Sees("Finished #2");
        winner.Taps($"{Race}/Claim");
        winner.Sees("next race");
        Assert.False(winner.CanTap($"{Race}/Claim"));
        var now = winner.Account;
        Assert.Equal((600, 1), (now.Chips - before.Chips, now.PowerDice - before.PowerDice));

        // All horses stand at the start again, here and at the next visit.
        winner.Taps($"{Race}/Go");
        winner.Sees("0/4");
        winner.SeesNoMore("Finished #2");
        winner.Finds($"{Race}/Play");
        winner.Presses(Key.Escape);
        winner.Leaves(Race);
        winner.AssertBalances();
        Opens(winner, isSeen: true);
        winner.Sees("0/4");
        winner.Taps($"{Race}/Play");
        winner.Waits(SceneNames.SelectGameScene);
    }

    [Fact]
    public void Who_was_too_slow_begins_anew()
    {
        var player = _world.Player("one").Enters();
        Stands(player, [3, 4, 4, 4, 0], 3, 1, 2);
        Opens(player);
        player.Sees("The race is over!");
        player.Taps($"{Race}/Confirm");
        player.Leaves(Race);
        player.Passes(1);
        Opens(player, isSeen: true);
        player.Sees("0/4");
    }

    [Fact]
    public void Who_looks_on_while_the_time_runs_out_is_told_that_a_new_race_begins()
    {
        var player = _world.Player("one").Enters();
        Stands(player, [3, 2, 1, 1, 0]);
        Opens(player);
        player.Sees("3/4");
        player.Passes(player.Get<ActiveEvents>().Find(Protocol.EventTypeId.DiceDerby)!.TimeRemaining + 5);
        player.Sees("Time is up for this race");
        player.Taps($"{Race}/Confirm");
        player.Leaves(Race);
        player.Passes(1);
        Opens(player, isSeen: true);
        player.Sees("0/4");
    }

    [Fact]
    public void A_prize_that_nobody_takes_is_credited_after_the_event()
    {
        var player = _world.Player("one").Enters();
        Stands(player, [4, 0, 0, 0, 0], 0);
        player.Passes(player.Get<ActiveEvents>().Find(Protocol.EventTypeId.DiceDerby)!.TimeRemaining + 10);
        // Now it is his last chance to take it himself.
        player.Taps("Lobby_Bars/Tabs/EventsHub");
        player.Finds($"{SceneNames.EventsHub}/DiceDerby/Reward");
        player.Passes(1800);
        player.Waits(Gift, atMost: 60);
        player.Sees("1 000");
        player.Sees("from events that are over");
        player.Taps($"{Gift}/Ok");
        player.Leaves(Gift);
        player.Passes(3);
        player.AssertBalances();
        Assert.Null(ProgressOf(player).Arrived);
    }

    [Fact]
    public void Who_plays_next_in_the_same_window_sees_his_own_race_from_the_start()
    {
        var player = _world.Player("one").Enters();
        Stands(player, [3, 2, 1, 1, 0]);
        Opens(player);
        player.Sees("3/4");
        player.Presses(Key.Escape);
        player.Leaves(Race);
        player.Taps("Lobby_Bars/Home");
        player.Waits(SceneNames.Lobby_Main);
        player.LogsOut();

        player.SignsIn();
        player.Passes(6);
        Assert.Equal(player.Get<ActiveEvents>().Events.Count, player.Get<ActiveEvents>().EventNotifications.Value);
        Opens(player, isSeen: true);
        Assert.Null(player.Get<HorseRaceCache>(Race).PlayersCache);
        player.Sees("0/4");
    }

    /// <summary>So it is when the connection breaks just then.</summary>
    [Fact]
    public void A_prize_that_was_paid_without_an_answer_is_shown_as_taken()
    {
        var player = _world.Player("one").Enters();
        Stands(player, [4, 4, 2, 1, 0], 1, 0);
        Opens(player);
        player.Game.Run(() => player.Get<ServerTalk>().Tell(new ClaimHorseRaceReward()));
        player.Passes(1);
        player.Taps($"{Race}/Claim");
        player.Sees("next race");
    }

    private void Stands(TestPlayer player, int[] steps, params int[] arrived)
    {
        var race = player.Get<ActiveEvents>().Find(Protocol.EventTypeId.DiceDerby)!.UniqueId.Value;
        player.Becomes(account => account with { Events = account.Events with { HorseRace = new HorseRaceProgress(race, race, steps, arrived) } });
    }

    private static void Opens(TestPlayer player, bool isSeen = false)
    {
        var hub = $"{SceneNames.EventsHub}/DiceDerby";
        if (!player.IsSeen($"{hub}/Enter") && !player.IsSeen($"{hub}/Reward"))
            player.Taps("Lobby_Bars/Tabs/EventsHub");
        player.Passes(1);
        player.Taps(player.CanTap($"{hub}/Reward") ? $"{hub}/Reward" : $"{hub}/Enter");
        player.Waits(Race);
        if (!isSeen)
            player.Taps($"{SceneNames.Event_HorseRace_Info}/GotIt");
        player.Passes(4);
    }

    private HorseRaceProgress ProgressOf(TestPlayer player) => player.Account.Events.HorseRace;
}
