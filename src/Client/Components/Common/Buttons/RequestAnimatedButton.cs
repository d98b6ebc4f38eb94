namespace Components.Common;

/// <summary>Lets the button on the same node show that its request is on the way, or that there is nothing to ask for.</summary>
public sealed class RequestAnimatedButton : Component
{
    public enum ButtonStates { Idle = 0, Requesting = 1, Inactive = 2 }

    public ButtonStates State
    {
        get;
        set
        {
            field = value;
            Button.Busy = value == ButtonStates.Requesting;
            Button.Interactable = value == ButtonStates.Idle;
        }
    }

    public PushButton Button => Node.Need<PushButton>();

    public void ResetState() => State = ButtonStates.Idle;
}
