namespace Engine;

public enum StopAt
{
    /// <summary>Values stay as they are; no callback.</summary>
    Here,

    /// <summary>The last values at once, and its own end callback; steps not yet reached are skipped.</summary>
    End,

    /// <summary>The last values, and everything on the way there, in order of time.</summary>
    EndWithSteps,
}

/// <summary>
/// A change over time. It plays by itself from the next frame on and ends in the first frame at or after its length,
/// with exactly its last value; inside a <see cref="Timeline"/> it plays as that one's part.
/// </summary>
public abstract class Tween
{
    public const int Endless = -1;

    private readonly List<TaskCompletionSource> _waiting = [];
    private Tweens? _player;
    private Ease? _ease;
    private Action? _started, _stepped, _looped, _ended;
    private double _delay;
    private double _at;
    private int _rounds = 1;
    private bool _toAndFro;
    private bool _begun;
    private bool _backwards;
    private bool _isOver;

    /// <summary>Length of one round in seconds.</summary>
    public abstract double Length { get; }

    /// <summary>All rounds and the delay before the first.</summary>
    public double FullLength => _rounds == Endless ? double.PositiveInfinity : _delay + Length * _rounds;

    public bool IsPlaying { get; private set; } = true;
    public bool IsEndless => _rounds == Endless;

    /// <summary>Over, and not to be used again unless <see cref="Keep"/> was said.</summary>
    public bool IsOver => _isOver;

    /// <summary>The node whose end stops this tween, silently.</summary>
    public Node? Owner { get; private set; }

    internal bool IsKept { get; private set; }
    internal bool HasCalls => _stepped != null || _looped != null || HasSteps;
    internal long BeginsAfter { get; set; }
    internal Tweens? Player => _player;

    protected virtual bool HasSteps => false;
    protected virtual Ease DefaultEase => Engine.Ease.OutQuad;

    public Tween Ease(Ease ease)
    {
        _ease = ease;
        return this;
    }

    /// <summary>Waits before the first round; also after <see cref="Restart"/>.</summary>
    public Tween Delay(double seconds)
    {
        _delay = seconds;
        return this;
    }

    /// <param name="rounds">How often, or <see cref="Endless"/>.</param>
    /// <param name="back">Every second round runs backwards.</param>
    public Tween Loop(int rounds, bool back = false)
    {
        _rounds = rounds;
        _toAndFro = back;
        return this;
    }

    public Tween Started(Action call)
    {
        _started += call;
        return this;
    }

    /// <summary>After each change of its value.</summary>
    public Tween Stepped(Action call)
    {
        _stepped += call;
        return this;
    }

    /// <summary>At the end of each round, the last one included.</summary>
    public Tween Looped(Action call)
    {
        _looped += call;
        return this;
    }

    public Tween Ended(Action call)
    {
        _ended += call;
        return this;
    }

    /// <summary>Doesn't play before <see cref="Play"/>.</summary>
    public Tween Paused()
    {
        IsPlaying = false;
        return this;
    }

    /// <summary>Can be played again after its end.</summary>
    public Tween Keep()
    {
        IsKept = true;
        return this;
    }

    public Tween On(Node owner)
    {
        Owner = owner;
        return this;
    }

    public void Play()
    {
        _backwards = false;
        Resume();
    }

    /// <summary>Runs from where it is to its beginning.</summary>
    public void PlayBack()
    {
        _backwards = true;
        Resume();
    }

    public void Pause() => IsPlaying = false;

    /// <summary>From the first values again, those it read when it began the first time.</summary>
    public void Restart()
    {
        if (_begun && Length > 0)
        {
            var past = Math.Max(0, _at - _delay);
            var round = Round(past, Length);
            var shown = past - round * Length;
            ShowRound(0, _toAndFro && round % 2 == 1 ? Length - shown : shown, steps: false);
        }
        _at = 0;
        _backwards = false;
        Resume();
    }

    public void Stop(StopAt at = StopAt.Here)
    {
        if (_isOver)
            return;
        if (at == StopAt.Here || IsEndless || Owner is { IsDestroyed: true })
        {
            Finish(tell: false);
            return;
        }
        var from = _at;
        _at = FullLength;
        Move(from, _at, at == StopAt.EndWithSteps);
        Finish(tell: true);
    }

    /// <summary>Ends with the tween, however it ends; cancelling stops the tween. A paused one begins to play.</summary>
    public async Task Done(CancellationToken token = default, StopAt onCancel = StopAt.Here)
    {
        if (token.IsCancellationRequested)
        {
            Stop(onCancel);
            token.ThrowIfCancellationRequested();
        }
        if (_isOver)
            return;
        if (!IsPlaying)
            Play();
        var done = new TaskCompletionSource();
        _waiting.Add(done);
        await using var registration = token.Register(() =>
        {
            _waiting.Remove(done);
            Stop(onCancel);
            done.TrySetCanceled(token);
        });
        await done.Task;
    }

