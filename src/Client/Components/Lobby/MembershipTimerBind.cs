namespace Components.Lobby;

/// <summary>Lets the time of the player's membership be counted down.</summary>
public sealed class MembershipTimerBind(IPlayerGlobalData player, IReactivePlayerGlobalData reactivePlayer) : ICountdownClient
{
    public int TimeLeft { get => player.MembershipTimeLeft; set => player.MembershipTimeLeft = value; }
    public Live<bool> IsRunning => reactivePlayer.IsMembershipTimerRunning;
}
