namespace Components.Common;

/// <summary>Lets the button on the same node show that its request is on the way.</summary>
public sealed class RequestButton : Component
{
    public enum ButtonStates { Idle = 0, Requesting = 1 }

    public ButtonStates State
    {
        get => Button.Busy ? ButtonStates.Requesting : ButtonStates.Idle;
        set => Button.Busy = value == ButtonStates.Requesting;
    }

    private PushButton Button => Node.Need<PushButton>();

    public void ResetState() => State = ButtonStates.Idle;
}
