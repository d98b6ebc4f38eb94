namespace Engine;

/// <summary>
/// Tweens and calls at their times. Steps passed in one frame run strictly by time: ends before starts, then in the
/// order in which they were put in.
/// </summary>
public sealed class Timeline : Tween
{
    private readonly List<Step> _steps = [];
    private readonly List<Moment> _moments = [];
    private double _length;
    private double _lastBegin;
    private bool _sorted;

    public Timeline() => GameLoop.Current.Tweens.Add(this);

    public override double Length => _length;
    protected override bool HasSteps => _steps.Exists(s => s.Call != null);
    protected override Ease DefaultEase => Engine.Ease.Linear;

    /// <summary>At the present end of the whole timeline.</summary>
    public Timeline Then(Tween tween) => At(_length, tween);

    /// <summary>Beside the tween put in last.</summary>
    public Timeline With(Tween tween) => At(_lastBegin, tween);

    public Timeline At(double time, Tween tween)
    {
        tween.HandOver();
        _lastBegin = time;
        return Put(new Step(time, tween.IsEndless ? double.PositiveInfinity : time + tween.FullLength, tween, null));
    }

    /// <summary>A call at the present end.</summary>
    public Timeline Then(Action call) => Call(_length, call);

    public Timeline Call(double time, Action call) => Put(new Step(time, time, null, call));

    /// <summary>Nothing for a while, at the present end.</summary>
    public Timeline Wait(double seconds) => Until(_length + seconds);

    /// <summary>Lasts at least until that time.</summary>
    public Timeline Until(double time)
    {
        _length = Math.Max(_length, time);
        return this;
    }

    protected override void Begin() { }

    protected override void Show(double at, double before, bool steps)
    {
        Sort();
        if (at >= before)
            Forwards(before, at, steps);
        else
            Backwards(before, at, steps);
    }

    private Timeline Put(Step step)
    {
        _steps.Add(step);
        _sorted = false;
        return Until(double.IsInfinity(step.End) ? step.Begin : step.End);
    }

    private void Forwards(double from, double to, bool steps)
    {
        if (from < 0)
            Rewind();
        foreach (var moment in _moments)
        {
            // Sums of frames may miss a time by a hair.
            if (moment.Time > to + 1e-9)
                break;
            if (moment.Step.Passed(moment.IsEnd))
                continue;
            var step = moment.Step;
            if (step.Call != null)
            {
                step.IsRunning = true;
                if (steps)
                    step.Call();
            }
            else if (moment.IsEnd)
            {
                // One without length has shown all at its begin.
                if (step.End > step.Begin)
                    step.Tween!.Move(step.Shown, step.End - step.Begin, steps);
                step.Shown = step.End - step.Begin;
                step.IsRunning = false;
                step.IsDone = true;
                if (steps)
                    step.Tween!.TellEnd();
            }
            else
            {
                step.IsRunning = true;
                step.IsDone = false;
                step.Shown = 0;
                step.Tween!.Move(0, 0, steps);
            }
        }
        foreach (var step in _steps)
            if (step is { IsRunning: true, Tween: { } tween } && to > step.Begin)
            {
                tween.Move(step.Shown, to - step.Begin, steps);
                step.Shown = to - step.Begin;
            }
    }

    private void Backwards(double from, double to, bool steps)
    {
        for (var i = _moments.Count - 1; i >= 0; i--)
        {
            var moment = _moments[i];
            if (moment.Time > from || moment.Time < to)
                continue;
            var step = moment.Step;
            if (step.Call != null)
            {
                if (steps && moment.Time < from)
                    step.Call();
                step.IsRunning = false;
            }
            else if (moment.IsEnd)
            {
                step.IsRunning = true;
                step.Shown = step.End - step.Begin;
            }
            else
            {
                step.Tween!.Move(step.Shown, 0, steps);
                step.Shown = 0;
                step.IsRunning = false;
                step.IsDone = false;
            }
        }
        foreach (var step in _steps)
            if (step is { IsRunning: true, Tween: { } tween } && to < step.End && to > step.Begin)
            {
                tween.Move(step.Shown, to - step.Begin, steps);
                step.Shown = to - step.Begin;
            }
    }

    /// <summary>Before another round everything stands again as it stood before the first.</summary>
    private void Rewind()
    {
        for (var i = _steps.Count - 1; i >= 0; i--)
        {
            var step = _steps[i];
            if (step.Tween != null && (step.IsRunning || step.IsDone))
                step.Tween.Move(step.Shown, 0, steps: false);
            step.IsRunning = step.IsDone = false;
            step.Shown = 0;
        }
    }

    private void Sort()
    {
        if (_sorted)
            return;
        _sorted = true;
        _moments.Clear();
        foreach (var (order, step) in _steps.Index())
        {
            _moments.Add(new Moment(step.Begin, false, order, step));
            if (step.Tween != null && !double.IsInfinity(step.End))
                _moments.Add(new Moment(step.End, true, order, step));
        }
        _moments.Sort((a, b) =>
        {
            var byTime = a.Time.CompareTo(b.Time);
            if (byTime != 0)
                return byTime;
            // One's own end comes after its begin, also where both fall together.
            if (a.Step == b.Step)
                return a.IsEnd.CompareTo(b.IsEnd);
            var (aEnds, bEnds) = (a.IsEnd && a.Step.Begin < a.Time, b.IsEnd && b.Step.Begin < b.Time);
            return aEnds != bEnds ? (aEnds ? -1 : 1) : a.Order.CompareTo(b.Order);
        });
    }

    private sealed class Step(double begin, double end, Tween? tween, Action? call)
    {
        public readonly double Begin = begin;
        public readonly double End = end;
        public readonly Tween? Tween = tween;
        public readonly Action? Call = call;

        /// <summary>The moment of its own time shown last.</summary>
        public double Shown;
        public bool IsRunning;
        public bool IsDone;

        public bool Passed(bool asEnd) => asEnd ? IsDone : IsRunning || IsDone;
    }

    private readonly record struct Moment(double Time, bool IsEnd, int Order, Step Step);
}
