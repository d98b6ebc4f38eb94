using Components.LoginScreen;
using Components.SocialManagement;
using Protocol;
using Protocol.Lobby;
using Server.Tests;

namespace Play;

public sealed class LoginTests : IDisposable
{
    private readonly World _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_new_player_comes_into_the_lobby_by_himself_and_chooses_from_then_on()
    {
        var player = _world.Player();
        player.Waits(SceneNames.Lobby_Main);
        var account = player.Get<IPlayerGlobalData>();
        Assert.Equal((3000, 5, 20, 1), (account.ChipsBalance, account.PowerDiceBalance, account.GoldBalance, account.Level));
        var (id, name) = (account.PlayerId, account.Username);
        player.Dispose();

        player = _world.Player();
        player.Sees("Choose how to play");
        // The first button knows him.
        Assert.Equal(name, player.Reads("Guest/Name"));
        player.Passes(5);
        player.Taps("Menu_Logo/Guest");
        player.Waits(SceneNames.Lobby_Main);
        Assert.Equal(id, player.Id);
    }

    [Fact]
    public void Who_signs_in_plays_with_that_account_until_he_signs_out()
    {
        var player = _world.Player().Enters();
        var guest = player.Id;
        player.LogsOut();

        player.Taps("Menu_Logo/VK");
        player.Sees("There is no real login with VK here");
        player.Taps("SignIn_Popup/SignIn");
        player.Waits(SceneNames.Lobby_Main);
        var account = player.Get<IPlayerGlobalData>();
        Assert.NotEqual(guest, account.PlayerId);
        Assert.Equal((int)AuthType.VK, account.AccType);
        var signedIn = account.PlayerId;
        player.Dispose();

        player = _world.Player();
        player.Waits(SceneNames.Lobby_Main);
        Assert.Equal(signedIn, player.Id);

        player.LogsOut();
        player.Taps("Menu_Logo/Guest");
        player.Waits(SceneNames.Lobby_Main);
        Assert.Equal(guest, player.Id);
    }

    /// <summary>Both are told in the lobby, and he was elsewhere when they came.</summary>
    [Theory]
    [InlineData("Your result")]
    [InlineData("ended without you")]
    public void What_has_ended_for_one_player_is_told_to_him_and_not_to_the_next(string text)
    {
        var player = _world.Player().Enters();
        player.Taps("Lobby_Bars/Collection");
        player.Waits(SceneNames.Collection);
        _world.Server.Accounts.Change(player.Id, account => text == "Your result"
            ? account with { EndedTournaments = [new TournamentOver("cup", 1, 900, [], [new Prize(RewardType.Gold, 10)])] }
            : account with { MissedMatch = new MatchOver(MatchEnd.Lost, 100) });
        player.Passes(1);
        player.LogsOut();
        player.SignsIn();
        player.Passes(3);
        Assert.DoesNotContain(player.Texts(), seen => seen.Contains(text, StringComparison.OrdinalIgnoreCase));

        player.LogsOut();
        player.Taps("Menu_Logo/Guest");
        player.Sees(text);
    }

    /// <summary>It waits below a message when he goes.</summary>
    [Fact]
    public void A_gift_that_one_player_has_not_seen_does_not_hold_back_the_balances_of_the_next()
    {
        var player = _world.Player().Enters();
        player.Game.Run(() => player.Get<Signals>().Fire(SystemMessageConfigurationSignal.Warning));
        player.Becomes(account => account with { Untold = [new ShopRewards(true, [new PurchasedItem("rewards/Gold", "rewards/Gold", 11, RewardType.Gold)], [])] });
        player.Passes(6);
        player.Game.Run(() => player.Get<Signals>().Fire<LogoutSignal>());
        player.SignsIn();
        player.Passes(6);
        player.Becomes(account => account with { Chips = 4444 });
        player.Passes(2);
        player.AssertBalances();
    }