    /// <summary>Reads or writes the values it starts from. Called once, when its time comes.</summary>
    protected abstract void Begin();

    /// <summary>Shows the values of a moment within one round.</summary>
    /// <param name="at">The eased moment, in seconds.</param>
    /// <param name="before">The moment shown last, -1 before the first one.</param>
    /// <param name="steps">Whether the callbacks between the two run.</param>
    protected abstract void Show(double at, double before, bool steps);

    internal void Join(Tweens player) => _player = player;

    /// <summary>Taken out of the list of tweens that play by themselves, because a timeline plays it.</summary>
    internal void HandOver()
    {
        _player?.Remove(this);
        _player = null;
        IsPlaying = true;
    }

    /// <returns>False once it is over.</returns>
    internal bool Advance(double seconds)
    {
        if (_isOver)
            return false;
        if (Owner is { IsDestroyed: true })
        {
            Finish(tell: false);
            return false;
        }
        if (!IsPlaying)
            return true;
        var from = _at;
        _at = _backwards ? Math.Max(0, from - seconds) : Math.Min(FullLength, from + seconds);
        // Rounding must not cost a frame.
        if (!_backwards && FullLength - _at < 1e-6)
            _at = FullLength;
        else if (_backwards && _at < 1e-6)
            _at = 0;
        Move(from, _at, steps: true);
        if (_isOver)
            return false;
        if (_backwards ? _at <= 0 : _at >= FullLength)
            Finish(tell: !_backwards);
        return !_isOver;
    }

    /// <summary>As part of a timeline: from one moment of its whole length to another, in either direction.</summary>
    internal void Move(double from, double to, bool steps)
    {
        if (to < _delay && from <= _delay && !(_begun && to < from))
            return;
        var first = !_begun;
        if (first)
        {
            _begun = true;
            Begin();
            if (steps)
                _started?.Invoke();
        }
        var length = Length;
        if (length <= 0)
        {
            ShowRound(0, -1, steps);
            if (steps)
                _looped?.Invoke();
            return;
        }
        var (a, b) = (Math.Max(0, from - _delay), Math.Max(0, to - _delay));
        var (roundA, roundB) = (Round(a, length), Round(b, length));
        if (b >= a)
        {
            for (var round = roundA; round <= roundB; round++)
            {
                var end = round < roundB ? length : b - round * length;
                var before = first || round > roundA || from < _delay ? -1 : a - round * length;
                ShowPart(round, end, before, steps);
                if (steps && end >= length - 1e-9)
                    _looped?.Invoke();
            }
        }
        else
        {
            for (var round = roundA; round >= roundB; round--)
                ShowPart(round, round > roundB ? 0 : b - round * length, round < roundA ? length : a - round * length, steps);
        }
    }

    /// <summary>Ends it as part of a timeline: its own callback only.</summary>
    internal void TellEnd() => _ended?.Invoke();

    private int Round(double past, double length)
    {
        var round = (int)(past / length);
        // The end of the last round belongs to it, not to the next.
        return _rounds != Endless ? Math.Min(round, _rounds - 1) : round;
    }

    private void ShowPart(int round, double at, double before, bool steps)
    {
        var mirrored = _toAndFro && round % 2 == 1;
        if (mirrored)
            ShowRound(Length - at, before < 0 ? Length : Length - before, steps);
        else
            ShowRound(at, before, steps);
    }

    private void ShowRound(double at, double before, bool steps)
    {
        var ease = _ease ?? DefaultEase;
        if (ease != Engine.Ease.Linear && Length > 0)
        {
            at = ease.At((float)(at / Length)) * Length;
            if (before > 0)
                before = ease.At((float)(before / Length)) * Length;
        }
        Show(at, before, steps);
        _stepped?.Invoke();
    }

    private void Resume()
    {
        if (_isOver && !IsKept)
            throw new InvalidOperationException("This tween is over. Say Keep() to play one again.");
        if (_isOver && !_backwards && _at >= FullLength)
            _at = 0;
        if (_isOver || !IsPlaying)
            (_player ?? GameLoop.Current.Tweens).Add(this);
        IsPlaying = true;
        _isOver = false;
    }

    private void Finish(bool tell)
    {
        _isOver = true;
        IsPlaying = false;
        if (tell)
            _ended?.Invoke();
        // An end callback may have started it again; its waiters are served all the same.
        foreach (var done in _waiting.ToArray())
            done.TrySetResult();
        _waiting.Clear();
    }
}
