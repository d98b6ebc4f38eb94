using Components.Lobby;
using Components.Profile;
using Kit;

namespace Play.Lobby;

public sealed class LobbyTests : IDisposable
{
    private readonly World _world = new(options: options => options with { ComputerJoinsAfter = TimeSpan.FromSeconds(4) });

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_new_player_comes_home_and_finds_what_he_owns()
    {
        var player = _world.Player().Enters();

        Assert.Equal(["3000", "20", "5"], new[] { "Chips", "Gold", "PowerDice" }.Select(balance => player.Reads($"Lobby_Bars/{balance}")));
        player.Sees("Play");
        player.Heard(Sounds.MusicLobby);
        Assert.Equal(1, player.Game.Prefs.Int(PersistentStorageKeys.LobbyVisited));
    }

    [Fact]
    public void A_new_player_gets_to_know_the_game_and_comes_back_from_his_first_duel()
    {
        var player = _world.Player().Enters();
        OpensSettings(player);
        player.Taps("Lobby_Bars/Language");
        TakesGerman(player);
        OpensSettings(player);
        player.Taps("Lobby_Bars/Rules");
        player.Sees("Eine 1 bringt 100 Punkte");
        player.Taps("New Rules/Back");
        player.Leaves(SceneNames.Rules);
        player.Taps("Lobby_Bars/SettingsPanel/Back");

        player.ChoosesDuel();
        player.BeginsDuel();
        player.PlaysToTheEnd();
        player.Taps($"{SceneNames.GameOver_DuelGame}/Continue");
        player.Waits(SceneNames.Lobby_Main);
        player.Passes(2);
        player.AssertBalances();
        Assert.NotEqual("3000", player.Reads("Lobby_Bars/Chips"));
        Assert.Equal($"{player.Get<IPlayerGlobalData>().ChipsBalance}", player.Reads("Lobby_Bars/Chips"));
    }

    /// <summary>The game is connected again before it gives up the picture.</summary>
    [Fact]
    public void Who_opens_his_profile_while_the_line_is_silent_sees_himself_at_his_next_visit()
    {
        var player = _world.Player().Enters();
        _world.IsSilent = true;
        player.Taps("Lobby_Bars/Profile");
        player.Passes(8);
        _world.Breaks();
        _world.IsSilent = false;
        player.Passes(20);
        player.Taps("Lobby_Bars/Home");
        player.Waits(SceneNames.Lobby_Main);
        player.Taps("Lobby_Bars/Profile");
        player.Waits(SceneNames.Profile);
        player.Passes(1);
        Assert.IsType<Photo>(player.Get<ProfileView>(SceneNames.Profile).ProfilePlayer.Avatar.Picture.Sprite);
    }

    [Fact]
    public void A_popup_that_somebody_else_has_hidden_leaves_the_back_key_to_others()
    {
        var player = _world.Player().Enters();
        var director = player.Get<SceneTransitionController>();
        player.Game.Run(() => director.LoadAndActivate(SceneNames.RankingPopup));
        player.Waits(SceneNames.RankingPopup);
        player.Game.Run(() => director.SetActiveScenes(SceneNames.Lobby_Background, SceneNames.Lobby_Bars, SceneNames.Lobby_Main));
        player.Leaves(SceneNames.RankingPopup);

        OpensSettings(player);
        player.Taps("Lobby_Bars/Rules");
        player.Waits(SceneNames.Rules);
        player.Presses(Key.Escape);
        player.Leaves(SceneNames.Rules);
    }

    [Fact]
    public void The_back_key_closes_one_layer_at_a_time()
    {
        var player = _world.Player().Enters();
        Assert.False(player.CanTap("Lobby_Bars/TopBar/Back"));
        OpensSettings(player);
        player.Taps("Lobby_Bars/Rules");
        player.Waits(SceneNames.Rules);

        player.Presses(Key.Escape);
        player.Leaves(SceneNames.Rules);
        Assert.True(player.IsSeen("Lobby_Bars/SettingsPanel/Title"));

        player.Taps("Lobby_Bars/Language");
        player.Waits(SceneNames.Popup_Languages);
        player.Taps("Languages_Popup/Close");
        player.Leaves(SceneNames.Popup_Languages);
        Assert.True(player.IsSeen("Lobby_Bars/SettingsPanel/Title"));

        player.Presses(Key.Escape);
        player.Passes(0.5);
        Assert.False(player.IsSeen("Lobby_Bars/SettingsPanel/Title"));
        player.Presses(Key.Escape);
        player.Passes(0.5);
        Assert.True(player.CanTap("Lobby_Main/Play"));
    }

