using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Server.Settings;

/// <summary>The folder with the settings files.</summary>
public sealed class SettingsFolder(string path)
{
    /// <summary>Beside the program, where the build puts it.</summary>
    public static SettingsFolder Default => new(Path.Combine(AppContext.BaseDirectory, "settings"));

    /// <summary>Reads one file; what is wrong with it is said with its name and the key.</summary>
    public T Read<T>(string file, JsonTypeInfo<T> type)
    {
        try
        {
            using var stream = File.OpenRead(Path.Combine(path, file));
            return JsonSerializer.Deserialize(stream, type) ?? throw new SettingsException($"{file} is empty");
        }
        catch (JsonException wrong)
        {
            throw new SettingsException($"{file}: {Place(wrong)}{Rule(wrong)}", wrong);
        }
        catch (Exception missing) when (missing is IOException or UnauthorizedAccessException)
        {
            throw new SettingsException($"{file} cannot be read: {missing.Message}", missing);
        }
    }

    /// <summary>Reads one file and lets its rules be checked.</summary>
    internal T Read<T>(string file, JsonTypeInfo<T> type, Action<T, SettingsCheck> check)
    {
        var settings = Read(file, type);
        check(settings, new SettingsCheck(file));
        return settings;
    }

    /// <summary>What the reader says of a value is meant for programmers.</summary>
    private static string Rule(JsonException wrong)
    {
        var said = wrong.Message.Split(" Path: ")[0];
        return said switch
        {
            _ when said.Contains("could not be mapped", StringComparison.Ordinal) => "there is no such key",
            _ when said.Contains("missing required", StringComparison.Ordinal) => $"lacks{said.Split(':')[^1].Replace('\'', '"').TrimEnd('.')}",
            _ when said.Contains("could not be converted", StringComparison.Ordinal) => wrong.InnerException switch
            {
                FormatException => $"must be a whole number, up to {int.MaxValue}",
                { Message: var message } when message.EndsWith("as a number.", StringComparison.Ordinal) => "must be a number, without quotes",
                { Message: var message } when message.EndsWith("as a string.", StringComparison.Ordinal) => "must be a text in quotes",
                _ => "has another kind of value than it needs",
            },
            _ => said,
        };
    }

    private static string Place(JsonException wrong)
    {
        var key = wrong.Path is { Length: > 2 } path ? path[2..] : "";
        var line = wrong.LineNumber is { } number ? $"line {number + 1}: " : "";
        return key == "" ? line : $"{key}, {line}";
    }
}
