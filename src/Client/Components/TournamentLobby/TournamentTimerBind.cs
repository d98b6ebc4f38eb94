namespace Components.TournamentLobby;

/// <summary>Lets the time until the next tournament be counted down.</summary>
public sealed class TournamentTimerBind(IPlayerGlobalData player, IReactivePlayerGlobalData reactivePlayer) : ICountdownClient
{
    public int TimeLeft { get => player.TimeToNextTournament; set => player.TimeToNextTournament = value; }
    public Live<bool> IsRunning => reactivePlayer.IsTournamentTimerRunning;
}
