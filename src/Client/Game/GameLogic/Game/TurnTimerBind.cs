namespace GameLogic;

/// <summary>The time of the turn, for the countdown.</summary>
public sealed class TurnTimerBind(GameModel model) : ICountdownClient
{
    public int TimeLeft { get => model.TurnTimer; set => model.TurnTimer = value; }
    public Live<bool> IsRunning => model.IsTimerRunningReactive;
}
