namespace GameUI;

/// <summary>Escape does what the leave button does, while nothing lies over that.</summary>
public sealed class BackKeyAtTable(GameScreen view, Input input)
{
    public void Press(HardwareBackPressSignal press)
    {
        var leave = view.NewGameButton;
        if (!leave.Button.IsOn || !input.CanReach(leave.Node))
            return;
        press.DidHandle = true;
        leave.Button.Press();
    }
}
