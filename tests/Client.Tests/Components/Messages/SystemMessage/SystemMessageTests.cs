using Components.FreeRewardPopup;
using Components.SystemMessage;
using Protocol;
using Message = Core.SystemMessageConfigurationSignal;
using Type = Core.SystemMessageConfigurationSignal.Type;

namespace Client.Tests.Components.SystemMessage;

public class SystemMessageTests
{
    private const string Scene = SceneNames.SystemMessage;

    private const string Gone = "gone";

    /// <summary>What each kind of message does at each of its buttons, in order; "gone" where it closes.</summary>
    public static TheoryData<Type, string, string[]> Presses => new()
    {
        { Type.LeaveMatch, "Green", ["callback", Gone] },
        { Type.LeaveMatch, "Orange", ["LeaveGameSignal", "callback", Gone] },
        { Type.InstantBuyGold, "Close", [Gone, "callback"] },
        { Type.InstantBuyGold, "Green", ["SetShopSectionSignal Bank", "ShopSignal", "callback", Gone] },
        { Type.InstantBuyChips, "Green", ["SetShopSectionSignal Shop", "ShopSignal", "callback", Gone] },
        { Type.ChipsAtHome, "Orange", ["SetShopSectionSignal Shop", "ShopSignal", "callback", Gone] },
        { Type.InstantBuyPowerDice, "Green", ["SetShopSectionSignal Shop", "ShopSignal", "callback", Gone] },
        { Type.ForceUpdate, "Green", ["callback", "/dobrix"] },
        { Type.NoInternetConnection, "Green", ["TryReconnectingAgain", "callback", Gone] },
        { Type.RemoveFriend, "Orange", ["RemoveFriendSignal", "callback", Gone] },
        { Type.TournamentHasEnded, "Close", [Gone, "LeaveGameOverScreenSignal", "callback"] },
        { Type.TournamentHasEnded, "Green", ["LeaveGameOverScreenSignal", "callback", Gone] },
        { Type.UpdateLots, "Green", ["UpdateLotsSignal", "callback", Gone] },
        { Type.UpdateLots, "Orange", ["callback", Gone] },
        { Type.LeaveBattlePassSeason, "Green", ["LeaveBattlePassPopupResultSignal False", "callback"] },
        { Type.LeaveBattlePassSeason, "Orange", ["LeaveBattlePassPopupResultSignal True", "callback"] },
        { Type.AccountDeletion, "Green", ["callback", Gone] },
        { Type.AccountDeletion, "Orange", ["AccountDeletionSignal", "callback"] },
        { Type.BuyVipPoints, "Green", ["callback", Gone] },
        { Type.BuyVipPoints, "Orange", ["callback", Gone] },
    };

    [Theory, MemberData(nameof(Presses))]
    public void A_button_does_what_its_kind_of_message_means(Type type, string button, string[] expected)
    {
        using var client = new WholeClient();
        var done = Listen(client);
        client.Fire(Of(type, () => done.Add("callback")));
        client.Passes(0.5);

        client.Taps(Scene, button);

        Assert.Equal(expected, done);
        Assert.Equal(!expected.Contains(Gone), client.Sees(Scene));
    }

    [Theory]
    [InlineData(Type.Warning, "back")]
    [InlineData(Type.LeaveMatch, "green")]
    [InlineData(Type.ForceUpdate, null)]
    [InlineData(Type.NoInternetConnection, null)]
    public void Escape_presses_the_back_button_or_else_the_green_one(Type type, string? pressed)
    {
        using var client = new WholeClient();
        var (heard, isHandled) = (new List<string>(), false);
        client.Signals.On<HardwareBackPressSignal>(press => isHandled = press.DidHandle);
        client.Fire(new Message
        {
            SystemMessageType = type,
            IsGreenButtonActive = true,
            IsBackButtonActive = pressed == "back",
            GreenButtonCallback = () => heard.Add("green"),
            BackButtonCallback = () => heard.Add("back"),
        });
        client.Passes(0.5);

        client.Presses(Key.Escape);

        Assert.Equal(pressed == null ? [] : [pressed], heard);
        Assert.Equal(pressed == null, client.Sees(Scene));
        Assert.True(isHandled, "What lies below must not act on the same press.");

        client.Passes(0.5);
        client.Presses(Key.Escape);
        Assert.Equal(pressed == null, isHandled);
    }

