using Protocol.Lobby;

namespace Components.Friends;

/// <summary>One person, and what can be done with him here.</summary>
public sealed class FriendItemView : Component
{
    public const float Width = 316;

    private LadderSystem _ladder = null!;
    private AvatarWithFrameView _avatar = null!;
    private Label _playerName = null!;
    private Node _statusObject = null!;
    private Image _statusImage = null!;
    private Label _statusText = null!;

    public Person? Person { get; private set; }
    public PushButton ActionButton { get; private set; } = null!;
    public PushButton XCrossButton { get; private set; } = null!;

    /// <summary>A friend's state needs a line of its own.</summary>
    public static float HeightOf(FriendRelationType relation) => relation == FriendRelationType.Friendship ? 398 : 370;

    [Inject]
    public void Construct(LadderSystem ladder) => _ladder = ladder;

    public void Show(Person person)
    {
        if (Person == person)
            return;
        Person = person;
        _playerName.Plain = person.Username;
        _avatar.SetAvatar(person.Avatar);
        var (league, _, rank) = _ladder.GetStanding(person.Stars);
        _avatar.SetLeague(league.Id);
        _avatar.SetLeagueRank(rank);
        SetButtons(person.RelationType);
        SetStatus(person.Status, person.RelationType);
    }

    protected override void Joined()
    {
        Node.Panel(Plates.Tile);
        _avatar = Node.Child("Avatar").Fasten(Anchors.Top, 0, -114, 172, 172).Add<AvatarWithFrameView>();
        _playerName = Node.Child("Name").Fasten(Anchors.Top, 0, -230, Width - 32, 48).Label("", Letters.Number.Sized(34));
        _statusObject = Node.Child("Status").Fasten(Anchors.Top, 0, -268, Width - 40, 36);
        _statusObject.Add(new Line { Gap = 9, Align = Align.Middle });
        _statusImage = _statusObject.Child("Dot").Centre(16, 16).Panel(FriendsPlates.Offline);
        _statusText = _statusObject.Child("Text").Centre(0, 36).Label("", Letters.Caption.Sized(26));
        _statusText.FitsContent = true;
        ActionButton = Node.Child("Act").Fasten(Anchors.Bottom, 0, 62, Width - 40, 80).PushButton(Ramp.Blue, "", 36).Sounding();
        XCrossButton = Node.Child("Remove").Fasten(Anchors.TopRight, -26, -22, 64, 64).RoundButton(Ramp.Coral, Art.Icons.Close).Sounding();
    }

    private void SetButtons(FriendRelationType relation)
    {
        XCrossButton.Node.Active = relation is FriendRelationType.FriendRequest or FriendRelationType.Friendship;
        (ActionButton.Ramp, var caption) = relation switch
        {
            FriendRelationType.RecentOpponent => (Ramp.Blue, Captions.Friends.Add),
            FriendRelationType.FriendRequest => (Ramp.Green, Captions.Friends.Accept),
            _ => (Ramp.Blue, Captions.Friends.Challenge),
        };
        ActionButton.Label.Term(caption);
    }

    private void SetStatus(FriendStatusType status, FriendRelationType relation)
    {
        ActionButton.Interactable = status != FriendStatusType.Busy || relation != FriendRelationType.Friendship;
        _statusObject.Active = relation is FriendRelationType.ImportedFriends or FriendRelationType.Friendship;
        (_statusImage.Sprite, _statusText.Colour, var caption) = status switch
        {
            FriendStatusType.Online => (FriendsPlates.Online, Ink.WonOnCream, Captions.Friends.Online),
            FriendStatusType.Busy => (FriendsPlates.Busy, Ramp.Orange.Lip, Captions.Friends.Busy),
            _ => (FriendsPlates.Offline, Ink.CocoaSoft, Captions.Friends.Offline),
        };
        _statusText.Term(caption);
    }
}

/// <summary>Three people side by side.</summary>
public sealed class FriendItemGroupView(float height, Action<Person> acted, Action<Person> removed) : ScrollItem
{
    public const int Columns = 3;

    private const float Distance = FriendItemView.Width + 10;

    public IReadOnlyList<FriendItemView> Views { get; private set; } = [];

    protected override void Joined()
    {
        base.Joined();
        Views = [.. Enumerable.Range(0, Columns).Select(i => Node.Child("Person").Centre(FriendItemView.Width, height, (i - 1) * Distance).Add<FriendItemView>())];
        foreach (var view in Views)
        {
            view.ActionButton.Clicked += () => acted(view.Person!);
            view.XCrossButton.Clicked += () => removed(view.Person!);
        }
    }
}
