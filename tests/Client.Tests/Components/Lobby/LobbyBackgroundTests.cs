using Components.Lobby;

namespace Client.Tests.Components.Lobby;

public class LobbyBackgroundTests
{
    private const string Scene = SceneNames.Lobby_Background;

    [Fact]
    public void The_last_wish_for_grey_or_colour_wins_from_where_the_change_stands()
    {
        using var client = new WholeClient();
        var view = client.Get<BackgroundView>(Scene);

        client.Fire(ChangeLobbyBackgroundSignal.Grayscale);
        client.Passes(0.15);
        var half = view.EffectFactor;
        Assert.InRange(half, 0.3f, 0.95f);

        client.Fire(ChangeLobbyBackgroundSignal.Normal);
        client.Frame();
        Assert.InRange(view.EffectFactor, half - 0.25f, half);
        client.Passes(0.4);
        Assert.Equal(0, view.EffectFactor);

        client.Fire(ChangeLobbyBackgroundSignal.Grayscale);
        client.Passes(0.4);
        Assert.Equal(1, view.EffectFactor);
    }

    [Fact]
    public void Actions_and_idles_take_turns_and_go_on_with_the_next_after_a_pause()
    {
        using var client = new WholeClient();
        var figure = client.Find(Scene, "Animation").Need<Puppet>();
        // At the start it had begun with the gulls; then the login screen turned it off.
        Assert.False(figure.Node.ActiveInTree);

        client.Fire(SetActiveLobbyAnimationSignal.Enabled);
        Assert.Equal("ferry", figure.Playing);
        client.Passes(20.1);
        Assert.Equal("idle", figure.Playing);
        client.Presses(Key.Tab);
        client.Passes(20.1);
        Assert.Equal("gull", figure.Playing);

        client.Fire(SetActiveLobbyAnimationSignal.Disabled);
        client.Fire(SetActiveLobbyAnimationSignal.Enabled);
        client.Fire(SetActiveLobbyAnimationSignal.Enabled);
        Assert.Equal("ferry", figure.Playing);
    }

    [Fact]
    public void The_bay_is_seen_once_whether_it_moves_or_not()
    {
        using var client = new WholeClient();
        var (still, moving) = (client.Find(Scene, "Still"), client.Find(Scene, "Moving"));
        Assert.Equal((1, false), (still.Group!.Alpha, moving.Active));

        client.Fire(SetActiveLobbyAnimationSignal.Enabled);
        Assert.Equal((0, true), (still.Group.Alpha, moving.Active));
    }

    [Fact]
    public void Under_the_blur_everything_stands_still_until_it_is_taken_away()
    {
        using var client = new WholeClient();
        client.Fire(SetActiveLobbyAnimationSignal.Enabled);
        var figure = client.Find(Scene, "Animation").Need<Puppet>();
        var (harbour, blur) = (client.Find(Scene, "Coast"), client.Find(Scene, "Blur"));

        client.Fire(ChangeLobbyBlurSignal.Normal);
        Assert.Equal(0, blur.Group!.Alpha);

        client.Fire(ChangeLobbyBlurSignal.Blur);
        client.Fire(ChangeLobbyBlurSignal.Blur);
        client.Passes(30);
        Assert.Equal("idle", figure.Playing);
        Assert.Equal((1, 0), (blur.Group.Alpha, harbour.Group!.Alpha));
        var picture = blur.Need<Image>().Sprite;

        client.Fire(ChangeLobbyBlurSignal.Normal);
        Assert.Equal("gull", figure.Playing);
        client.Passes(0.3);
        Assert.Equal((false, 1), (blur.Active, harbour.Group.Alpha));

        client.Fire(ChangeLobbyBlurSignal.Blur);
        Assert.Same(picture, blur.Need<Image>().Sprite);
        client.Run(() => client.Game.View.Resize(1600, 900));
        Assert.NotSame(picture, blur.Need<Image>().Sprite);
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1600, 900)]
    [InlineData(3440, 600)]
    [InlineData(300, 1200)]
    public void The_coast_covers_any_window(int width, int height)
    {
        using var client = new WholeClient();
        client.Run(() => client.Game.View.Resize(width, height));

        var coast = client.Find(Scene, "Coast");
        var seen = coast.BoundsIn(coast.Parent!, withChildren: false);
        Assert.True(seen.Width >= coast.Parent!.Size.X - 0.1f && seen.Height >= coast.Parent.Size.Y - 0.1f, $"{seen}");
        // The bay alone fills the window of a phone.
        Assert.Equal(width > height, client.Find(Scene, "West").Active);
    }
}
