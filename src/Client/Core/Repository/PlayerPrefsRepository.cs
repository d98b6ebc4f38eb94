using System.Text.Json;

namespace Core;

/// <summary>Typed values by key, kept between runs. A key written here is read here; plain preferences are not.</summary>
public interface IRepository
{
    bool Exists(string key);

    /// <exception cref="JsonException">What is stored is no <typeparamref name="T"/>, or nothing is.</exception>
    T Get<T>(string key);

    T GetOrDefault<T>(string key, T defaultValue);

    /// <summary>False also for a stored value that can't be read; it stays.</summary>
    bool TryGet<T>(string key, out T? value);

    /// <summary>Stores the value and writes all preferences to disk.</summary>
    void Set<T>(string key, T value);

    void Delete(string key);
}

/// <summary>Keeps values as JSON among the preferences.</summary>
public sealed class PlayerPrefsRepository(Prefs prefs) : IRepository
{
    public bool Exists(string key) => prefs.Has(key);
    public T Get<T>(string key) => JsonSerialization.FromJson<T>(prefs.Text(key));
    public T GetOrDefault<T>(string key, T defaultValue) => Exists(key) ? Get<T>(key) : defaultValue;

    public bool TryGet<T>(string key, out T? value)
    {
        value = default;
        if (!Exists(key))
            return false;
        try
        {
            value = Get<T>(key);
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    public void Set<T>(string key, T value)
    {
        prefs.Set(key, JsonSerialization.ToJson(value, prettyPrint: false));
        prefs.Save();
    }

    public void Delete(string key) => prefs.Delete(key);
}
