using Protocol.Lobby;

namespace Components.Friends;

/// <summary>A sheet with the people of one kind, three in a row, and below it the way to more of them.</summary>
public sealed class FriendsCategoryView(PeopleList list, Ramp ramp, string title, ScrollView scroll) : Component
{
    public const float Width = 1020;

    private const float Gap = 10;
    private const float Top = 78;
    private const float Bottom = 30;
    private const float MoreHeight = 130;

    private Node _sheet = null!;
    private StaticItemSizeScrollLayout _rows = null!;

    public PeopleList List => list;
    public PushButton LoadMoreItems { get; private set; } = null!;

    public event Action<Person>? Acted;
    public event Action<Person>? Removed;

    private float RowHeight => FriendItemView.HeightOf(list.Relation);
    private int Rows => (list.People.Count + FriendItemGroupView.Columns - 1) / FriendItemGroupView.Columns;

    /// <summary>Takes the room that its people need.</summary>
    public void Refresh()
    {
        var height = 24 + Top + Rows * (RowHeight + Gap) + Bottom;
        Node.SizeDelta = new Vector2(Width, height + (list.HasMore ? MoreHeight : 0));
        _sheet.Fasten(Anchors.Top, 0, -24 - (height - 24) / 2, Width, height - 24);
        LoadMoreItems.Node.Active = list.HasMore;
    }

    /// <summary>Shows its people, once it has its place.</summary>
    public void ShowPeople()
    {
        if (!Node.ActiveInTree)
            return;
        _rows.ItemCount = Rows;
        _rows.UpdateItems();
    }

    protected override void Joined()
    {
        _sheet = Node.Child("Sheet");
        _sheet.Panel(Plates.Cream);
        _rows = scroll.List(_sheet.Child("People").Fasten(Anchors.Top, 0, -Top, 0, 0), RowHeight, Gap, Build, Show);
        Node.Child("Ribbon").Fasten(Anchors.Top, 0, -46, 560, 92).Ribbon(ramp, title, 42);
        LoadMoreItems = Node.Child("More").Fasten(Anchors.Bottom, 0, 58, 500, 92).PushButton(Ramp.Dark, Captions.Friends.More, 40).Sounding();
    }

    private FriendItemGroupView Build(Node row) =>
        row.Centre(Width, RowHeight).Add(new FriendItemGroupView(RowHeight, person => Acted?.Invoke(person), person => Removed?.Invoke(person)));

    private void Show(FriendItemGroupView row, int index)
    {
        foreach (var (i, view) in row.Views.Index())
        {
            var person = list.People.ElementAtOrDefault(index * FriendItemGroupView.Columns + i);
            view.Node.Active = person != null;
            if (person != null)
                view.Show(person);
        }
    }
}
