namespace Components.Lobby;

/// <summary>Lets a gift swing now and then, to say that it can be had. Where nobody is, it hangs still.</summary>
/// <param name="pause">Seconds before each time.</param>
public sealed class LobbyItemAnimation(double pause) : Component
{
    private const float Swing = 4;

    private CancellationTokenSource? _life;
    private Tween? _sequence;
    private bool _isActive;

    public bool AnimationActive
    {
        set
        {
            if (_isActive == value)
                return;
            _isActive = value;
            Begin();
        }
    }

    protected override void On() => Begin();
    protected override void Off() => Stop();

    private void Begin()
    {
        Stop();
        if (_isActive && IsOn)
            Run(GameLoop.Current, Token.Renew(ref _life)).Detach();
    }

    private void Stop()
    {
        Token.End(ref _life);
        _sequence?.Stop();
        (Node.Scale, Node.Angle) = (Vector2.One, 0);
    }

    private async Task Run(GameLoop game, CancellationToken token)
    {
        while (true)
        {
            await game.Clock.Seconds(pause, token);
            if (game.Input.IsLeftAlone || !Node.IsSeen)
                continue;
            _sequence = new Timeline()
                .Then(Node.TurnTo(-Swing, 0.4))
                .Then(Node.TurnTo(Swing, 0.6))
                .Then(Node.TurnTo(-Swing, 0.6)).With(Node.ScaleTo(new Vector2(1.02f, 0.98f), 0.6))
                .Then(Node.TurnTo(Swing, 0.6)).With(Node.ScaleTo(new Vector2(0.98f, 1.02f), 0.6))
                .Then(Node.TurnTo(0, 0.4)).With(Node.ScaleTo(1, 0.6))
                .On(Node).Ease(Ease.InOutCubic);
            await _sequence.Done(token);
        }
    }
}
