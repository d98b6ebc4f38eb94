using Protocol;
using Protocol.Lobby;
using Protocol.Messages;
using Server.Accounts;
using Server.Matches;
using Server.Web;

namespace Server.Tests.Social;

public sealed class FriendshipTests : IDisposable
{
    private readonly TestServer _server = new();
    private readonly TestClient _ada;
    private readonly TestClient _bob;

    public FriendshipTests()
    {
        (_ada, _bob) = (_server.Player('a'), _server.Player('b'));
        Meet(_ada, _bob);
        _server.Pass(3);
    }

    public void Dispose() => _server.Dispose();

    [Fact]
    public void A_request_waits_with_its_badge_until_it_is_accepted()
    {
        Assert.Equal($"{_bob.Id}", Ids(Lists(_ada).Opponents));
        _ada.Ask(new AskForFriendship(_bob.Id));
        _ada.Ask(new AskForFriendship(_bob.Id));
        _server.Pass(1);
        Assert.Equal([0, 1], _bob.Info.Get<int[]>(20));
        Assert.Equal("", Ids(Lists(_ada).Opponents));

        var lists = Lists(_bob);
        Assert.Equal(new Person(_ada.Id, $"Player {_ada.Id}", _ada.Info.Get<string>(5), New: true, 0, FriendStatusType.Online, FriendRelationType.FriendRequest), Assert.Single(lists.Requests));
        Assert.Empty(lists.Opponents);
        _bob.Ask(new FriendRequestsSeen([_ada.Id, 5]));
        _server.Pass(1);
        Assert.Equal([0, 0], _bob.Info.Get<int[]>(20));
        Assert.False(Assert.Single(Lists(_bob).Requests).New);

        _bob.Ask(new AnswerFriendRequest(_ada.Id, Agrees: true));
        foreach (var (one, other) in new[] { (_ada, _bob), (_bob, _ada) })
        {
            lists = Lists(one);
            Assert.Equal((other.Id, FriendRelationType.Friendship), (Assert.Single(lists.Friends).Id, lists.Friends[0].RelationType));
            Assert.Equal(new FriendTotals(1, 0, 0), lists.Totals);
        }

        _ada.Ask(new EndFriendship(_bob.Id));
        Assert.Equal((0, 1), (Lists(_bob).Friends.Count, Lists(_bob).Opponents.Count));
    }

    [Fact]
    public void Declined_crossing_and_senseless_requests()
    {
        _ada.Ask(new AskForFriendship(_bob.Id));
        _bob.Ask(new AnswerFriendRequest(_ada.Id, Agrees: false));
        Assert.Equal((0, 0, 1), Counts(_bob));
        Assert.Equal((0, 0, 1), Counts(_ada));

        // Strangers, the player himself and answers to nothing.
        var eve = _server.Player('e');
        eve.Ask(new AskForFriendship(_bob.Id));
        _ada.Ask(new AskForFriendship(_ada.Id));
        _ada.Ask(new AskForFriendship(-1));
        _bob.Ask(new AnswerFriendRequest(eve.Id, Agrees: true));
        _bob.Ask(new AnswerFriendRequest(_ada.Id, Agrees: true));
        Assert.Equal((0, 0, 1), Counts(_bob));

        _ada.Ask(new AskForFriendship(_bob.Id));
        _bob.Ask(new AskForFriendship(_ada.Id));
        Assert.Equal((1, 0, 0), Counts(_bob));
        Assert.Equal((1, 0, 0), Counts(_ada));
    }

    [Fact]
    public void At_the_table_the_opponent_can_be_asked_and_friends_see_that_they_are()
    {
        _ada.Do(line => line.CreateRoom(new RoomOptions { MaxPlayers = 2, Plugins = ["dobrix"], CustomProperties = new Table { { "C0", 100 }, { "C1", false } } }));
        _bob.Do(line => line.JoinRandomRoom(new Table { { "C0", 100 } }, 2));
        void Asks(TestClient client, int id) => client.Do(line => line.RaiseEvent(NetworkCodes.Friends.EventCode, new Table { { 0, id } }));

        Asks(_ada, 77);
        Assert.Equal((0, 0, 1), Counts(_bob));
        Asks(_ada, _bob.Id);
        Assert.Equal((0, 1, 0), Counts(_bob));
        Asks(_bob, _ada.Id);
        Assert.Contains("1 changed {\"relations\": True}", _bob.Told);
        Assert.Contains("2 changed {\"relations\": True}", _ada.Told);

        // At the next table they know from the start.
        _ada.Do(line => line.LeaveRoom(becomeInactive: false));
        _bob.Do(line => line.LeaveRoom(becomeInactive: false));
        _bob.Do(line => line.CreateRoom(new RoomOptions { MaxPlayers = 2, Plugins = ["dobrix"], CustomProperties = new Table { { "C0", 100 }, { "C1", false } } }));
        _bob.Told.Clear();
        _ada.Do(line => line.JoinRandomRoom(new Table { { "C0", 100 } }, 2));
        Assert.Contains(_bob.Told, told => told.StartsWith("2 changed", StringComparison.Ordinal) && told.Contains("\"relations\": True", StringComparison.Ordinal));
        Assert.Contains(_ada.Told, told => told.StartsWith("1 changed", StringComparison.Ordinal) && told.Contains("\"relations\": True", StringComparison.Ordinal));
    }

