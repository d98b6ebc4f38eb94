namespace Core;

/// <summary>The log of the running client, for everybody.</summary>
public static class Debug
{
    private const int LongestLine = 1024;

    public static void Log(object message, Node? context = null) => Target.Info(Text(message, context));
    public static void LogFormat(string format, params object[] args) => Target.Info(string.Format(format, args));
    public static void LogWarning(object message, Node? context = null) => Target.Warning(Text(message, context));
    public static void LogError(object message, Node? context = null) => Target.Error(Text(message, context));
    public static void LogException(Exception exception) => Target.Error(exception.Message, exception);

    /// <summary>For an error that was caught and can't be handled where it was caught.</summary>
    public static void LogExceptionForReport(Exception exception) => LogException(exception);

    public static void LogExceptionForReport(string errorMessage) => LogExceptionForReport(new Exception(errorMessage));

    public static void LogJson(object jsonObject, string? name = null)
    {
        if (!string.IsNullOrEmpty(name))
            Log(name + ":");
        foreach (var piece in JsonSerialization.ToJson(jsonObject).SplitIntoChunks(LongestLine))
            Log(piece);
    }

    private static Log Target => GameLoop.Current.Log;

    private static string Text(object message, Node? context) => context == null ? $"{message}" : $"{message} ({context.Path})";
}
