using Protocol.Lobby;

namespace Components.Events.Combomania;

/// <summary>
/// What the player saw at his last visit: the screen begins with it, and then shows what has changed. It is kept as a text,
/// "57:3:10:1:0:11:00": run, points, points required, level, whether he has been at the leaderboard, and for each level
/// whether it was reached and claimed.
/// </summary>
public sealed record CombomaniaCache(int UniqueId, Progress Progress, int Level, bool SecondStageVisited, IReadOnlyList<(bool IsReached, bool IsClaimed)> Rewards)
{
    public static readonly CombomaniaCache Nothing = new(-1, Progress.EmptyProgress, -1, false, []);

    public static CombomaniaCache Of(int uniqueId, CombomaniaState state, bool secondStageVisited) => new(
        uniqueId, new Progress(state.Points, state.Required), state.Level, secondStageVisited,
        [.. state.Levels.Select((level, index) => (state.IsReached(index), level.IsClaimed))]);

    /// <returns>Nothing for a text that can't be read.</returns>
    public static CombomaniaCache Read(string text)
    {
        var fields = text.Split(':');
        var numbers = fields.Take(4).Select(field => int.TryParse(field, out var number) ? number : (int?)null).OfType<int>().ToArray();
        return numbers is [var id, var current, var required, var level] && fields.Length > 4 && fields.Skip(5).All(field => field.Length == 2)
            ? new CombomaniaCache(id, new Progress(current, required), level, fields[4] == "1", [.. fields.Skip(5).Select(field => (field[0] == '1', field[1] == '1'))])
            : Nothing;
    }

    public override string ToString() => string.Join(':',
    [
        $"{UniqueId}:{Progress.Current}:{Progress.Required}:{Level}:{Digit(SecondStageVisited)}",
        .. Rewards.Select(reward => $"{Digit(reward.IsReached)}{Digit(reward.IsClaimed)}"),
    ]);

    /// <summary>Whether the state can have come of it. Otherwise the event has begun anew, or asks for something else now.</summary>
    public bool LeadsTo(int uniqueId, CombomaniaState state) =>
        UniqueId == uniqueId && (Level < state.Level || Level == state.Level && Progress.Current <= state.Points && Progress.Required == state.Required);

    public CombomaniaRewardState StateOf(int level) => level >= Rewards.Count ? CombomaniaRewardState.NotReached : Of(Rewards[level].IsReached, Rewards[level].IsClaimed);

    public static CombomaniaRewardState Of(bool isReached, bool isClaimed) =>
        isClaimed ? CombomaniaRewardState.Claimed : isReached ? CombomaniaRewardState.Available : CombomaniaRewardState.NotReached;

    private static char Digit(bool isTrue) => isTrue ? '1' : '0';
}

public enum CombomaniaRewardState { NotReached = 0, Available = 1, Claimed = 2 }