    [Fact]
    public void Five_hundred_friends_come_page_by_page_and_nobody_twice()
    {
        var friends = Enumerable.Range(0, 500).Select(number => _server.Game.Accounts.Enter(Identity.Guest($"{number}"), $"{number % 7} \"<b>{{0}}\\ Ж猫🐈").Id).ToList();
        _server.Game.Accounts.Change(_ada.Id, one => one with { Friends = one.Friends with { All = [.. friends, _bob.Id] } });

        var lists = Lists(_ada);
        Assert.Equal((501, _bob.Id), (lists.Totals.Friends, lists.Friends[0].Id));
        var all = lists.Friends.ToList();
        // Somebody comes meanwhile, and the order stays.
        _server.Game.Accounts.Change(_bob.Id, one => one with { Name = "zz" });
        for (var page = 1; page <= 17; page++)
            all.AddRange(TableRecord.Read<MoreFriends>(_ada.Ask(new AskForMoreFriends(FriendRelationType.Friendship, page))!).People);
        Assert.Equal(501, all.Select(person => person.Id).Distinct().Count());
        Assert.Equal(501, all.Count);
        Assert.EndsWith("\"<b>{0}\\ Ж猫🐈", all[^1].Username, StringComparison.Ordinal);

        foreach (var (relation, page) in new[] { (FriendRelationType.Friendship, -1), (FriendRelationType.Friendship, int.MaxValue), ((FriendRelationType)9, 0), (FriendRelationType.FriendRequest, 1) })
            Assert.Empty(TableRecord.Read<MoreFriends>(_ada.Ask(new AskForMoreFriends(relation, page))!).People);
    }

    [Fact]
    public void A_deleted_account_is_nobodys_friend()
    {
        _ada.Ask(new AskForFriendship(_bob.Id));
        _bob.Ask(new AnswerFriendRequest(_ada.Id, Agrees: true));
        var eve = _server.Player('e');
        Meet(_bob, eve);
        _bob.Ask(new AskForFriendship(eve.Id));

        Assert.Equal(200, new WebVisitor(_server, 'b').DeletesAccount());
        _server.Pass(1);
        Assert.Equal((0, 0, 0), Counts(_ada));
        Assert.Equal((0, 0, 0), Counts(eve));
        Assert.Equal([0, 0], eve.Info.Get<int[]>(20));
        Assert.Empty(_server.Game.Accounts.Get(_ada.Id).Friends.All);
    }

    /// <summary>Accounts cost nothing: only one that plays brings the other player his gift.</summary>
    [Fact]
    public void A_link_makes_friends_at_once_and_pays_once_when_the_new_player_has_played_a_duel()
    {
        var web = new WebVisitor(_server, 'b');
        string Link(object id) => $"dobrix://invite/deeplink?invitedBy={id}&inviteCampaign=ordinary";
        foreach (var senseless in new[] { Link(_bob.Id), Link(99), Link("-5"), Link("x"), "", "dobrix://invite", "?invitedBy" })
            Assert.NotNull(web.Follow(senseless));
        Assert.Equal((0, 0, 1), Counts(_bob));

        Assert.Equal(LinkOutcome.Friends, web.Follow(Link(_ada.Id))!.Outcome);
        Assert.Equal(LinkOutcome.Friends, web.Follow(Link(_ada.Id))!.Outcome);
        Assert.Equal((1, 0, 0), Counts(_ada));
        Plays(MatchMode.Risk, isPlayedOut: true, _bob);
        Plays(MatchMode.Duel, isPlayedOut: false, _bob);
        Assert.False(Claims());
        Assert.Equal("{0: 0, 1: 0}", Gift());

        // The first one may be against the friend himself.
        Plays(MatchMode.Duel, isPlayedOut: true, _bob, _ada);
        Plays(MatchMode.Duel, isPlayedOut: true, _ada, _bob);
        Assert.Equal("{0: 0, 1: 1000}", Gift());

        // Somebody has played before he follows it.
        var eve = _server.Player('e');
        Plays(MatchMode.Duel, isPlayedOut: true, eve);
        new WebVisitor(_server, 'e').Follow(Link(_ada.Id));
        Assert.Equal("{0: 0, 1: 2000}", Gift());

        // Whoever has been here for longer asks, and brings no reward.
        var fay = _server.Player('f');
        _server.Pass(25 * 3600);
        new WebVisitor(_server, 'f').Follow(Link(_ada.Id));
        Plays(MatchMode.Duel, isPlayedOut: true, fay);
        Assert.Equal((2, 1, 0), Counts(_ada));
        Assert.Equal("{0: 0, 1: 2000}", Gift());

        Assert.True(Claims());
        Assert.False(Claims());
        Assert.Equal(5000, _server.Game.Accounts.Get(_ada.Id).Chips);
        Assert.Equal("{0: 0, 1: 0}", Gift());

        string Gift()
        {
            _server.Pass(1);
            return _ada.Info[18]!.ToString()!;
        }

        bool Claims() => _ada.Ask(new ClaimMail(MailType.Invitation, 0))!.Get<bool>(0);
    }

