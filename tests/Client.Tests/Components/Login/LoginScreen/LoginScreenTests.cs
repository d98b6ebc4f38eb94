using Client.Tests.Components.Common;
using Components.LoginScreen;
using Protocol.Web;

namespace Client.Tests.Components.LoginScreen;

public class LoginScreenTests
{
    private const string Scene = SceneNames.LoginScreen;

    private static readonly string[] _ways = ["Guest", "Facebook", "VK", "Google Play Games"];

    [Theory]
    [InlineData(LoginScreenState.Default, true, true, "Play with friends near and far")]
    [InlineData(LoginScreenState.Authentication, true, false, "Play with friends near and far")]
    [InlineData(LoginScreenState.Connecting, false, false, "Connecting...")]
    public void Each_state_shows_what_the_player_can_do(LoginScreenState state, bool seesWays, bool canUseThem, string caption)
    {
        using var client = new WholeClient();
        client.Run(() => client.Get<LoginScreenModel>(Scene).LoginScreenState.Value = state);
        client.Passes(1);

        foreach (var way in _ways)
        {
            var button = client.Find(Scene, way);
            Assert.Equal(seesWays, button.ActiveInTree);
            Assert.Equal(seesWays, client.Run(() => client.Game.Input.CanReach(button)));
            Assert.Equal(canUseThem, button.ActiveInTree && button.Need<Button>().IsUsable);
        }
        Assert.Equal(seesWays, client.Find(Scene, "Legal").ActiveInTree);
        Assert.Equal(!seesWays, client.Find(Scene, "Loader").ActiveInTree);
        Assert.Equal(caption, client.Find(Scene, "Caption").Need<Label>().Text);
        Assert.False(client.Find(Scene, "Apple").ActiveInTree);
    }

    [Theory]
    [InlineData("Guest", typeof(LoginAsGuestSignal), Sounds.ButtonPlasticClick)]
    [InlineData("Facebook", typeof(LoginWithFacebookSignal), Sounds.ButtonClick)]
    [InlineData("VK", typeof(LoginWithVkSignal), Sounds.ButtonClick)]
    [InlineData("Google Play Games", typeof(LoginWithGooglePlayGamesSignal), Sounds.ButtonClick)]
    public void Each_way_to_play_is_told_by_its_own_signal_and_heard(string way, Type signal, Sounds sound)
    {
        using var client = new WholeClient();
        var fired = 0;
        client.Game.Scenes.Get(Scene)!.Container.Signals.On(signal, _ => fired++);

        client.Taps(Scene, way);

        Assert.Equal(1, fired);
        Assert.Equal([sound.ToString()], client.Heard);
    }

    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.Russian)]
    [InlineData(Language.Czech)]
    public void The_legal_pages_open_by_their_words(Language language)
    {
        using var client = new WholeClient();
        client.Run(() => client.Game.Terms.Language.Value = language);
        var legal = client.Find(Scene, "Legal").Need<Label>();
        var found = new Dictionary<string, Vector2>();
        for (var x = -400; x <= 400; x += 8)
            for (var y = -50; y <= 50; y += 10)
                if (client.Run(() => legal.LinkAt(legal.Node.World + new Vector2(x, y))) is { } link)
                    found[link] = legal.Node.World + new Vector2(x, y);

        foreach (var link in new[] { "pp", "tos" })
        {
            client.TapsAt(found[link]);
            client.Passes(0.5);
        }

        Assert.Equal(["/dobrix/policy.html", "/dobrix/tos.html"], client.Opened);
    }

    [Theory]
    [InlineData("<html>Welcome to the station's network</html>")]
    [InlineData("{}")]
    [InlineData("null")]
    public void An_answer_that_is_no_account_leaves_the_choice_open(string answer)
    {
        var web = new TestWeb();
        web.Write($"http://localhost:4531{WebPaths.SignIn}", answer);
        using var client = new WholeClient(web);

        client.Taps(Scene, "VK");
        client.Passes(1);
        client.Taps(SceneNames.SignInSheet, "SignIn");
        client.Passes(1);

        client.Taps(SceneNames.SystemMessage, "Green");
        client.Taps(Scene, "Guest");
    }

    [Fact]
    public void A_sign_in_whose_sheet_is_taken_away_has_ended_and_another_may_begin()
    {
        using var client = new WholeClient();
        client.Taps(Scene, "VK");
        client.Passes(1);
        client.Run(() => client.Get<SceneTransitionController>(SceneNames.Root).Deactivate(SceneNames.SignInSheet, immediately: false));
        client.Passes(1);

        client.Taps(Scene, "VK");
        client.Passes(1);
        client.Taps(SceneNames.SignInSheet, "SignIn");
    }
}
