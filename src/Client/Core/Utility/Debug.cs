using System.Diagnostics.CodeAnalysis;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Core;

/// <summary>The log of the running client, for everybody.</summary>
public static class Debug
{
    private const int LongestLine = 1024;

    private static readonly JsonSerializerOptions _any = new() { IncludeFields = true, WriteIndented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static void Log(object message, Node? context = null) => Target.Info(Text(message, context));
    public static void LogFormat(string format, params object[] args) => Target.Info(string.Format(format, args));
    public static void LogWarning(object message, Node? context = null) => Target.Warning(Text(message, context));
    public static void LogError(object message, Node? context = null) => Target.Error(Text(message, context));
    public static void LogException(Exception exception) => Target.Error(exception.Message, exception);

    /// <summary>For an error that was caught and can't be handled where it was caught.</summary>
    public static void LogExceptionForReport(Exception exception) => LogException(exception);

    public static void LogExceptionForReport(string errorMessage) => LogExceptionForReport(new Exception(errorMessage));

    /// <summary>Anything at all, for whoever looks for a fault. The program that players get can't look up every type.</summary>
    [RequiresDynamicCode("It looks up any type at run time.")]
    [RequiresUnreferencedCode("It looks up any type at run time.")]
    public static void LogJson(object jsonObject, string? name = null)
    {
        if (!string.IsNullOrEmpty(name))
            Log(name + ":");
        foreach (var piece in JsonSerializer.Serialize(jsonObject, _any).SplitIntoChunks(LongestLine))
            Log(piece);
    }

    private static Log Target => GameLoop.Current.Log;

    private static string Text(object message, Node? context) => context == null ? $"{message}" : $"{message} ({context.Path})";
}
