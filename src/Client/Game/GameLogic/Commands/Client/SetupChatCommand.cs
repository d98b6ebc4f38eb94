namespace GameLogic.Commands;

/// <summary>Alone at the table there is nobody to talk to.</summary>
public sealed class SetupChatCommand(IGameRoomData room, Signals signalBus) : GameCommand
{
    public override ExecutionResult Execute()
    {
        signalBus.Fire(room.IsSinglePlayer() ? ConfigureChatSignal.HideButton : ConfigureChatSignal.ShowButton);
        return ExecutionResult.Success;
    }
}
