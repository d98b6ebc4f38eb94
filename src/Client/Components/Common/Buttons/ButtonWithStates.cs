namespace Components.Common;

public interface IButtonWithStates
{
    ButtonWithStates.State CurrentState { get; }
    void SetState(ButtonWithStates.State state);
    Observable<Unit> Clicked { get; }
}

/// <summary>A button that can be pressed or not, and looks like it.</summary>
public sealed class ButtonWithStates(PushButton button) : Component, IButtonWithStates
{
    public enum State { Inactive = 0, Active = 1 }

    public State CurrentState { get; private set; } = State.Active;
    public Observable<Unit> Clicked => button.Clicks;

    public void SetState(State state)
    {
        CurrentState = state;
        button.Interactable = state == State.Active;
    }
}
