namespace Components.Common;

/// <summary>Turns a body under the player's finger. Let go, it coasts for a while, and then turns on by itself, slowly.</summary>
public sealed class DragReceiver : Component, IPress, IDrag, IUpdate
{
    private const double Coasting = 2;
    private const float IdleDegrees = 0.17f;

    /// <summary>Degrees in a second.</summary>
    private const float Fastest = 1100;

    private Body? _body;
    private Tween? _inertia;
    private Vector2 _rotation;
    private bool _inputActive;

    /// <summary>Degrees for a drag over the whole window.</summary>
    public float TouchSpeed { get; init; } = 200;

    /// <param name="item">Stands here from now on; null leaves nothing to turn.</param>
    public void SetNewObject(Node? item)
    {
        KillMovementSequence();
        item?.SetParent(Node, keepPlace: false);
        _body = item?.Get<Body>();
    }

    public void KillMovementSequence() => _inertia?.Stop();

    /// <summary>Whirls the body about, faster and faster, and ends at full speed. Then it coasts.</summary>
    /// <param name="rising">Seconds until it is at its fastest.</param>
    /// <param name="whirling">Seconds that it stays so.</param>
    public Tween Whirl(double rising, double whirling)
    {
        KillMovementSequence();
        _inputActive = true;
        return new Timeline()
            .Then(Tweening.Of(Node, () => 0, Spin, Fastest, rising).Ease(Ease.InQuad))
            .Then(Tweening.Of(Node, () => Fastest, Spin, Fastest, whirling))
            .On(Node).Ended(() =>
            {
                _inputActive = false;
                Coast(new Vector2(Fastest, 0));
            });

        void Spin(float speed) => Turn(new Vector2(speed * GameLoop.Current.Clock.Step, 0));
    }

    /// <summary>A way as shares of the window.</summary>
    public static Vector2 GetDistancePercentage(Vector2 way) => way / new Vector2(View.PageWidth, GameLoop.Current.View.Size.Y);

    protected override void Joined() => Node.Hit = true;

    void IPress.Pressed(Pointer pointer)
    {
        KillMovementSequence();
        (_inputActive, _rotation) = (true, Vector2.Zero);
    }

    void IPress.Released(Pointer pointer) => _inputActive = false;

    void IDrag.DragBegan(Pointer pointer) => _inputActive = true;

    void IDrag.Dragged(Pointer pointer)
    {
        _rotation = GetDistancePercentage(pointer.Moved) * TouchSpeed;
        Turn(_rotation);
    }

    void IDrag.DragEnded(Pointer pointer)
    {
        _inputActive = false;
        var step = GameLoop.Current.Clock.Step;
        Coast(step > 0 ? _rotation / step : Vector2.Zero);
    }

    void IUpdate.Update()
    {
        if (!_inputActive)
            Turn(new Vector2(IdleDegrees * GameLoop.Current.Clock.Step, 0));
    }

    /// <param name="speed">Degrees in a second.</param>
    private void Coast(Vector2 speed) =>
        _inertia = Tweening.Of(Node, () => speed, now => Turn(now * GameLoop.Current.Clock.Step), Vector2.Zero, Coasting);

    /// <summary>What faces the player moves with the finger.</summary>
    private void Turn(Vector2 degrees)
    {
        _body?.TurnAbout(Vector3.UnitY, degrees.X);
        _body?.TurnAbout(Vector3.UnitX, -degrees.Y);
    }
}

/// <summary>The place for a body that the player may turn.</summary>
public sealed class DiceSwitcher : Component
{
    private DragReceiver _dragger = null!;

    public void SetDice(Node item) => _dragger.SetNewObject(item);
    public Tween Whirl(double rising, double whirling) => _dragger.Whirl(rising, whirling);
    public void KillSequence() => _dragger.KillMovementSequence();

    protected override void Joined() => _dragger = Node.Get<DragReceiver>() ?? Node.Add<DragReceiver>();
}
