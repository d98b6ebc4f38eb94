namespace Components.FindOpponent;

/// <summary>
/// Faces that rush by in a porthole, one above the other. Told to stop, they slow down and the opponent's comes to
/// rest. Its node is as large as one face.
/// </summary>
public sealed class Carousel : Component
{
    private const float Spacing = 20;
    private const double StaticSpeed = 0.25;
    private const double SlowerEachTime = 1.2;
    private const float MissPosition = 26;
    private const int AdditionalSpins = 3;

    private readonly Sprite[] _faces = [.. Art.Avatars.All.Select(name => GameLoop.Current.Pictures[name])];
    private Sprite[] _rushing = null!;
    private ISoundPlayer _soundPlayer = null!;
    private Node _mover = null!;
    private Image _item1 = null!;
    private Image _item2 = null!;
    private Image _shade = null!;
    private Sprite? _avatar;
    private Tween? _cycle;
    private double _speed;
    private int _face;
    private int _finishingSpins;
    private bool _isRunning;
    private bool _isFinishing;

    [Inject]
    public void Construct(ISoundPlayer soundPlayer) => _soundPlayer = soundPlayer;

    /// <summary>It turns and hasn't been told to stop.</summary>
    public bool IsRunning => _isRunning && !_isFinishing;

    private float Step => Node.Size.Y + Spacing;

    public void StartCarousel()
    {
        Reset();
        _isRunning = true;
        _shade.Alpha = 1;
        _item2.Sprite = NextFace();
        Turn();
    }

    /// <param name="instantly">It stands still at once; else it slows down to the opponent's face.</param>
    public void StopCarousel(bool instantly)
    {
        if (instantly)
            Reset();
        else
            _isFinishing = _isRunning;
    }

    /// <summary>The opponent's face is there now.</summary>
    public void HurryUp()
    {
        if (!_isFinishing)
            return;
        Reset();
        TellStop();
    }

    /// <summary>The opponent's face, or nobody's. It is shown as soon as the others stand still.</summary>
    public void SetAvatar(Sprite? sprite)
    {
        _avatar = sprite;
        if (!_isRunning)
            _item1.Sprite = _item2.Sprite = Face;
    }

    protected override void Joined()
    {
        _rushing = [.. _faces.Select(VersusPlates.Rushing)];
        _mover = Node.Child("Mover").Fill();
        _item1 = _mover.Child("Item1").Fill().Picture((Sprite?)null);
        _item2 = _mover.Child("Item2").Fill().Picture((Sprite?)null);
        _shade = Node.Child("Shade").Fill().Panel(VersusPlates.PortholeShade);
        Reset();
    }

    private Sprite Face => _avatar ?? GameLoop.Current.Pictures[Art.Avatars.Nobody];

    /// <summary>Whose face it is stays known: after a lost connection nobody tells it again.</summary>
    private void Reset()
    {
        _cycle?.Stop();
        (_isRunning, _isFinishing, _finishingSpins, _speed) = (false, false, 0, StaticSpeed);
        _item1.Sprite = _item2.Sprite = Face;
        _item2.Node.Anchored = new Vector2(0, Node.Size.Y + Spacing);
        _mover.Anchored = Vector2.Zero;
        _shade.Alpha = 0;
    }

    private void Turn()
    {
        _mover.Anchored = Vector2.Zero;
        _cycle = _mover.MoveToY(-Step, _speed).Ease(Ease.Linear).Ended(EndCycle);
    }

    private void EndCycle()
    {
        _item1.Sprite = _item2.Sprite;
        if (!_isRunning)
        {
            _item2.Sprite = Face;
            Finish();
            return;
        }
        if (_isFinishing && _finishingSpins++ < AdditionalSpins)
            _speed *= SlowerEachTime;
        else
            _isRunning = !_isFinishing;
        _item2.Sprite = NextFace();
        Turn();
    }

    /// <summary>A little too far, and back.</summary>
    private void Finish()
    {
        _mover.Anchored = Vector2.Zero;
        var time = _speed * SlowerEachTime;
        _cycle = new Timeline()
            .Then(_mover.MoveToY(-Step - MissPosition, time).Ease(Ease.OutQuad))
            .With(_shade.FadeTo(0, time))
            .Then(_mover.MoveToY(-Step, time).Ease(Ease.OutBack))
            .On(Node).Ended(() =>
            {
                _isFinishing = false;
                TellStop();
            });
    }

    private void TellStop()
    {
        _soundPlayer.Play(Sounds.Searching_Completed);
        _soundPlayer.Stop(Sounds.Searching_Opponent);
    }

    private Sprite NextFace() => (_isFinishing ? _faces : _rushing)[_face++ % _faces.Length];
}
