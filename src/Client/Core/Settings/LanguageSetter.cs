namespace Core;

/// <summary>Settles the language at the start, and keeps the player's choice.</summary>
public sealed class LanguageSetter(Prefs prefs, App app, Terms terms) : IInitialize
{
    public const string English = "English";
    public const string Russian = "Russian";
    public const string German = "German";
    public const string French = "French";
    public const string Spanish = "Spanish";
    public const string Italian = "Italian";
    public const string Czech = "Czech";

    public void Initialize() => terms.Language.Value = GetLanguage(GetCurrentUserLanguage());

    /// <summary>The player's choice, or else the system's language.</summary>
    public string GetCurrentUserLanguage() => prefs.Text(PersistentStorageKeys.User_Language) is { Length: > 0 } chosen ? chosen : GetLanguageString();

    /// <summary>The system's language if the game speaks it, else English.</summary>
    public string GetLanguageString() => app.Language switch
    {
        "cs" => Czech,
        "fr" => French,
        "de" => German,
        "it" => Italian,
        "ru" => Russian,
        "es" => Spanish,
        _ => English,
    };

    public void SetLanguageString(Language language)
    {
        terms.Language.Value = language;
        prefs.Set(PersistentStorageKeys.User_Language, language.ToString());
        // Another window may begin for him while this one is open.
        prefs.Save();
    }

    /// <summary>A name that is none of the seven means English.</summary>
    public static Language GetLanguage(string name) => name switch
    {
        Czech => Language.Czech,
        French => Language.French,
        German => Language.German,
        Italian => Language.Italian,
        Russian => Language.Russian,
        Spanish => Language.Spanish,
        _ => Language.English,
    };
}
