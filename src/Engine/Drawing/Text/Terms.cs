using System.Text.Json;

namespace Engine;

/// <summary>The languages that the game speaks, named like their files.</summary>
public enum Language { English, Russian, German, French, Spanish, Italian, Czech }

/// <summary>The game's texts by key, in the language in effect.</summary>
public sealed class Terms(string folder, Log log)
{
    private readonly Dictionary<Language, Dictionary<string, string>> _texts = [];

    /// <summary>Setting it changes all labels that show a term.</summary>
    public Live<Language> Language { get; } = new(Engine.Language.English);

    /// <summary>The text as it is written, or null where there is none.</summary>
    public string? Find(string key) => Texts(Language.Value).GetValueOrDefault(key);

    /// <summary>The text with its places filled; the key itself where there is none.</summary>
    public string Text(string key, params ReadOnlySpan<object?> values)
    {
        if (Find(key) is not { } text)
        {
            log.WarnOnce($"There is no text '{key}' in {Language.Value}.");
            return key;
        }
        if (values.IsEmpty)
            return text;
        try
        {
            return string.Format(text, values);
        }
        catch (FormatException)
        {
            log.WarnOnce($"The text '{key}' in {Language.Value} can't take {values.Length} values.");
            return text;
        }
    }

    private Dictionary<string, string> Texts(Language language)
    {
        if (_texts.TryGetValue(language, out var texts))
            return texts;
        var file = Path.Combine(folder, $"{language}.json");
        try
        {
            texts = JsonSerializer.Deserialize(File.ReadAllBytes(file), CatalogueJson.Default.DictionaryStringString);
        }
        catch (Exception error) when (error is IOException or JsonException)
        {
            log.Error($"Can't read the texts in {language}", error);
        }
        return _texts[language] = texts ?? [];
    }
}
