using Protocol.Lobby;

namespace Components.Friends;

public enum FriendsCategoryType { Friends = 0, Opponents = 1 }

/// <summary>The people of one kind whom the server has told of so far.</summary>
public sealed class PeopleList(FriendRelationType relation)
{
    private readonly List<Person> _people = [];
    private readonly Subject<Unit> _changed = new();

    public FriendRelationType Relation => relation;
    public IReadOnlyList<Person> People => _people;

    /// <summary>How many the server knows.</summary>
    public int Total { get; private set; }

    /// <summary>The last page that came.</summary>
    public int Page { get; private set; }

    public bool HasMore => _people.Count < Total;
    public Observable<Unit> Changed => _changed;

    public Person? Find(int id) => _people.Find(person => person.Id == id);

    public void Begin(IReadOnlyList<Person> people, int total)
    {
        _people.Clear();
        _people.AddRange(people.DistinctBy(person => person.Id));
        (Total, Page) = (total, 0);
        _changed.OnNext(Unit.Default);
    }

    /// <summary>Somebody may have come again meanwhile.</summary>
    public void Continue(IReadOnlyList<Person> people, int page)
    {
        var known = _people.Select(person => person.Id).ToHashSet();
        _people.AddRange(people.Where(person => known.Add(person.Id)));
        Page = page;
        // What the last page leaves open won't come.
        if (people.Count == 0)
            Total = _people.Count;
        _changed.OnNext(Unit.Default);
    }

    public void Add(Person person)
    {
        if (Find(person.Id) != null)
            return;
        _people.Add(person);
        Total++;
        _changed.OnNext(Unit.Default);
    }

    public void Remove(int id)
    {
        if (_people.RemoveAll(person => person.Id == id) == 0)
            return;
        Total--;
        _changed.OnNext(Unit.Default);
    }
}

/// <summary>Whom the player knows, as the friends' screen shows it.</summary>
public sealed class FriendsData
{
    public PeopleList Friends { get; } = new(FriendRelationType.Friendship);
    public PeopleList Requests { get; } = new(FriendRelationType.FriendRequest);
    public PeopleList Opponents { get; } = new(FriendRelationType.RecentOpponent);

    public Live<FriendsCategoryType> Category { get; } = new();

    /// <summary>The lists are on their way.</summary>
    public Live<bool> IsRequesting { get; } = new();

    /// <summary>A further page is on its way.</summary>
    public Live<bool> IsLoadingMore { get; } = new();

    /// <summary>Whom the player is asked about before he is removed.</summary>
    public Person? RemovableFriend { get; set; }

    public IEnumerable<PeopleList> All => [Friends, Requests, Opponents];
}