    [Fact]
    public void Another_language_begins_at_the_login_screen_and_stays()
    {
        var player = _world.Player().Enters();
        OpensSettings(player);
        player.Taps("Lobby_Bars/Language");
        player.Taps("Languages_Popup/German");
        player.Presses(Key.Escape);
        player.Leaves(SceneNames.Popup_Languages);
        Assert.Equal("Rules", player.Reads("Lobby_Bars/Rules"));

        player.Taps("Lobby_Bars/Language");
        player.Waits(SceneNames.Popup_Languages);
        Assert.True(player.IsSeen("Languages_Popup/English/Checker"));
        TakesGerman(player);
        OpensSettings(player);
        Assert.Equal("Deutsch", player.Reads("Lobby_Bars/Language/Name"));
        player.Dispose();

        player = _world.Player();
        player.Sees("Wie möchtest du spielen");
    }

    [Fact]
    public void Whoever_deletes_his_account_begins_anew()
    {
        var player = _world.Player().Enters();
        var id = player.Id;
        AsksForDeletion(player);
        player.Taps("System_Message/Green");
        player.Leaves(SceneNames.SystemMessage);
        Assert.True(player.IsSeen("Lobby_Bars/DeleteAccount"));

        player.Taps("Lobby_Bars/DeleteAccount");
        player.Taps("System_Message/Orange");
        player.Leaves(SceneNames.Lobby_Main);
        player.Waits(SceneNames.Lobby_Main);
        Assert.NotEqual(id, player.Id);
    }

    [Fact]
    public void Deleting_an_account_leaves_no_new_one_behind()
    {
        var player = _world.Player().Enters();
        var guest = player.Id;
        OpensSettings(player);
        player.Taps("Lobby_Bars/Login");
        player.Taps("Menu_Logo/VK");
        player.Taps("SignIn_Popup/SignIn");
        player.Waits(SceneNames.Lobby_Main);
        var signedIn = player.Id;

        AsksForDeletion(player);
        player.Taps("System_Message/Orange");
        player.Leaves(SceneNames.Lobby_Main);
        player.Waits(SceneNames.Lobby_Main);
        Assert.Equal(guest, player.Id);
        Assert.Null(_world.Server.Accounts.Find(signedIn));
        Assert.Null(_world.Server.Accounts.Find(signedIn + 1));
    }

    [Fact]
    public void A_deletion_that_the_server_does_not_confirm_deletes_nothing()
    {
        var player = _world.Player().Enters();
        var id = player.Id;
        AsksForDeletion(player);
        _world.IsDown = true;
        player.Taps("System_Message/Orange");
        player.Sees("so your account stays");
        _world.IsDown = false;
        player.Taps("System_Message/Green");
        Assert.Equal(1, player.Game.Prefs.Int(PersistentStorageKeys.UserLaunchedTheGame));
        player.Dispose();

        player = _world.Player().Enters();
        Assert.Equal(id, player.Id);
    }

    [Fact]
    public void Play_leads_to_a_duel_and_leaving_it_back_home()
    {
        var player = _world.Player().Enters();
        player.ChoosesDuel();
        player.Waits(SceneNames.FindOpponent);
        player.Waits(SceneNames.Game, atMost: 60);
        player.Taps("Game/Leave");
        player.Taps("Game_Leave_Popup/Leave");
        player.Waits(SceneNames.Lobby_Main);
        player.Passes(2);

        Assert.Equal("2900", player.Reads("Lobby_Bars/Chips"));
        player.Taps("Lobby_Bars/Profile");
        player.Waits(SceneNames.Profile);
        Assert.Equal("1", player.Reads("Profile/Duels/Fact[0]/Value"));
    }

