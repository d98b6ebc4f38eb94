namespace Components.Lobby;

/// <summary>Flag and name of the language in use.</summary>
public sealed class MenuLanguageItemView(Image languageItem, Label name)
{
    public void SetLanguageView(Language language)
    {
        languageItem.Sprite = GameLoop.Current.Pictures[Flags.Of(language)];
        name.Term(Captions.Languages.NameOf(language));
    }
}
