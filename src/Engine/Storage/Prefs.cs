using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>
/// What the program remembers between its runs: whole numbers, numbers and texts by key. A value of another type than
/// asked for counts as absent.
/// </summary>
public sealed class Prefs
{
    private readonly Dictionary<string, object> _values = [];
    private readonly Log _log;
    private readonly string? _file;
    private bool _changed;

    /// <param name="file">None keeps everything in memory only.</param>
    public Prefs(Log log, string? file = null)
    {
        _log = log;
        _file = Load(file) ? file : null;
    }

    public bool Has(string key) => _values.ContainsKey(key);
    public int Int(string key, int otherwise = 0) => _values.GetValueOrDefault(key) is int value ? value : otherwise;
    public float Float(string key, float otherwise = 0) => _values.GetValueOrDefault(key) is float value ? value : otherwise;
    public string Text(string key, string otherwise = "") => _values.GetValueOrDefault(key) as string ?? otherwise;

    public void Set(string key, int value) => Put(key, value);
    public void Set(string key, float value) => Put(key, value);
    public void Set(string key, string value) => Put(key, value);

    public void Delete(string key) => _changed |= _values.Remove(key);

    public void Clear()
    {
        _changed |= _values.Count > 0;
        _values.Clear();
    }

    /// <summary>Writes changes to disk. The game also does so when it pauses and when it ends.</summary>
    public void Save()
    {
        if (!_changed || _file == null)
            return;
        var content = new Content(Of<int>(), Of<float>(), Of<string>());
        try
        {
            // Some of it opens the player's account.
            SafeFile.Write(_file, JsonSerializer.SerializeToUtf8Bytes(content, PrefsJson.Default.Content), secret: true);
            _changed = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            _log.WarnOnce($"Preferences are not kept: {error.Message}");
        }
    }

    private void Put(string key, object value)
    {
        if (_values.TryGetValue(key, out var old) && old.Equals(value))
            return;
        _values[key] = value;
        _changed = true;
    }

    private SortedDictionary<string, T> Of<T>()
    {
        var values = new SortedDictionary<string, T>(StringComparer.Ordinal);
        foreach (var (key, value) in _values)
            if (value is T own)
                values.Add(key, own);
        return values;
    }

    /// <returns>False where the file is there but out of reach; it must not be written over then.</returns>
    private bool Load(string? file)
    {
        if (file == null || !File.Exists(file))
            return true;
        try
        {
            var content = JsonSerializer.Deserialize(File.ReadAllBytes(file), PrefsJson.Default.Content) ?? throw new JsonException("The file is empty.");
            foreach (var (key, value) in content.Ints ?? [])
                _values[key] = value;
            foreach (var (key, value) in content.Floats ?? [])
                _values[key] = value;
            foreach (var (key, value) in content.Texts ?? [])
                _values[key] = value ?? "";
            return true;
        }
        catch (JsonException error)
        {
            return PutAside(file, error);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            _log.Warning($"Preferences can't be read and are not kept: {error.Message}");
            return false;
        }
    }

    private bool PutAside(string file, Exception why)
    {
        _values.Clear();
        try
        {
            _log.Warning($"Preferences were damaged and begin anew; the old file is kept as '{SafeFile.PutAside(file)}'. {why.Message}");
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            _log.Warning($"Preferences are damaged and are not kept: {error.Message}");
            return false;
        }
    }

    internal sealed record Content(SortedDictionary<string, int>? Ints, SortedDictionary<string, float>? Floats, SortedDictionary<string, string>? Texts);
}

[JsonSourceGenerationOptions(WriteIndented = true, PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase, NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals)]
[JsonSerializable(typeof(Prefs.Content))]
internal sealed partial class PrefsJson : JsonSerializerContext;