    /// <summary>Numbers are easily guessed, and accounts cost nothing.</summary>
    [Fact]
    public void A_guessed_number_brings_few_friends_and_no_endless_list()
    {
        var link = $"dobrix://invite/deeplink?invitedBy={_ada.Id}";
        var newcomers = Enumerable.Range(0, 62).Select(number =>
        {
            var device = $"{number:x32}";
            var account = _server.Game.Accounts.Enter(Identity.Guest(device), "");
            var answer = new WebVisitor(_server, device).Follow(link)!;
            Assert.Equal(number < 10 ? (LinkOutcome.Friends, $"Player {_ada.Id}") : (LinkOutcome.Asked, ""), (answer.Outcome, answer.Name));
            return account.Id;
        }).ToList();
        var friends = _server.Game.Accounts.Get(_ada.Id).Friends;
        Assert.Equal(newcomers[..10], friends.All);
        Assert.Equal(newcomers[12..].AsEnumerable().Reverse(), friends.Requests.Select(request => request.From));

        // Who has fallen out may ask again.
        Assert.Empty(_server.Game.Accounts.Get(newcomers[10]).Friends.Asked);
        _server.Pass(25 * 3600);
        _server.Player('f');
        new WebVisitor(_server, 'f').Follow(link);
        Assert.Equal(11, _server.Game.Accounts.Get(_ada.Id).Friends.All.Count);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_has_signed_in_knows_others_on_a_machines_own_server_alone(bool isOwn)
    {
        using var server = new TestServer(options => options with { EndsWhenAloneFor = isOwn ? TimeSpan.FromDays(1) : null });
        var ids = new[] { "one", "two" }.Select(name => server.Game.Accounts.Enter(Identity.Social(AccountType.Facebook, name, name), "").Id).ToList();
        var ada = server.Player('a');
        server.Game.Accounts.Change(ada.Id, one => one with { Type = AccountType.Facebook });
        Assert.Equal(isOwn ? ids : [], Knows("one", "two", "three"));
        if (!isOwn)
            return;

        // Who was removed stays away, and a guest can't name whom he likes.
        ada.Ask(new EndFriendship(ids[0]));
        Assert.Equal([ids[1]], Knows("one", "two"));
        server.Game.Accounts.Change(ada.Id, one => one with { Type = AccountType.Guest, Friends = new Friends() });
        Assert.Empty(Knows("one"));

        IEnumerable<int> Knows(params string[] people) => TableRecord.Read<FriendLists>(ada.Ask(new AskForFriends(3, people))!).Friends.Select(friend => friend.Id);
    }

    private void Plays(MatchMode mode, bool isPlayedOut, params TestClient[] players)
    {
        var match = new OpenMatch($"{Guid.NewGuid()}", default, [.. players.Select(player => player.Id)]);
        Assert.Empty(_server.Game.Accounts.Open(match));
        _server.Game.Accounts.Close(match.Id, [.. match.Accounts.Select(id =>
            new MatchResult { AccountId = id, Mode = mode, Bet = 0, IsWon = false, Score = 0, OpponentMark = 0, IsPlayedOut = isPlayedOut })]);
    }

    private static FriendLists Lists(TestClient client) => TableRecord.Read<FriendLists>(client.Ask(new AskForFriends(0, []))!);

    private static (int Friends, int Requests, int Opponents) Counts(TestClient client) =>
        Lists(client).Totals is var totals ? (totals.Friends, totals.Requests, totals.Opponents) : default;

    private static string Ids(IEnumerable<Person> people) => string.Join(' ', people.Select(person => person.Id));

    private void Meet(TestClient one, TestClient other) =>
        _server.Game.Accounts.ChangeBoth(one.Id, other.Id, (player, id) => player with { Friends = player.Friends.Met(id) });
}
