using Components.Chest;
using Server.Accounts;
using Account = Server.Accounts.Account;

namespace Play.Chests;

public sealed class ChestTests : IDisposable
{
    private const string Opening = SceneNames.ChestOpening;

    private readonly World _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void The_first_chest_is_ready_in_seconds_and_its_cards_add_up_to_what_the_server_has_granted()
    {
        var player = Comes();
        player.Taps("Lobby_Main/Slot0");
        player.Sees("00:04");
        player.Visible("Lobby_Main/Slot0/Open");
        player.Taps("Lobby_Main/Slot0");
        player.Waits(Opening);
        player.Heard(Sounds.ChestArrival);
        player.Sees("Click to open it!");

        Empties(player, before: 3000);
        Assert.False(player.CanTap("Lobby_Main/Slot0"));
    }

    /// <summary>What a tap on a slot means, by the chests beside it.</summary>
    [Theory]
    [InlineData("waits", false, "popup")]
    [InlineData("closed waits", false, "popup")]
    [InlineData("closed", false, "begins")]
    [InlineData("closed waits", true, "begins")]
    [InlineData("closed waits waits", true, "popup")]
    [InlineData("ready waits", false, "opens")]
    [InlineData("", false, "nothing")]
    public void A_tap_on_a_slot_does_what_can_be_done(string slots, bool isMember, string expected)
    {
        var player = Comes(account => account with
        {
            Chests = [.. slots.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select((state, slot) => Chest(account, slot, state))],
            VipLevel = 2,
            MemberUntil = isMember ? account.Created.AddDays(30) : null,
            Duels = account.Duels with { Games = 9 },
        });
        player.Passes(1.5);
        if (expected == "nothing")
        {
            Assert.False(player.CanTap("Lobby_Main/Slot0"));
            return;
        }

        player.Taps("Lobby_Main/Slot0");
        player.Passes(1);
        Assert.Equal(expected == "popup", player.IsSeen($"{SceneNames.Popup_Chest}/Ribbon"));
        Assert.Equal(expected == "opens", player.IsSeen($"{Opening}/Stage"));
        Assert.Equal(expected == "begins", Slot(player).State.Value == ChestSlotState.Waiting && slots.StartsWith("closed", StringComparison.Ordinal));
    }

    [Fact]
    public void Whoever_has_the_gold_opens_a_chest_at_once_and_whoever_has_not_is_told()
    {
        var player = Comes(account => account with { Chests = [Chest(account, 0, "waits", "golden")], Gold = 31 });
        player.Taps("Lobby_Main/Slot0");
        Assert.Equal("32", player.Reads($"{SceneNames.Popup_Chest}/OpenNow/Cost"));
        player.Taps($"{SceneNames.Popup_Chest}/OpenNow");
        player.Waits(SceneNames.SystemMessage);
        player.Presses(Key.Escape);
        player.Leaves(SceneNames.SystemMessage);

        Changes(player, account => account with { Gold = 32 });
        player.Passes(2);
        player.Taps($"{SceneNames.Popup_Chest}/OpenNow");
        player.Waits(Opening);
        Empties(player, before: 3000);
        Assert.Equal(0, player.Get<IPlayerGlobalData>().GoldBalance);
    }

    [Fact]
    public void A_chest_that_was_opened_elsewhere_says_so_and_leaves_the_lobby_as_it_is()
    {
        var player = Comes(account => account with { Chests = [Chest(account, 0, "ready")] });
        player.Visible("Lobby_Main/Slot0/Open");

        // The news of it are still on their way when he taps.
        Changes(player, account => account with { Chests = [] });
        player.Game.Run(() => player.Get<Signals>(SceneNames.Lobby_Main).Fire(new ClickChestSlotSignal(0)));

        player.Sees("open already");
        Assert.False(player.IsSeen($"{Opening}/Stage"));
        player.Taps("System_Message/Green");
        player.Leaves(SceneNames.SystemMessage);
        player.Finds("Lobby_Main/Play");
        Assert.False(player.CanTap("Lobby_Main/Slot0"));
    }

