namespace Components.Profile;

/// <summary>One avatar to choose.</summary>
public sealed class SelectableAvatarItemView
{
    public const float Width = 308;
    public const float Height = 336;

    private readonly Image _tile;
    private readonly Node _checkboxSelected;
    private readonly Node _statusRecent;

    public SelectableAvatarItemView(Node node)
    {
        Node = node;
        _tile = node.Panel(LobbyPlates.Choice);
        var window = node.Child("Window").Fill(20, 20, 20, 24);
        window.Add(new Clip { Radius = 34 });
        Avatar = window.Child("Avatar").Fill().Add(new Image { Covers = true });
        node.Child("Rim").Fill(20, 20, 20, 24).Panel(LobbyPlates.Rim);
        ActionButton = node.Add<Button>();
        ActionButton.Clicked += OnClick;
        node.Add(new PlaySoundComponent(Sounds.ButtonClick));

        _checkboxSelected = node.Child("Selected").Fasten(Anchors.BottomRight, -36, 36, 84, 84);
        _checkboxSelected.Panel(LobbyPlates.Check);
        _checkboxSelected.Child("Check").Fill(14).Picture(Art.Icons.Check);
        _statusRecent = node.Child("Recent").Fasten(Anchors.TopLeft, 62, -16, 122, 60);
        _statusRecent.Angle = 5;
        _statusRecent.Panel(LobbyPlates.Tag);
        _statusRecent.Child("Text").Fill(10, 0, 10, 4).Term(Captions.Profile.New, Ramp.Coral.Text(30));
    }

    public event Action<int>? OnClicked;

    public Node Node { get; }
    public Image Avatar { get; }
    public Button ActionButton { get; }
    public int Id { get; private set; }

    public void UpdateView(int id, bool isSelected, bool isRecent)
    {
        Id = id;
        _tile.Sprite = isSelected ? LobbyPlates.Chosen : LobbyPlates.Choice;
        _checkboxSelected.Active = isSelected;
        _statusRecent.Active = isRecent;
    }

    public void OnClick() => OnClicked?.Invoke(Id);
}

/// <summary>Three avatars side by side.</summary>
/// <param name="onClicked">Told with the avatar's id.</param>
public sealed class SelectableAvatarItemGroupView(Action<int> onClicked) : ScrollItem
{
    private const float Distance = 320;

    public IReadOnlyList<SelectableAvatarItemView> Views { get; private set; } = [];

    protected override void Joined()
    {
        base.Joined();
        Views = [.. Enumerable.Range(0, SelectableAvatarCollectionModel.CountInRow).Select(i => new SelectableAvatarItemView(
            Node.Child($"Avatar{i}").Centre(SelectableAvatarItemView.Width, SelectableAvatarItemView.Height, (i - 1) * Distance)))];
        foreach (var view in Views)
            view.OnClicked += onClicked;
    }
}
