using System.Globalization;
using Protocol.Lobby;

namespace Components.Events.HorseRace;

/// <summary>The race as the server tells it, with the horses that this device has given its racers.</summary>
public sealed class HorseRaceModel(LadderSystem ladder)
{
    /// <summary>Each has a horse of his own, with a number from 0.</summary>
    public const int Racers = 5;

    /// <summary>In the order of their lanes; the player himself is the first.</summary>
    public IReadOnlyList<HorseRacePlayerInfo> PlayerInfos { get; private set; } = [];

    /// <summary>What each place brings, the first first.</summary>
    public IReadOnlyList<HorseRacePlace> RewardsInfo { get; private set; } = [];

    public bool RewardHasCollected { get; set; }

    public HorseRacePlayerInfo Player => PlayerInfos[0];
    public int Finished => PlayerInfos.Count(racer => racer.Progress.IsComplete);

    /// <summary>There are still places to win, and the player has none yet.</summary>
    public bool IsUndecided => PlayerInfos.Count > 0 && !Player.Progress.IsComplete && Finished < RewardsInfo.Count;

    public bool CanClaim => Player.Progress.IsComplete && !RewardHasCollected;

    public static bool HasHorse(int number) => number is >= 0 and < Racers;

    /// <param name="horses">Numbers of the horses, by lane.</param>
    public void Set(HorseRaceState state, Func<int, int> horses)
    {
        (RewardsInfo, RewardHasCollected) = (state.Places, state.IsCollected);
        PlayerInfos =
        [
            .. state.Racers.Index().Select(racer =>
            {
                var (league, _, rank) = ladder.GetStanding(racer.Item.Stars);
                return new HorseRacePlayerInfo(
                    racer.Item.Avatar, league.Id, rank, racer.Index, horses(racer.Index), racer.Item.Place, new Progress(racer.Item.Done, Math.Max(1, state.Required)));
            }),
        ];
    }
}

/// <param name="LeagueRank">-1 among the legends.</param>
/// <param name="PlayerIndex">His lane.</param>
/// <param name="Place">From 0.</param>
public sealed record HorseRacePlayerInfo(string AvatarUrl, int LeagueId, int LeagueRank, int PlayerIndex, int HorseId, int Place, Progress Progress);

/// <summary>What the player saw on his last visit, so that the horses run on from there.</summary>
public sealed class HorseRaceCache(Prefs prefs)
{
    private const char DataSeparator = ':';
    private const char PlayerSeparator = '_';

    /// <summary>A racer as he was seen; null when this race wasn't seen yet.</summary>
    public IReadOnlyList<PlayerCache>? PlayersCache { get; private set; }

    /// <summary>Reads what is kept of a race. Whatever is kept of another one is dropped, and so is what can't be read.</summary>
    public void Retrieve(int race)
    {
        var text = prefs.Text(PersistentStorageKeys.Event_HorseRace_Cache);
        PlayersCache = Read(text, race);
        if (PlayersCache == null && text.Length > 0)
            prefs.Delete(PersistentStorageKeys.Event_HorseRace_Cache);
    }

    public void Update(int race, IReadOnlyList<HorseRacePlayerInfo> players) => prefs.Set(
        PersistentStorageKeys.Event_HorseRace_Cache,
        string.Join(DataSeparator, players
            .Select(one => string.Join(PlayerSeparator, one.PlayerIndex, one.Place, one.Progress.Current, one.Progress.Required, one.HorseId))
            .Prepend(race.ToString(CultureInfo.InvariantCulture))));

    private static List<PlayerCache>? Read(string text, int race)
    {
        if (text.Split(DataSeparator) is not [var id, .. var groups] || id != race.ToString(CultureInfo.InvariantCulture))
            return null;
        var players = new List<PlayerCache>();
        foreach (var group in groups)
        {
            var numbers = group.Split(PlayerSeparator).Select(part => int.TryParse(part, CultureInfo.InvariantCulture, out var number) ? number : (int?)null).ToList();
            if (numbers is not [{ } lane, { } place, { } current, { } required, { } horse, ..] || !HorseRaceModel.HasHorse(horse))
                return null;
            players.Add(new PlayerCache(lane, place, new Progress(current, required), horse));
        }
        return players;
    }
}

public sealed record PlayerCache(int PlayerIndex, int Place, Progress Progress, int HorseId);
