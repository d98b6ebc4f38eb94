using System.Globalization;
using System.Text.Json;

namespace Engine;

/// <summary>
/// What the program remembers between its runs: whole numbers, numbers and texts by key. A value of another type than
/// asked for counts as absent.
/// </summary>
public sealed class Prefs
{
    private const string Ints = "ints", Floats = "floats", Texts = "texts";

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

    public IEnumerable<string> Keys => _values.Keys;

    public bool Has(string key) => _values.ContainsKey(key);
    public int Int(string key, int otherwise = 0) => _values.GetValueOrDefault(key) is int value ? value : otherwise;
    public float Float(string key, float otherwise = 0) => _values.GetValueOrDefault(key) is float value ? value : otherwise;
    public string Text(string key, string otherwise = "") => _values.GetValueOrDefault(key) as string ?? otherwise;

    public void Set(string key, int value) => Put(key, value);
    public void Set(string key, float value) => Put(key, value);
    public void Set(string key, string value) => Put(key, value);

    /// <summary>Takes over what another one knows by these keys.</summary>
    public void Take(Prefs other, IEnumerable<string> keys)
    {
        foreach (var key in keys)
            if (other._values.TryGetValue(key, out var value))
                Put(key, value);
    }

    public void Delete(string key) => _changed |= _values.Remove(key);

    /// <summary>Writes changes to disk. The game also does so when it pauses and when it ends.</summary>
    public void Save()
    {
        if (!_changed || _file == null)
            return;
        try
        {
            // Some of it opens the player's account.
            SafeFile.Write(_file, Content(), secret: true);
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

    // Written and read by hand: a serializer takes longer to get ready than all that comes before the first picture.
    private byte[] Content()
    {
        using var bytes = new MemoryStream();
        using (var writer = new Utf8JsonWriter(bytes, new JsonWriterOptions { Indented = true }))
        {
            writer.WriteStartObject();
            Write<int>(Ints, writer.WriteNumberValue);
            Write<float>(Floats, value =>
            {
                if (float.IsFinite(value))
                    writer.WriteNumberValue(value);
                else
                    writer.WriteStringValue(value.ToString(CultureInfo.InvariantCulture));
            });
            Write<string>(Texts, writer.WriteStringValue);
            writer.WriteEndObject();

            void Write<T>(string section, Action<T> write)
            {
                writer.WriteStartObject(section);
                foreach (var (key, value) in _values.Where(pair => pair.Value is T).OrderBy(pair => pair.Key, StringComparer.Ordinal))
                {
                    writer.WritePropertyName(key);
                    write((T)value);
                }
                writer.WriteEndObject();
            }
        }
        return bytes.ToArray();
    }

    private void Read(byte[] file)
    {
        using var content = JsonDocument.Parse(file);
        Read(Ints, value => value.GetInt32());
        Read(Floats, value => value.ValueKind == JsonValueKind.String ? float.Parse(value.GetString()!, CultureInfo.InvariantCulture) : value.GetSingle());
        Read(Texts, value => value.GetString() ?? "");

        void Read(string section, Func<JsonElement, object> read)
        {
            if (!content.RootElement.TryGetProperty(section, out var values) || values.ValueKind == JsonValueKind.Null)
                return;
            foreach (var pair in values.EnumerateObject())
                _values[pair.Name] = read(pair.Value);
        }
    }

    /// <returns>False where the file is there but out of reach; it must not be written over then.</returns>
    private bool Load(string? file)
    {
        if (file == null || !File.Exists(file))
            return true;
        try
        {
            Read(File.ReadAllBytes(file));
            return true;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or FormatException)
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
}
