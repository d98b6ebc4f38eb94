namespace Components.GameOver;

/// <summary>Lets the events say what the match has done for them, one after the other in the same place.</summary>
public sealed class ShowEventWidgetsCommand(IReadOnlyList<ITryShowWidgetCommand> events, Clock clock) : IActionCommandAsync
{
    private const double Interval = 1.5;

    /// <summary>Ends when all of them have said it.</summary>
    public Task Shown { get; private set; } = Task.CompletedTask;

    public Task Execute(CancellationToken token) => Shown = Show(token);

    private async Task Show(CancellationToken token)
    {
        foreach (var (index, widget) in events.Index())
        {
            if (index > 0)
                await clock.Seconds(Interval, token);
            await widget.Execute(token);
        }
    }
}
