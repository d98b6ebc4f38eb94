namespace Protocol.Lobby;

/// <summary>A match ended without the player, who hasn't seen the result. It is told until he has read it, which he says with <see cref="ClaimMail"/>.</summary>
/// <param name="Chips">The prize, or the stake that is lost.</param>
[Event(NetworkCodes.Master.MatchOver)]
public sealed record MatchOver(MatchEnd End, int Chips = 0);

public enum MatchEnd
{
    /// <summary>The server stopped, so it has no result, and he has his stake back.</summary>
    CutShort = 0,
    Lost = 1,
    Won = 2,
}