    [Fact]
    public void Closing_the_game_in_the_middle_of_the_scene_loses_nothing()
    {
        var player = Comes(account => account with { Chests = [Chest(account, 0, "ready", "royal")] });
        player.Taps("Lobby_Main/Slot0");
        player.Waits(Opening);
        player.Taps($"{Opening}/Ground");
        player.Dispose();

        player = _world.Player("player");
        player.Taps("Menu_Logo/Guest");
        player.Waits(SceneNames.Lobby_Main);
        player.Passes(2);
        Assert.InRange(player.Get<IPlayerGlobalData>().ChipsBalance, 5500, 9000);
        player.AssertBalances();
        Assert.False(player.CanTap("Lobby_Main/Slot0"));
    }

    [Fact]
    public void The_gift_comes_back_after_hours_and_at_once_to_who_has_lost_his_chips()
    {
        var player = Comes(account => account with { Chests = [] });
        player.Taps("Lobby_Main/GiftChest");
        player.Waits(Opening);
        Empties(player, before: 3000);
        player.Taps("Lobby_Main/GiftChest");
        player.Waits(SceneNames.Popup_FreeChest);
        player.Sees("3h 59m");
        player.Sees("150-300");
        player.Presses(Key.Escape);
        player.Leaves(SceneNames.Popup_FreeChest);

        Changes(player, account => account with { Chips = 40 });
        player.Passes(2);
        player.Taps("Lobby_Main/GiftChest");
        player.Waits(Opening);
        Empties(player, before: 40);
        player.Taps("Lobby_Main/GiftChest");
        player.Sees("3h 5");
    }

    [Fact]
    public void Chests_that_were_given_open_one_after_the_other()
    {
        var player = Comes();
        Changes(player, account => account with { GivenChests = ["wooden", "silver"] });
        player.Waits(Opening);
        Hurries(player);
        player.Sees("Click to open it!");
        Hurries(player);
        player.Leaves(Opening);
        player.Finds("Lobby_Main/Play");
        player.Passes(2);
        player.AssertBalances();
    }

    private TestPlayer Comes(Func<Account, Account>? account = null)
    {
        var player = _world.Player("player");
        player.Waits(SceneNames.Lobby_Main);
        player.Waits(SceneNames.Lobby_Bars);
        player.Passes(5);
        if (account != null)
        {
            Changes(player, account);
            player.Passes(2);
        }

        return player;
    }

    private void Changes(TestPlayer player, Func<Account, Account> change) => _world.Server.Accounts.Change(player.Get<IPlayerGlobalData>().PlayerId, change);

    /// <param name="state">It is closed, its clock runs ("waits"), or it is ready.</param>
    private static Chest Chest(Account account, int slot, string state, string kind = "silver") =>
        new(slot, 100 + slot, kind, 28800, state switch { "closed" => null, "ready" => account.Created, _ => account.Created.AddHours(8) });

    private static ChestSlotModel Slot(TestPlayer player) => player.Get<LobbyChestsModel>().ChestSlots[0];

    /// <summary>Looks at every card and goes on. What they say is what he now owns more.</summary>
    private static void Empties(TestPlayer player, int before)
    {
        var prizes = player.Get<ChestOpeningModel>().Prizes;
        Hurries(player);
        player.Leaves(Opening);
        player.Finds("Lobby_Main/Play");
        player.Passes(2);
        player.AssertBalances();
        var chips = prizes.Sum(prize => prize switch
        {
            { PrizeCardType: PrizeCardType.Chips } => prize.Amount,
            CollectionPrizeCardModel { Parts: { RewardType: Protocol.RewardType.Chips } parts } => parts.RewardAmount,
            _ => 0,
        });
        Assert.Equal(before + chips, player.Get<IPlayerGlobalData>().ChipsBalance);
    }

    private static void Hurries(TestPlayer player)
    {
        var opening = player.Get<ChestOpeningModel>();
        for (var i = 0; i < 60 && opening.ChestOpeningState.Value != ChestOpeningState.End; i++)
        {
            player.Taps($"{Opening}/Ground");
            player.Passes(0.3);
        }

        player.Sees("Click to continue");
        player.Taps($"{Opening}/Ground");
    }
}
