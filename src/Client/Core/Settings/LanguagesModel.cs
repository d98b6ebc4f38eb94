namespace Core;

public sealed class LanguagesModel
{
    /// <summary>The one marked in the list of languages.</summary>
    public Live<Language> SelectedLanguage { get; } = new();

    /// <summary>The one in effect.</summary>
    public Live<Language> CurrentLanguage { get; } = new();
}