    [Fact]
    public void A_match_that_waits_for_one_player_is_not_offered_to_the_next()
    {
        _world.Player("one").Enters(SceneNames.Game).Dispose();
        var player = _world.Player("one").Enters().StaysInLobby();
        player.Taps("Lobby_Bars/Collection");
        player.Waits(SceneNames.Collection);
        // Back on the line he is told again.
        _world.Breaks();
        player.Passes(3);
        player.LogsOut();
        player.SignsIn();
        player.Passes(3);
        Assert.DoesNotContain(player.Texts(), seen => seen.Contains("isn’t over yet"));

        player.LogsOut();
        player.Taps("Menu_Logo/Guest");
        player.Sees("isn’t over yet");
    }

    /// <summary>He has been at the login screen like somebody new, but nobody else can have come from there.</summary>
    [Fact]
    public void Who_has_lost_his_connection_finds_what_he_knew_while_the_server_answers_slowly()
    {
        var player = _world.Player().Enters();
        player.Taps("Lobby_Bars/Collection");
        player.Sees("Starry cup");
        _world.IsDown = true;
        _world.Breaks();
        player.Waits(SceneNames.LoginScreen, atMost: 20);
        _world.IsDown = false;
        player.Waits(SceneNames.Lobby_Main, atMost: 20);
        player.Passes(1);
        _world.IsSilent = true;
        player.Taps("Lobby_Bars/Collection");
        player.Sees("Starry cup", atMost: 2);
    }

    [Fact]
    public void A_sign_in_that_is_called_off_or_gets_no_answer_leaves_the_choice_open()
    {
        var player = _world.Player().Enters();
        player.LogsOut();

        player.Taps("Menu_Logo/Facebook");
        player.Waits(SceneNames.SignInSheet);
        player.Presses(Key.Escape);
        player.Finds("Menu_Logo/Guest");
        Assert.False(player.Get<SceneTransitionController>().IsInSight(SceneNames.SystemMessage));

        _world.IsSilent = true;
        player.Taps("Menu_Logo/Facebook");
        player.Taps("SignIn_Popup/SignIn");
        Assert.False(player.CanTap("Menu_Logo/Guest"));
        player.Sees("That didn’t work", atMost: 20);
        player.Taps("System_Message/Green");

        _world.IsSilent = false;
        player.Taps("Menu_Logo/Guest");
        player.Waits(SceneNames.Lobby_Main);
        var reports = OpenFile.Read(Path.Combine(player.Game.Profile.Folder, "analytics.txt"));
        Assert.Contains("""login_failed {"registration_method":"FB"}""", reports);
        Assert.Contains("""login_successful {"registration_method":"Guest"}""", reports);
    }

    [Fact]
    public void Another_language_starts_from_the_login_screen_and_a_known_account_goes_right_on()
    {
        var player = _world.Player().Enters();
        player.LogsOut();
        player.SignsIn();
        player.Passes(1);

        player.Game.Run(() => player.Get<MoveToLoginScreenAfterLanguageSetCommand>().Run());
        player.Leaves(SceneNames.Lobby_Main);
        player.Waits(SceneNames.Lobby_Main);
    }

    [Fact]
    public void What_opens_an_account_stands_in_no_log()
    {
        var player = _world.Player();
        var log = new List<string>();
        player.Game.Log.Level = LogLevel.Debug;
        player.Game.Log.Written += line => log.Add($"{line.Text} {line.Error}");
        player.Waits(SceneNames.Lobby_Main);
        player.LogsOut();
        player.SignsIn();
        _world.RestartsServer();
        player.Passes(5);

        var secrets = player.Game.Run(() => new[] { player.Game.Profile.DeviceId, ClientInfo.GetUserId(), player.Get<UserInfo>().AccId.Split('.')[1] });
        Assert.All(secrets, secret => Assert.DoesNotContain(log, line => line.Contains(secret)));
        Assert.Contains(log, line => line.Contains("[Network] Disconnected"));
    }

    [Fact]
    public void Two_players_have_an_account_each()
    {
        var (one, other) = (_world.Player("one").Enters(), _world.Player("other").Enters());
        Assert.Equal([1001, 1002], new[] { one, other }.Select(player => player.Id).Order());
    }
}