    [Fact]
    public void Tabs_pressed_in_quick_succession_end_on_the_first()
    {
        var player = _world.Player().Enters();
        player.Taps("Lobby_Bars/Profile");
        player.Taps("Lobby_Bars/Home");
        player.Passes(1);
        Assert.True(player.IsSeen("Profile/Tabs"));
        Assert.False(player.IsSeen("Lobby_Main/Play"));

        player.Presses(Key.Escape);
        player.Waits(SceneNames.Lobby_Main);
        Assert.False(player.IsSeen("Profile/Tabs"));

        player.Taps("Lobby_Bars/Profile");
        player.Waits(SceneNames.Profile);
        player.Taps("Lobby_Bars/TopBar/Back");
        player.Waits(SceneNames.Lobby_Main);
        Assert.False(player.CanTap("Lobby_Bars/TopBar/Back"));
    }

    /// <summary>Whenever it is pressed: before the friends' screen comes, while it appears, or when it is there.</summary>
    [Fact]
    public void The_shop_takes_the_place_of_a_screen_that_only_begins_to_appear()
    {
        var player = _world.Player().Enters();
        player.Passes(1);
        var director = player.Get<SceneTransitionController>();
        var plus = player.Finds("Lobby_Bars/Chips/Plus");
        for (var frames = 0; frames < 24; frames++)
        {
            player.Taps("Lobby_Main/Friends/Button");
            player.Passes(frames * World.Step);
            player.Game.Input.PointerMove(plus);
            player.Game.Input.PointerDown(plus);
            player.Game.Input.PointerUp(plus);
            player.Passes(1);
            Assert.True(director.IsActive(SceneNames.Shop_Main) != director.IsActive(SceneNames.Friends), $"after {frames} frames");
            player.Presses(Key.Escape);
            player.Waits(SceneNames.Lobby_Main);
            player.Passes(0.5);
        }
    }

    [Fact]
    public void Settings_opened_on_the_way_home_close_with_the_back_key()
    {
        var player = _world.Player().Enters();
        player.Taps("Lobby_Bars/Profile");
        player.Waits(SceneNames.Profile);
        player.Taps("Lobby_Bars/Home");
        player.Taps("Lobby_Bars/TopBar/Settings");
        player.Waits(SceneNames.Lobby_Main);
        player.Passes(0.5);
        Assert.True(player.IsSeen("Lobby_Bars/SettingsPanel/Title"));

        player.Presses(Key.Escape);
        player.Passes(0.5);
        Assert.False(player.IsSeen("Lobby_Bars/SettingsPanel/Title"));
    }

    [Fact]
    public void An_avatar_is_chosen_and_kept()
    {
        var player = _world.Player().Enters();
        player.Taps("Lobby_Bars/Profile");
        player.Taps("Profile/Tab1");
        player.Taps("Profile/Avatars/Avatar1[1]");
        player.Passes(6);
        Assert.True(player.IsSeen("Profile/Avatars/Avatar1[1]/Selected"));
        var avatar = player.Get<IPlayerGlobalData>().AvatarUrl;
        Assert.EndsWith("owl.png", avatar);
        player.Dispose();

        player = _world.Player().Enters();
        Assert.Equal(avatar, player.Get<IPlayerGlobalData>().AvatarUrl);
    }

    [Fact]
    public void Who_opens_his_profile_while_the_connection_is_lost_sees_all_of_it_with_the_next_one()
    {
        var player = _world.Player().Enters();
        _world.IsDown = true;
        _world.Breaks();
        player.Taps("Lobby_Bars/Profile");
        player.Passes(2);
        _world.IsDown = false;
        player.Passes(20);
        var picture = player.Get<ProfileView>(SceneNames.Profile).ProfilePlayer.Avatar.Picture;
        Assert.NotEqual(player.Game.Pictures[Art.Avatars.Nobody], picture.Sprite);
        player.Taps("Profile/Tab1");
        player.Finds("Profile/Avatars/Avatar1[1]");
    }

    private static void OpensSettings(TestPlayer player)
    {
        player.Taps("Lobby_Bars/TopBar/Settings");
        player.Passes(0.5);
    }

    private static void TakesGerman(TestPlayer player)
    {
        player.Taps("Languages_Popup/German");
        player.Taps("Languages_Popup/Ok");
        player.Waits(SceneNames.LoginScreen);
        player.Taps("Menu_Logo/Guest");
        player.Waits(SceneNames.Lobby_Main);
        player.Sees("Spielen");
    }

    private static void AsksForDeletion(TestPlayer player)
    {
        OpensSettings(player);
        player.Taps("Lobby_Bars/DeleteAccount");
        player.Waits(SceneNames.SystemMessage);
    }
}
