using GameLogic;
using Protocol;

namespace Play.Matches;

/// <summary>Compares what a client believes with what the server knows.</summary>
internal static class ModelCheck
{
    public static void AssertAgrees(this MatchClient client, Table snapshot)
    {
        var believed = Describe(client.Model, snapshot.Get<int[][]>(3).Length);
        var known = Describe(snapshot);
        Assert.True(believed == known, $"{client}\nThe client believes {believed}\nThe server knows   {known}");
        // Both count whole seconds, from moments that differ a little.
        Assert.InRange(client.Model.TurnTimer - snapshot.Get<int>(2), -2, 2);
    }

    private static string Describe(GameModel model, int players)
    {
        var boards = Enumerable.Range(1, players).Select(actor => model.GetPlayer(actor).Scoreboard);
        var rounds = boards.Select(board => board.Rounds.Take(board.CurrentRoundIndex + 1).Select(round => $"{round.Score} {(short)Modifiers(round)}"));
        var aside = model.CurrentRoll.Index().Where(die => die.Item.IsUsed).Select(die => die.Index);
        var state = model.State switch
        {
            GameModelState.Client_FreeRoll => GameModelState.Pick,
            GameModelState.Client_DobrixRoll => GameModelState.Dobrix,
            var shared => shared,
        };
        return Line(model.ActivePlayerNumber, rounds, string.Concat(model.CurrentRoll), aside, model.Desk.Rows.Take(model.Desk.CurrentLevel).Select(row => $"{row}"), state);
    }

    /// <summary>All that players see of a match, without the clock.</summary>
    public static string Describe(Table snapshot)
    {
        var rounds = snapshot.Get<int[][]>(3).Zip(snapshot.Get<short[][]>(4), (scores, flags) => scores.Zip(flags, (score, flag) => $"{score} {flag}"));
        return Line(
            snapshot.Get<int>(0),
            rounds,
            string.Concat(snapshot.Get<byte[]>(5)),
            snapshot.Get<byte[]>(6).Select(index => (int)index),
            snapshot.Get<byte[][]>(7).Select(row => string.Concat(row)),
            (GameModelState)snapshot.Get<byte>(9));
    }

    private static string Line(int active, IEnumerable<IEnumerable<string>> rounds, string roll, IEnumerable<int> aside, IEnumerable<string> rows, GameModelState state) =>
        $"{active} {string.Join(" / ", rounds.Select(player => string.Join(", ", player)))} roll {roll} aside {string.Concat(aside)} rows {string.Join(' ', rows)} {state}";

    private static RoundModifiers Modifiers(IRound round) =>
        (round.DoublePoints ? RoundModifiers.Double : 0)
        | (round.UnDobrix ? RoundModifiers.Undobrix : 0)
        | (round.AdditionalRoll ? RoundModifiers.AdditionalRoll : 0)
        | (round.Dobrix ? RoundModifiers.Dobrix : 0);
}
