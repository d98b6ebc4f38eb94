namespace Components.Lobby;

public sealed class LanguagePopupView
{
    public required PushButton OkButton { get; init; }
    public required PushButton CloseButton { get; init; }
    public required IReadOnlyList<LanguageItemView> LanguageViewItems { get; init; }

    public void SetCurrentLanguage(Language language)
    {
        foreach (var item in LanguageViewItems)
            item.IsSelected = item.Language == language;
    }
}

/// <summary>One row of the list: flag, name and a place for the check.</summary>
public sealed class LanguageItemView : Component
{
    private readonly Language _language;
    private Image _row = null!;
    private Node _checker = null!;

    public LanguageItemView(Language language) => _language = language;

    public event Action<Language>? OnClicked;

    public Language Language => _language;

    public bool IsSelected
    {
        get => _checker.Active;
        set
        {
            _checker.Active = value;
            _row.Sprite = value ? LobbyPlates.Chosen : LobbyPlates.Choice;
        }
    }

    public void OnClick() => OnClicked?.Invoke(Language);

    protected override void Joined()
    {
        var height = Node.Size.Y;
        _row = Node.Panel(LobbyPlates.Choice);
        Node.Add<Button>().Clicked += OnClick;
        Node.Add(new PlaySoundComponent(Sounds.ButtonClick));
        Node.Child("Flag").Fasten(Anchors.Left, 94, 0, 126, 92).Picture(Flags.Of(Language));
        Node.Child("Name").Fill(left: 188, right: 120).Term(Captions.Languages.NameOf(Language), Letters.Heading.Sized(50)).Align = Align.Left;
        var place = Node.Child("CheckPlace").Fasten(Anchors.Right, -62, 0, 70, 70);
        place.Panel(LobbyPlates.CheckPlace);
        _checker = place.Child("Checker").Fill(-2);
        _checker.Panel(LobbyPlates.Check);
        _checker.Child("Check").Fill(12).Picture(Art.Icons.Check);
        _checker.Active = false;
    }
}
