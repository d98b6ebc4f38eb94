using Type = Core.SystemMessageConfigurationSignal.Type;

namespace Components.SystemMessage;

/// <summary>
/// The back key presses the back button, or the green one where there is none. Two messages can't be left this way. A press
/// that reaches the message goes no further, even if the message ignores it.
/// </summary>
public sealed class PressButtonByBackKeyCommand(SystemMessageModel data, SystemMessageView view) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.SystemMessage;

    public override ExecutionResult Execute()
    {
        if (data.SystemMessageType.Value is not (Type.ForceUpdate or Type.NoInternetConnection))
            (data.IsBackButtonActive.Value ? view.BackButton : view.GreenButton).Button.Press();
        return ExecutionResult.Success;
    }
}
