namespace Components.Common;

public interface ITimerDefaultView
{
    TimeSpan Value { set; }
    void SetTimeRunning(bool running);
}

/// <summary>A running time, with nodes to show while it runs and others for when it is over.</summary>
public sealed class TimerView(Label textMesh) : Component, ITimerDefaultView
{
    private bool? _cachedTimeRunning;

    public IReadOnlyList<Node> TimeActiveContents { get; init; } = [];
    public IReadOnlyList<Node> TimeEndedContents { get; init; } = [];

    /// <summary>The time itself says whether it runs.</summary>
    public bool AutoSetTimerActivity { get; init; } = true;

    public TimeSpan Value
    {
        set
        {
            textMesh.Text = value.TimerTextFormatter();
            if (AutoSetTimerActivity)
                SetTimeRunning(value > TimeSpan.Zero);
        }
    }

    public void SetTimeRunning(bool running)
    {
        if (_cachedTimeRunning == running)
            return;
        _cachedTimeRunning = running;
        foreach (var node in TimeActiveContents)
            node.Active = running;
        foreach (var node in TimeEndedContents)
            node.Active = !running;
    }
}
