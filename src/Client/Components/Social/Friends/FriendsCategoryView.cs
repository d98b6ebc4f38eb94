using Protocol.Lobby;

namespace Components.Friends;

/// <summary>
/// A sheet with the people of one kind, three in a row, and below it the way to more of them. Only those in the window have
/// a view, so that a list of any length scrolls like a short one.
/// </summary>
public sealed class FriendsCategoryView(PeopleList list, Ramp ramp, string title, Node window) : Component
{
    public const float Width = 1020;

    private const int Columns = 3;
    private const float Gap = 10;
    private const float Top = 78;
    private const float Bottom = 30;
    private const float MoreHeight = 130;

    private readonly Dictionary<int, FriendItemView> _shown = [];
    private readonly Stack<FriendItemView> _free = [];
    private Node _sheet = null!;

    public PeopleList List => list;
    public PushButton LoadMoreItems { get; private set; } = null!;

    public event Action<Person>? Acted;
    public event Action<Person>? Removed;

    private float RowHeight => FriendItemView.HeightOf(list.Relation) + Gap;
    private int Rows => (list.People.Count + Columns - 1) / Columns;

    /// <summary>Takes the room that its people need.</summary>
    public void Refresh()
    {
        var height = 24 + Top + Rows * RowHeight + Bottom;
        Node.SizeDelta = new Vector2(Width, height + (list.HasMore ? MoreHeight : 0));
        _sheet.Fasten(Anchors.Top, 0, -24 - (height - 24) / 2, Width, height - 24);
        LoadMoreItems.Node.Active = list.HasMore;
        Update();
    }

    /// <summary>Shows whoever is in the window now.</summary>
    public void Update()
    {
        if (!Node.ActiveInTree)
            return;
        var top = Node.BoundsIn(window, false).Max.Y - 24 - Top;
        var first = Math.Clamp((int)MathF.Floor((top - window.Rect.Max.Y) / RowHeight), 0, Rows);
        var end = Math.Clamp((int)MathF.Ceiling((top - window.Rect.Min.Y) / RowHeight), first, Rows);
        var people = list.People.Skip(first * Columns).Take((end - first) * Columns).ToArray();

        foreach (var id in _shown.Keys.Except(people.Select(person => person.Id)).ToArray())
        {
            _shown.Remove(id, out var view);
            view!.Node.Active = false;
            _free.Push(view);
        }
        foreach (var (index, person) in people.Index())
        {
            if (!_shown.TryGetValue(person.Id, out var view))
                _shown[person.Id] = view = _free.TryPop(out var free) ? free : Make();
            view.Node.Active = true;
            view.Node.Place(
                (Width - Columns * FriendItemView.Width - (Columns - 1) * Gap) / 2 + index % Columns * (FriendItemView.Width + Gap),
                Top + (first + index / Columns) * RowHeight,
                FriendItemView.Width, FriendItemView.HeightOf(list.Relation));
            view.Show(person);
        }
    }

    protected override void Joined()
    {
        _sheet = Node.Child("Sheet");
        _sheet.Panel(Plates.Cream);
        Node.Child("Ribbon").Fasten(Anchors.Top, 0, -46, 560, 92).Ribbon(ramp, title, 42);
        LoadMoreItems = Node.Child("More").Fasten(Anchors.Bottom, 0, 58, 500, 92).PushButton(Ramp.Dark, Captions.Friends.More, 40).Sounding();
    }

    private FriendItemView Make()
    {
        var view = _sheet.Child("Person").Centre(FriendItemView.Width, FriendItemView.HeightOf(list.Relation)).Add<FriendItemView>();
        view.ActionButton.Clicked += () => Acted?.Invoke(view.Person!);
        view.XCrossButton.Clicked += () => Removed?.Invoke(view.Person!);
        return view;
    }
}
