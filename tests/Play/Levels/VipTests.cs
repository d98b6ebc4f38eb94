using Components.Common;
using Components.VIP;
using Protocol;
using Protocol.Lobby;

namespace Play.Levels;

/// <summary>The VIP club from its button in the lobby: joining it, climbing its levels, and what it brings in a match.</summary>
public sealed class VipTests : IDisposable
{
    private readonly World _world = new(options: options => options with { ComputerJoinsAfter = TimeSpan.FromSeconds(2) });
    private TestPlayer _player = null!;

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Points_bought_lead_over_a_level_before_the_players_eyes_and_stay()
    {
        _player = _world.Player(account: account => account.OnLevel(5) with { Gold = 250, VipPoints = 80 }).Enters();
        OpensClub();
        _player.Sees("(80/150)");

        _player.Taps("VIP/Levels/Buy");
        _player.Sees("Get 100 VIP points for 100 gold?");
        _player.Taps("System_Message/Green");
        _player.Sees("(30/400)", atMost: 12);
        Assert.Equal(new VipStanding(2, 30), _player.Get<VipProgressCache>().Shown);
        // Only then the popup that shows what was bought.
        TakesRewards();
        _player.AssertBalances();
        Assert.Equal(150, _player.Account.Gold);

        _player.Presses(Key.Escape);
        _player.Finds("Lobby_Main/Play");
        _player.Dispose();
        _world.RestartsServer();
        _player = _world.Player().Enters();
        OpensClub();
        _player.Sees("(30/400)");
        Assert.Equal((2, 30), (_player.Account.VipLevel, _player.Account.VipPoints));
    }

    [Fact]
    public void A_membership_is_paid_once_and_brings_what_the_levels_had_kept()
    {
        _player = _world.Player(account: account => account.OnLevel(5) with { Gold = 1200, VipLevel = 2, Chips = 1000, PowerDice = 0 }).Enters();
        OpensClub();
        _world.Server.Faults.UnansweredRequest = NetworkCodes.Master.PurchaseFromShop;
        _player.Taps("VIP/Banner/Buy");
        _player.Passes(6);
        _player.Taps("VIP/Banner/Buy");
        TakesRewards();
        _player.Sees("You’re in the club!");
        _player.Sees("Available again in");
        Assert.False(_player.CanTap("VIP/Banner/Buy"));
        Assert.Equal((700, 1000 + 1000 + 3000, 5), (_player.Account.Gold, _player.Account.Chips, _player.Account.PowerDice));
        Assert.Equal(30, (_player.Account.MemberUntil!.Value - _world.Today).TotalDays, 1.0);

        // Bought by another client, or by one whose answer was lost: the server doesn't sell it twice.
        var again = _player.Game.Run(() => _player.Get<ServerTalk>().Ask<BuyLot, LotBought>(new BuyLot("vip_30d"), default));
        _player.Passes(2);
        Assert.False(again.Result!.IsBought);
        Assert.Equal(700, _player.Account.Gold);
    }

    [Fact]
    public void A_purchase_whose_answer_is_lost_is_paid_once_and_counts()
    {
        _player = _world.Player(account: account => account.OnLevel(5) with { Gold = 250, VipPoints = 80 }).Enters();
        OpensClub();
        _player.Taps("VIP/Levels/Buy");
        _player.Taps("System_Message/Green");
        for (var end = _player.Now + 5; _player.Account.Gold == 250 && _player.Now < end;)
            _world.Frame();
        _world.Breaks();
        _player.Sees("(30/400)", atMost: 20);
        TakesRewards();
        _player.AssertBalances();
        Assert.Equal((150, 2, 30), (_player.Account.Gold, _player.Account.VipLevel, _player.Account.VipPoints));
        _player.Finds("VIP/Levels/Buy");
    }

    [Fact]
    public void A_membership_that_ends_while_the_club_is_open_leaves_the_offer()
    {
        var end = _world.Today.AddSeconds(40);
        _player = _world.Player(account: account => account.OnLevel(5) with { Gold = 700, RewardedVipLevel = 1, MemberUntil = end, VipOfferAt = end }).Enters();
        OpensClub();
        _player.Sees("You’re in the club!");
        Assert.False(_player.CanTap("VIP/Banner/Buy"));
        _player.Sees("30 days of membership", atMost: 45);
        // His countdown may end a moment before the server's.
        _player.Passes(1);
        _player.Taps("VIP/Banner/Buy");
        _player.Sees("You’re in the club!");
        TakesRewards();
        Assert.Equal(200, _player.Account.Gold);
    }

    [Fact]
    public void Who_is_short_of_gold_is_shown_where_there_is_more()
    {
        _player = _world.Player(account: account => account.OnLevel(5) with { Gold = 20 }).Enters();
        OpensClub();
        _player.Taps("VIP/Banner/Buy");
        _player.Sees("gold");
        _player.Taps("System_Message/Close");
        _player.Leaves(SceneNames.SystemMessage);
        _player.Taps("VIP/Levels/Buy");
        _player.Taps("System_Message/Green");
        _player.Passes(1);
        _player.Taps("System_Message/Close");
        Assert.Equal(20, _player.Account.Gold);

        _player.Taps("VIP/Banner/Info");
        _player.Sees("Gather VIP points");
        _player.Taps("VIPInfo/GotIt");
        _player.Leaves(SceneNames.VipInfo);
        _player.Finds("VIP/Banner/Buy");
    }

