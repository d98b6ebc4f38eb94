using Components.Lobby;
using Protocol.Lobby;

namespace Components.TutorialSuggestion;

/// <summary>Lets the table of the first lesson show who plays. The lobby, which otherwise does that, hasn't been open yet.</summary>
public sealed class FillPlayerInfoCommand(IPlayerGlobalData player) : MessageCommand<PlayerInfo>
{
    public override void Hear(PlayerInfo message) => new AccountInfo(player).Hear(message, isAnotherPlayer: true);
}
