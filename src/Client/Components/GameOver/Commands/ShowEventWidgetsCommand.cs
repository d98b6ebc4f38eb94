namespace Components.GameOver;

/// <summary>Lets the events say what the match has done for them, one after the other in the same place.</summary>
public sealed class ShowEventWidgetsCommand(IReadOnlyList<ITryShowWidgetCommand> events, Clock clock) : IActionCommandAsync
{
    private const double Interval = 1.5;

    public async Task Execute(CancellationToken token)
    {
        foreach (var (index, widget) in events.Index())
        {
            if (index > 0)
                await clock.Seconds(Interval, token);
            await widget.Execute(token);
        }
    }
}
