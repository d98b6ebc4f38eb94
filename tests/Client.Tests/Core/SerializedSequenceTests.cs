/*
 * Tests animations described as data: tweens and calls with start times, optional first values and
 * loops, played on a node of the login screen. Sequences are attached to the page through Add,
 * started either by PlayAnimation or by a starter component, and checked by letting a set time
 * pass and reading the node's values.
 */
using Core.SerializedSequences;

namespace Client.Tests.Plugins;

public sealed class SerializedSequenceTests : IDisposable
{
    private readonly TestClient _client = new();
    private readonly Node _page;
    private readonly Node _star;

    public SerializedSequenceTests()
    {
        _page = _client.Game.Run(() => _client.Game.Scenes.Root(SceneNames.LoginScreen)!.Canvas(Layers.Popups).Page);
        _star = _page.Child("Star");
    }

    public void Dispose() => _client.Dispose();

    [Fact]
    public void Movements_and_calls_come_at_their_times_and_begin_anew_from_the_first_values()
    {
        var calls = 0;
        var image = _client.Game.Run(() => _star.Panel(Colour.White));
        // The move runs from 0 to 1 s, the fade from 0.5 to 1.5 s, and the call comes at 1.2 s, so
        // the checks below fall between these times.
        var sequence = Add(new SerializedSequence
        {
            InitialValues = [new SerializableInitialValues { Target = _star, InitialPosition = new Vector2(5, 0), InitialFadeValue = 0, AnimationTargetType = AnimationTargetType.Image }],
            Tweens =
            [
                new SerializableTween { Target = _star, AnimationType = AnimationType.AnchorMove, Duration = 1, FinalVector3 = new Vector3(100, 0, 0) },
                new SerializableTween { Target = _star, AnimationType = AnimationType.Fade, AnimationTargetType = AnimationTargetType.Image, InjectionTime = 0.5f, Duration = 1, FinalFadeValue = 1 },
            ],
            TweenActions = [new SerializableTweenAction(1.2f, () => calls++)],
        });

        _client.Run(sequence.PlayAnimation);
        // The first values are in place as soon as PlayAnimation returns, before a frame has
        // passed.
        Assert.Equal((5, 0), (_star.Anchored.X, image.Alpha));
        _client.Passes(1.1);
        Assert.Equal((100, 0), (_star.Anchored.X, calls));
        // After 1.1 s the fade has run for 0.6 of its 1 s, from 0 towards 1. The tolerance allows
        // for time moving in frames.
        Assert.Equal(0.6f, image.Alpha, 0.05f);

        // Played again while the fade and the call are still due. The old call must be dropped:
        // 1.6 s later the count is 1, not 2.
        _client.Run(sequence.PlayAnimation);
        Assert.Equal((5, 0), (_star.Anchored.X, image.Alpha));
        _client.Passes(1.6);
        Assert.Equal((100, 1, 1), (_star.Anchored.X, image.Alpha, calls));
    }

    [Fact]
    public void A_starter_plays_while_its_node_is_on_from_where_things_are()
    {
        // No first values are given, so the scale starts from the 2 that is set below.
        var sequence = Add(new SerializedSequence
        {
            LoopsCount = Tween.Endless,
            Tweens = [new SerializableTween { Target = _star, AnimationType = AnimationType.Scale, Duration = 1, FinalVector3 = new Vector3(3, 3, 0) }],
        });
        _client.Run(() => _star.Scale = new Vector2(2));
        var starter = _client.Game.Run(() => _page.Child("Starter").Add(new SerializedSequenceMonoStarter(sequence)));

        _client.Passes(1.5);
        // 1.5 s is half way through the second loop, and half way between 2 and 3 is 2.5.
        Assert.Equal(2.5f, _star.Scale.X, 0.05f);
        // Switching off the starter's node must halt the tween where it is, even though the
        // sequence sits on another node.
        _client.Run(() => starter.Node.Active = false);
        var scale = _star.Scale;
        _client.Passes(0.3);
        Assert.Equal(scale, _star.Scale);
    }

    private SerializedSequence Add(SerializedSequence sequence) => _client.Game.Run(() => _page.Add(sequence));
}
