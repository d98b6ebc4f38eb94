namespace Core;

public interface ILanguagesModel
{
    /// <summary>The one marked in the list of languages.</summary>
    Language SelectedLanguage { get; set; }

    /// <summary>The one in effect.</summary>
    Language CurrentLanguage { get; set; }
}

public interface ILanguagesModelReactive
{
    ILive<Language> SelectedLanguageReactive { get; }
    ILive<Language> CurrentLanguageReactive { get; }
}

public sealed class LanguagesModel : ILanguagesModel, ILanguagesModelReactive
{
    private readonly Live<Language> _selectedLanguage = new();
    private readonly Live<Language> _currentLanguage = new();

    public Language SelectedLanguage { get => _selectedLanguage.Value; set => _selectedLanguage.Value = value; }
    public Language CurrentLanguage { get => _currentLanguage.Value; set => _currentLanguage.Value = value; }
    public ILive<Language> SelectedLanguageReactive => _selectedLanguage;
    public ILive<Language> CurrentLanguageReactive => _currentLanguage;
}
