using Components.Events.HorseRace;
using Core;
using Protocol;
using Protocol.Lobby;
using Server.Settings;

namespace Pictures;

/// <summary>The race at its start, in the middle, won and lost.</summary>
internal static class HorseRaceStates
{
    public static readonly SceneStates Course = new(SceneNames.Event_HorseRace,
        ("start", studio => Open(studio, [0, 0, 0, 0, 0])),
        ("middle", studio => Open(studio, [2, 3, 1, 2, 0])),
        ("running", studio => Open(studio, [3, 4, 1, 2, 1], 1.0, 1)),
        ("won", studio => Open(studio, [4, 4, 1, 2, 3], 1, 0)),
        ("claimed", studio =>
        {
            Open(studio, [4, 4, 1, 2, 3], 1, 0);
            studio.Press(SceneNames.Event_HorseRace, "Claim");
            studio.Answers(new HorseRaceRewardClaimed(true));
            studio.Passes(2);
        }),
        ("lost", studio => Open(studio, [3, 4, 4, 2, 4], 1, 2, 4)));

    public static readonly SceneStates Info = new(SceneNames.Event_HorseRace_Info, ("steps", studio =>
    {
        Open(studio, [0, 0, 0, 0, 0]);
        studio.Press(SceneNames.Event_HorseRace, "Info");
        studio.Passes(1);
    }));

    /// <param name="arrived">Lanes, in the order in which they came.</param>
    private static void Open(Studio studio, int[] done, params int[] arrived) => Open(studio, done, 5, arrived);

    private static void Open(Studio studio, int[] done, double passes, params int[] arrived)
    {
        var rules = ServerSettings.Read(SettingsFolder.Default);
        var order = arrived.Concat(Enumerable.Range(0, done.Length).Except(arrived).OrderByDescending(lane => done[lane])).ToList();
        EventStates.Open(studio, EventTypeId.DiceDerby);
        studio.Answers(new HorseRaceState(
            [.. done.Index().Select(lane => new HorseRacer($"{AssetFolder.Address}/{rules.Avatars.Avatars[lane.Index].Picture}", order.IndexOf(lane.Index), lane.Item, 3 + 9 * lane.Index))],
            [.. rules.Events.HorseRace.Places.Select(place => new HorseRacePlace(place))],
            rules.Events.HorseRace.Required,
            IsCollected: false));
        studio.Passes(passes);
    }
}
