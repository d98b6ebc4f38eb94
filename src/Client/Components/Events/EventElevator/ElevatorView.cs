namespace Components.Events.Elevator;

/// <summary>The car of the lift, with the boy who works it.</summary>
public sealed class ElevatorView : Component
{
    public const float Width = 286;
    public const float Height = 322;

    /// <summary>From his press on the board until the car leaves.</summary>
    public const double ActivateDuration = 2.6;

    private const double RideTime = 0.9;
    private const double RestAfterRide = 2;

    private Puppet _lobbyBoy = null!;
    private Label _levelIndicator = null!;
    private ElevatorBoyMindView _boysMind = null!;

    public void SetLevelIndicator(int level) => _levelIndicator.Text = level <= 0 ? "L" : $"{level}";

    public void Wave()
    {
        _boysMind.StopThinking();
        _lobbyBoy.Play(Figures.ElevatorBoy.Wave, ended: () => Idle(0));
    }

    public void Press()
    {
        _boysMind.StopThinking();
        _lobbyBoy.Play(Figures.ElevatorBoy.Press, ended: () => Idle(RestAfterRide));
    }

    /// <summary>Rides to a height within the tower.</summary>
    public Tween RideTo(float height) => Node.MoveToY(height, RideTime).Ease(Ease.InOutCubic);

    protected override void Joined()
    {
        Node.Picture(Art.Elevator.Car);
        var sign = Node.Child("Level").Place(108, 32, 70, 40);
        sign.Panel(ElevatorPlates.Sign);
        _levelIndicator = sign.Child("Number").Fill(4, 0, 4, 2).Label("L", Letters.NumberOnDark.Sized(36).In(Ramp.Gold.Edge));
        _lobbyBoy = Node.Child("Boy").Place(36, 88, 214, 204).Figure(Figures.ElevatorBoy.File, Figures.ElevatorBoy.Idle);
        _boysMind = Node.Child("Mind").Place(208, -150, 176, 200).Add<ElevatorBoyMindView>();
    }

    private void Idle(double rest)
    {
        _lobbyBoy.Play(Figures.ElevatorBoy.Idle, loop: true);
        _boysMind.StartThinking(rest);
    }
}

/// <summary>The bubble in which the boy now and then dreams of a prize.</summary>
public sealed class ElevatorBoyMindView : Component
{
    private const double ThinkingDelay = 6;
    private const double ThinkingTime = 3;
    private const double BoxTime = 0.25;

    private static readonly string[] _thoughtIcons = [Art.Icons.Chips, Art.Icons.Gold, Art.Icons.PowerDie, Art.Icons.Gift];

    private Image _icon = null!;
    private CancellationTokenSource? _thinking;
    private int _thought;

    public void StartThinking(double after)
    {
        StopThinking();
        _thinking = Token.Link(Life);
        Think(after, _thinking.Token).Detach();
    }

    public void StopThinking()
    {
        _thinking?.Cancel();
        _thinking = null;
        Node.Scale = Vector2.Zero;
    }

    protected override void Joined()
    {
        Node.Child("LargeDot").Place(34, 126, 32, 32).Panel(ElevatorPlates.ThoughtDot);
        Node.Child("SmallDot").Place(18, 166, 20, 20).Panel(ElevatorPlates.ThoughtDot);
        var bubble = Node.Child("Bubble").Place(0, 0, 176, 128);
        bubble.Panel(ElevatorPlates.Thought);
        _icon = bubble.Child("Icon").Centre(88, 88).Picture((Sprite?)null);
        Node.Pivot = new Vector2(0, 0);
        Node.Scale = Vector2.Zero;
    }

    private async Task Think(double after, CancellationToken token)
    {
        var clock = GameLoop.Current.Clock;
        await clock.Seconds(after, token);
        while (true)
        {
            await clock.Seconds(ThinkingDelay, token);
            _icon.Sprite = GameLoop.Current.Pictures[_thoughtIcons[_thought++ % _thoughtIcons.Length]];
            Node.ScaleTo(1, BoxTime).Ease(Ease.OutBack);
            await clock.Seconds(ThinkingTime, token);
            Node.ScaleTo(0, BoxTime).Ease(Ease.InCubic);
        }
    }
}
