using Components.Events;
using Core;
using Protocol;
using Protocol.Lobby;

namespace Pictures;

/// <summary>The events tab, and what opens an event from it.</summary>
internal static class EventStates
{
    private const int Hour = 3600;

    public static readonly SceneStates Hub = new(SceneNames.EventsHub,
        ("all", studio => EnterHub(studio)),
        ("tournament-over", studio =>
        {
            EnterHub(studio);
            studio.Hears(new TournamentOutlook(3, "tournament/daily", 252));
            studio.Passes(0.1);
        }),
        ("reward", studio => EnterHub(studio,
            new EventEntry(2, EventTypeId.DiceDerby, EventStatus.GetReward, "derby", 20 * Hour),
            new EventEntry(5, EventTypeId.PiggyBank, EventStatus.Future, "piggy", 3 * Hour + 2400))));

    public static readonly SceneStates Lobby = new(SceneNames.Lobby_Main, ("events", studio => EnterLobby(studio)));

    /// <summary>Opens an event, whose screen then waits for its answers.</summary>
    public static void Open(Studio studio, EventTypeId type)
    {
        // Whoever has been there before isn't told again how it works.
        foreach (var name in new[] { "Combomania", "Elevator", "HorseRace", "PiggyBank" })
            studio.Run(() => studio.Get<Engine.Prefs>().Set($"Event_{name}_DidShowInfo", 1));
        EnterHub(studio);
        studio.Press(SceneNames.EventsHub, $"{type}");
        studio.Passes(0.1);
    }

    private static void EnterHub(Studio studio, params IReadOnlyList<EventEntry> changed)
    {
        EnterLobby(studio, changed);
        studio.Hears(new TournamentOutlook(3, "", 0));
        studio.Run(() => studio.Get<IPlayerGlobalData>().TimeToNextTournament = 4800);
        studio.Fire(SceneNames.Lobby_Bars, new Components.Lobby.EventHubSignal());
        studio.Passes(1.5);
    }

    private static void EnterLobby(Studio studio, params IReadOnlyList<EventEntry> changed)
    {
        LobbyStates.Enter(studio);
        ServerNews.Tell(studio);
        ServerNews.TellStore(studio);
        EventEntry[] all =
        [
            new(3, EventTypeId.ComboMania, EventStatus.Current, "skin1", 58 * Hour),
            new(2, EventTypeId.DiceDerby, EventStatus.Current, "derby", 30 * Hour),
            new(1, EventTypeId.TheGrandHotel, EventStatus.Current, "grandhotel", 20 * Hour + 900),
            new(5, EventTypeId.PiggyBank, EventStatus.Current, "piggy", 132 * Hour),
            new(4, EventTypeId.EndlessRewards, EventStatus.Current, "skin1", 50 * Hour),
        ];
        studio.Hears(new EventsNews([.. all.Select(entry => changed.FirstOrDefault(other => other.Type == entry.Type) ?? entry)]));
        studio.Passes(1.5);
    }
}
