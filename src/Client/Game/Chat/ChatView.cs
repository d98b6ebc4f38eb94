using Protocol.Lobby;

namespace Game.Chat;

/// <summary>A button in the table's lowest row, a sheet with faces and phrases, and a bubble for each player.</summary>
public sealed class ChatView
{
    private const float PanelWidth = 1032;
    private const float PanelHeight = 824;

    private readonly Node _panel;
    private readonly Node _catcher;
    private readonly Node _roll;
    private readonly Node _bank;
    private readonly Group[] _pickers;
    private readonly Node[] _pages;

    /// <param name="roll">Gives way to the button, as its neighbour does.</param>
    public ChatView(Node page, Node roll, Node bank)
    {
        (_roll, _bank) = (roll, bank);
        LocalPlayerBubble = page.Child("OwnWords").Place(44, 266, BubbleView.Width, BubbleView.Height).Add(new BubbleView(isLeft: true));
        OpponentBubble = page.Child("OpponentsWords").Place(1036 - BubbleView.Width, 266, BubbleView.Width, BubbleView.Height).Add(new BubbleView(isLeft: false));

        _catcher = page.Child("BesideChat").Fill(-400);
        FullscreenCloseChatButton = _catcher.Add<Button>();
        _panel = page.Child("Chat").PlaceLow(24, 292, PanelWidth, PanelHeight);
        _panel.Panel(Plates.Dark);
        _panel.Hit = true;
        Tabs = _panel.Child("Tabs").Place(40, 32, PanelWidth - 80, 104).Add(new Tabs(Captions.Chat.Emoji, Captions.Chat.Phrases) { Pictures = [Art.Chat.Emoji, Art.Chat.Phrase] });
        _pages = [Page("Emoji", 3), Page("Phrases", 2)];
        _pickers = [.. _pages.Select(one => one.Add<Group>())];
        OpenChatButton = page.Child("Talk").PlaceLow(908, 94, 112, 150).Add(new PushButton(Ramp.Blue, radius: 36)).With(Art.Chat.Open).Sounding();

        Tabs.Selected.Subscribe(tab =>
        {
            foreach (var (index, one) in _pages.Index())
                one.Active = index == tab;
        });
        IsVisible = false;
        IsOffered = false;
    }

    public BubbleView LocalPlayerBubble { get; }
    public BubbleView OpponentBubble { get; }
    public PushButton OpenChatButton { get; }
    public Button FullscreenCloseChatButton { get; }
    public Tabs Tabs { get; }

    /// <summary>The sheet is open.</summary>
    public bool IsVisible
    {
        get;
        set
        {
            field = _panel.Active = _catcher.Active = value;
            OpenChatButton.With(value ? Art.Icons.Close : Art.Chat.Open);
        }
    }

    /// <summary>There is somebody to talk to.</summary>
    public bool IsOffered
    {
        set
        {
            OpenChatButton.Node.Active = value;
            IsVisible &= value;
            _roll.PlaceLow(192, 92, value ? 344 : 404, 160);
            _bank.PlaceLow(value ? 550 : 614, 92, value ? 344 : 404, 160);
        }
    }

    /// <summary>How the choice looks while nothing can be sent.</summary>
    public void SetInteractability(bool isAllowed, float paleness)
    {
        foreach (var picker in _pickers)
            (picker.Alpha, picker.TakesInput) = isAllowed ? (1, true) : (paleness, false);
    }

    /// <param name="pick">What a press on an item means.</param>
    public void Fill(IReadOnlyList<ChatItem> items, Action<ChatItem> pick)
    {
        foreach (var (page, kind) in _pages.Zip([ChatItemKind.Emoji, ChatItemKind.Phrase]))
        {
            var content = page.Need<ScrollView>().Content;
            foreach (var old in content.Children.ToArray())
                old.Destroy();
            foreach (var item in items.Where(item => item.Kind == kind))
                (kind == ChatItemKind.Emoji ? Emoji(content, item) : Phrase(content, item)).Clicked += () => pick(item);
        }
    }

    private Node Page(string name, int columns)
    {
        var window = _panel.Child(name).Fill(24, 152, 24, 26);
        var content = window.Scroll().Content;
        content.Add(new Grid { Columns = columns, Gap = new Vector2(14, 16), Align = Align.Top, FitsHeight = true, Padding = new Sides(0, 0, 4, 16) });
        return window;
    }

    private static Button Emoji(Node content, ChatItem item)
    {
        var tile = content.Child("Face").Centre(308, 236);
        tile.Panel(Plates.Tile);
        tile.Child("Picture").Centre(214, 214).Add(new EmojiLoader(tile.Child("Shown").Centre(214, 214).Picture((Sprite?)null)) { AssetName = item.Name });
        return Presses(tile);
    }

    private static Button Phrase(Node content, ChatItem item)
    {
        var tile = content.Child("Phrase").Centre(470, 136);
        tile.Panel(Plates.Tile);
        tile.Child("Text").Fill(26, 0, 26, 6).Term(item.Name, Letters.Number.Sized(42));
        return Presses(tile);
    }

    private static Button Presses(Node tile)
    {
        var button = tile.Add<Button>();
        tile.Add(new PlaySoundComponent(Sounds.ButtonClick));
        button.Look.Subscribe(look => tile.Scale = new Vector2(look == ButtonLook.Pressed ? 0.95f : 1));
        return button;
    }
}
