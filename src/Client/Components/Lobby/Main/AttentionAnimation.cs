namespace Components.Lobby;

/// <summary>A gift that can be had wriggles now and then, as long as somebody is there to see it.</summary>
public sealed class AttentionAnimation(double startDelay = 3) : Component
{
    /// <summary>Seconds, degrees, and how much it is squashed.</summary>
    private static readonly (float At, float Angle, float Squash)[] _poses = [(0, 0, 0), (0.4f, -4, 0), (1, 4, 0), (1.6f, -4, 0.02f), (2.2f, 4, -0.02f), (2.6f, 0, 0)];

    private Tween? _wriggles;
    private bool _rests;

    /// <summary>Begins with the delay.</summary>
    public bool AnimationActive
    {
        set
        {
            _wriggles?.Stop();
            (Node.Scale, Node.Angle, _rests) = (Vector2.One, 0, false);
            _wriggles = value ? Wriggle() : null;
        }
    }

    private Tween Wriggle()
    {
        var swings = new Timeline()
            .Wait(startDelay)
            .Then(Tweening.Of(Node, () => 0f, Swing, _poses[^1].At, _poses[^1].At).Ease(Ease.InOutCubic))
            .On(Node)
            .Loop(Tween.Endless);
        return swings.Looped(() => _rests = GameLoop.Current.Input.IsLeftAlone);
    }

    private void Swing(float at)
    {
        if (_rests)
            return;
        var next = Array.FindIndex(_poses, 1, pose => pose.At >= at);
        if (next < 0)
            next = _poses.Length - 1;
        var (from, to) = (_poses[next - 1], _poses[next]);
        var share = Math.Clamp((at - from.At) / (to.At - from.At), 0, 1);
        var squash = float.Lerp(from.Squash, to.Squash, share);
        Node.Angle = float.Lerp(from.Angle, to.Angle, share);
        Node.Scale = new Vector2(1 + squash, 1 - squash);
    }
}
