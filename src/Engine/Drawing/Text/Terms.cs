namespace Engine;

/// <summary>The languages that the game speaks.</summary>
public enum Language { English, Russian, German, French, Spanish, Italian, Czech }

/// <summary>The game's texts by key, in the language in effect.</summary>
public sealed class Terms(string folder, Log log)
{
    public Live<Language> Language { get; } = new(Engine.Language.English);

    /// <summary>The text, or null where there is none.</summary>
    public string? Find(string key) => null;

    /// <summary>The text with its places filled; the key itself where there is none.</summary>
    public string Text(string key, params ReadOnlySpan<object?> args)
    {
        log.WarnOnce($"There is no text '{key}' in {folder}.");
        return key;
    }
}
