namespace Components.Analytics;

/// <summary>Where reports end up. It never fails, so that no player notices it.</summary>
public interface IAnalyticsSink
{
    void Report(string eventName, IReadOnlyDictionary<string, object?> data);
}

/// <summary>Keeps the reports in a file beside the player's log. Nothing leaves the machine.</summary>
public sealed class AnalyticsLog(Engine.Profile profile) : IAnalyticsSink, IDisposable
{
    private readonly Log _events = new();
    private LogFile? _file;

    public void Report(string eventName, IReadOnlyDictionary<string, object?> data)
    {
        _file ??= new LogFile(_events, Path.Combine(profile.Folder, "analytics.txt"));
        _events.Info(data.Count == 0 ? eventName : $"{eventName} {JsonSerialization.ToJson(data, prettyPrint: false)}");
    }

    public void Dispose() => _file?.Dispose();
}