    [Fact]
    public void A_new_message_takes_the_place_of_the_one_shown()
    {
        using var client = new WholeClient();
        var answers = new List<string>();
        client.Fire(Of(Type.LeaveMatch, () => answers.Add("old")));
        client.Passes(0.1);
        client.Fire(new Message
        {
            SystemMessageType = Type.Warning,
            TitleText = "sysmes/warn_title",
            MessageText = "sysmes/warn_msg",
            GreenButtonText = "sysmes/warn_gbtxt",
            IsGreenButtonActive = true,
            GreenButtonCallback = () => answers.Add("new"),
        });
        client.Passes(0.5);

        Assert.Equal("Oops!", client.Find(Scene, "Title").Need<Label>().Text);
        Assert.False(client.Find(Scene, "Orange").Active);
        client.Taps(Scene, "Green");
        Assert.Equal(["new"], answers);
        Assert.False(client.Sees(Scene));
    }

    [Fact]
    public void Names_of_other_players_are_shown_as_they_are_written()
    {
        using var client = new WholeClient();
        client.Fire(Message.GetRemoveFriend("<size=400>{0}"));
        client.Passes(0.5);

        var message = client.Find(Scene, "Message").Need<Label>();
        Assert.Equal("<size=400>{0} will leave your list of friends.", message.Text);
        Assert.True(client.Run(() => message.TextSize.Y) < 150, "The tag was obeyed.");
    }

    [Fact]
    public void A_watched_advert_shows_its_gift_and_the_shop_its_price()
    {
        using var client = new WholeClient();
        var view = client.Get<SystemMessageView>(Scene);
        client.Fire(new RewardedAdFinishedSignal());
        client.Passes(0.5);
        Assert.False(client.Sees(Scene), "Nobody knows the gifts yet.");

        var gifts = client.Get<FreeRewards>(SceneNames.Root);
        client.Run(() => gifts.Rewards.Add(new FreeReward { RewardType = RewardType.Gold, Value = 7 }));
        client.Run(() => gifts.Rewards.Add(new FreeReward { RewardType = RewardType.PowerDice, Value = 1500 }));
        gifts.RewardIndex = 1;
        client.Fire(new RewardedAdFinishedSignal());
        client.Passes(0.5);
        Assert.Same(view.PowerDiceSprite, view.RewardImage.Sprite);
        Assert.Equal(("1500", "A gift for you: Power dice"), (view.RewardText.Text, view.MessageText.Text));

        client.Fire(Message.GetUpdateLots(25));
        Assert.Equal("Renew the shop’s offers right now for 25 gold?", view.MessageText.Text);
        Assert.False(view.RewardObject.Active || view.RewardImage.Shown || view.GlowImage.Node.Active);
    }

    private static Message Of(Type type, Action callback) => new()
    {
        SystemMessageType = type,
        IsGreenButtonActive = true,
        IsOrangeButtonActive = true,
        IsBackButtonActive = true,
        GreenButtonCallback = callback,
        OrangeButtonCallback = callback,
        BackButtonCallback = callback,
    };

    private static List<string> Listen(WholeClient client)
    {
        var done = new List<string>();
        client.Signals.On<DeactivateSceneSignal>(signal => done.Add(signal.SceneName == Scene ? Gone : signal.SceneName));
        client.Signals.On<SetShopSectionSignal>(signal => done.Add($"SetShopSectionSignal {signal.SectionType}"));
        client.Signals.On<LeaveBattlePassPopupResultSignal>(signal => done.Add($"LeaveBattlePassPopupResultSignal {signal.LeaveBattlePass}"));
        client.Game.App.Opened.Subscribe(page => done.Add(page.AbsolutePath));
        foreach (var type in new[]
        {
            typeof(ShopSignal), typeof(LeaveGameSignal), typeof(TryReconnectingAgain), typeof(LeaveGameOverScreenSignal),
            typeof(RemoveFriendSignal), typeof(UpdateLotsSignal), typeof(AccountDeletionSignal),
        })
            client.Signals.On(type, _ => done.Add(type.Name));
        return done;
    }
}
