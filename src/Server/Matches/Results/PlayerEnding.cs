using Server.Matches.Play;

namespace Server.Matches.Results;

/// <summary>How a match ended for one player with an account.</summary>
/// <param name="Account">As it was before the result.</param>
/// <param name="IsBarelyBegun">Somebody left so soon that it was no match.</param>
/// <param name="HasMetComputer">The other player was run by the server.</param>
internal sealed record PlayerEnding(
    int AccountId,
    int Actor,
    MatchAccount Account,
    MatchState Match,
    bool IsWon,
    bool HasLeft,
    bool HasOpponentLeft,
    bool HasMetComputer,
    int EventPoints,
    bool IsBarelyBegun = false)
{
    public Scorecard Card => Match.CardOf(Actor);
}
