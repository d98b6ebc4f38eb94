namespace GameLogic.Commands;

/// <summary>The opponent has moved a die. The local player's own moves are seen already.</summary>
public sealed class HandleValidatePickCommand(IResponseCache responses, Signals signalBus)
    : HandleGameEventCommand(responses, NetworkCodes.Game.ValidatePickResponse, "pick validation")
{
    protected override void Handle(Table content)
    {
        if (content.Get<int>(1) != gameModel.LocalPlayerActorNumber)
            signalBus.Fire(new RenderDiePickSignal(content.Get<byte>(2), content.Get<byte>(3), content.Get<byte>(4) == 1));
    }

    /// <summary>Nobody waits for the answer to a moved die.</summary>
    protected override void HandleRefusal()
    {
    }
}
