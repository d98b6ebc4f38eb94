/*
 * Sends lists of events as the server would and checks what the client keeps from them: the number
 * on the badge, and the horse stored for a race. Each list is the whole truth: an event that isn't
 * in it is over. So the tests pass unchanged events along again and leave out those that should
 * end.
 */
using Components.Events;
using Protocol;
using Protocol.Lobby;
using Protocol.Messages;

namespace Client.Tests.Components.Events;

public sealed class ActiveEventsTests : IDisposable
{
    private readonly WholeClient _client = new();

    private ActiveEvents Events => _client.Get<ActiveEvents>(SceneNames.Root);

    public void Dispose() => _client.Dispose();

    [Fact]
    public void The_badge_counts_what_is_new_and_what_waits_for_the_player()
    {
        Hears(Pig(1), Race(2));
        Assert.Equal(2, Events.EventNotifications.Value);
        var pig = Events.Find(EventTypeId.PiggyBank)!;
        _client.Run(() => Events.Select(EventTypeId.PiggyBank));
        // Selected twice, the event may lower the count only once: from 2 to 1, not to 0.
        _client.Run(() => Events.Select(EventTypeId.PiggyBank));
        Assert.Equal(1, Events.EventNotifications.Value);

        // Another run is the same event, and no news of its own.
        Hears(Pig(3), Race(2));
        Assert.Same(pig, Events.Find(EventTypeId.PiggyBank));
        Assert.Equal((3, 1), (pig.UniqueId.Value, Events.EventNotifications.Value));

        _client.Run(Events.VisitAll);
        Assert.Equal(0, Events.EventNotifications.Value);
        // The race was visited already, but a reward to fetch makes it count again.
        Hears(Pig(3), Race(2) with { Status = EventStatus.GetReward });
        Assert.Equal(1, Events.EventNotifications.Value);

        // One that was over comes back as a new one.
        Hears(Pig(3));
        // The list before had no race, so this one is new although an earlier one had been
        // visited.
        Hears(Pig(3), Race(4));
        Assert.Equal(1, Events.EventNotifications.Value);
        Hears();
        Assert.Equal((0, 0), (Events.Events.Count, Events.EventNotifications.Value));
    }

    [Fact]
    public void A_horse_is_kept_for_its_race_and_a_text_that_cannot_be_read_counts_as_none()
    {
        // The text is the race's id, a slash and a horse from 0 to 4. This one has no readable id,
        // so a horse is drawn anew.
        _client.Game.Prefs.Set(PersistentStorageKeys.Event_HorseRace_HorseId_Cache, "nonsense/3");
        Hears(Race(7));
        var horse = _client.Game.Prefs.Text(PersistentStorageKeys.Event_HorseRace_HorseId_Cache);
        Assert.Matches("^7/[0-4]$", horse);
        // Told again and again, the same race must keep its horse; one drawn at each news would
        // hardly stay the same five times.
        for (var i = 0; i < 5; i++)
            Hears(Race(7));
        Assert.Equal(horse, _client.Game.Prefs.Text(PersistentStorageKeys.Event_HorseRace_HorseId_Cache));
        Hears(Race(8));
        Assert.Matches("^8/[0-4]$", _client.Game.Prefs.Text(PersistentStorageKeys.Event_HorseRace_HorseId_Cache));
        // The right race but a horse out of range: this too counts as none.
        _client.Game.Prefs.Set(PersistentStorageKeys.Event_HorseRace_HorseId_Cache, "8/9");
        Hears(Race(8));
        Assert.Matches("^8/[0-4]$", _client.Game.Prefs.Text(PersistentStorageKeys.Event_HorseRace_HorseId_Cache));
    }

    private static EventEntry Pig(int id) => new(id, EventTypeId.PiggyBank, AssetName: "piggy", TimeLeft: 100);

    private static EventEntry Race(int id) => new(id, EventTypeId.DiceDerby, AssetName: "derby", TimeLeft: 100);

    private void Hears(params IReadOnlyList<EventEntry> entries) => _client.Hears(ServerEvent.Of(new EventsNews(entries)));
}