    [Fact]
    public void The_locked_club_tells_what_it_is()
    {
        _player = _world.Player().Enters();
        _player.Taps("Lobby_Main/Vip/Lock");
        _player.Sees("Open gift chests full of extras");
        _player.Taps("VIPInfo/GotIt");
        _player.Leaves(SceneNames.VipInfo);
        _player.Finds("Lobby_Main/Play");
    }

    [Theory]
    [InlineData(true, 2, 20)]
    [InlineData(false, 1, 0)]
    public void Members_win_a_star_more_and_get_a_part_of_a_lost_bet_back(bool isMember, int stars, int back)
    {
        _player = _world.Player(account: account => account.OnLevel(5) with
        {
            Chips = 10_000, VipLevel = 4, RewardedVipLevel = 4, MemberUntil = isMember ? _world.Today.AddDays(1) : null,
        }).Enters();
        using var other = _world.Player("other");
        other.Taps("Lobby_Main/Play");
        other.Finds($"{SceneNames.SelectGameScene}/Info");
        other.Passes(2);
        _player.ChoosesDuel();
        other.Taps($"{SceneNames.SelectGameScene}/[Table] Duel : 100/Play");
        other.BeginsDuel();
        other.Passes(31);
        other.Taps("Game/Leave");
        other.Taps("Game_Leave_Popup/Leave");
        _player.Finds($"{SceneNames.GameOver_DuelGame}/Back");
        Assert.Contains($"+{stars}", _player.Texts());
        Assert.Equal((stars, 10_090), (_player.Account.Stars, _player.Account.Chips));
        _player.Taps($"{SceneNames.GameOver_DuelGame}/Back");
        _player.Waits(SceneNames.Lobby_Main);

        // He does nothing, and so he loses: 4 % of the bet are paid back.
        _player.ChoosesDuel(500);
        _player.BeginsDuel();
        _player.Waits(SceneNames.GameOver_DuelGame, atMost: 1500);
        _player.Passes(5);
        Assert.Equal(isMember, _player.Texts().Contains("+20"));
        Assert.Equal(10_090 - 500 + back, _player.Account.Chips);
    }

    [Fact]
    public void A_day_in_the_club_is_free_once()
    {
        _player = _world.Player(account: account => account.OnLevel(5) with
        {
            Shopping = account.Shopping with { StarterUntil = account.Created }, Season = account.Season with { Pass = PremiumPassTypes.Premium },
        }).Enters();
        _player.TurnsTo("Lobby_Main/viptrial_s");
        _player.Sees("A day in the VIP club");
        _player.Taps("Lobby_Main/viptrial_s");
        _player.Waits(SceneNames.Popup_LobbyBanners);
        _player.Passes(1);
        Assert.Equal("Free", _player.Reads($"{SceneNames.Popup_LobbyBanners}/Buy"));
        _player.Taps($"{SceneNames.Popup_LobbyBanners}/Buy");
        TakesRewards();
        _player.SeesNoMore("A day in the VIP club");
        OpensClub();
        _player.Sees("You’re in the club!");
        // It can be joined for longer at any time.
        _player.Finds("VIP/Banner/Buy");
        Assert.Equal(1, (_player.Account.MemberUntil!.Value - _world.Today).TotalDays, 0.01);
    }

    [Fact]
    public void The_profile_shows_the_way_through_the_club_and_every_level_of_it()
    {
        _player = _world.Player(account: account => account.OnLevel(5) with { VipLevel = 2, VipPoints = 215 }).Enters();
        _player.Taps("Lobby_Bars/Profile");
        _player.Sees("185 to the next level");
        _player.Taps("Profile/Vip/Content");
        _player.Sees("Rewards of VIP level 2");
        _player.Taps("Lobby_Bars/VipLevels/ToLast");
        _player.Sees("Rewards of VIP level 5");
        Assert.False(_player.CanTap("Lobby_Bars/VipLevels/ToNext"));
        _player.Presses(Key.Escape);
        _player.Leaves(SceneNames.VIPLevelsInfo);

        _player.Taps("Profile/Vip/Join");
        _player.Finds("VIP/Banner/Buy");
        _player.Presses(Key.Escape);
        _player.Finds("Lobby_Main/Play");
    }

    private void OpensClub()
    {
        _player.Taps("Lobby_Main/Vip/Button");
        _player.Waits(SceneNames.Vip);
    }

    private void TakesRewards()
    {
        _player.Waits(SceneNames.Popup_ShopRewards, atMost: 10);
        _player.Passes(3);
        _player.Presses(Key.Escape);
        _player.Leaves(SceneNames.Popup_ShopRewards);
    }
}
