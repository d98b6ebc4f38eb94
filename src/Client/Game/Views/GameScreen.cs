namespace GameUI;

/// <summary>All that the player presses at the table.</summary>
public sealed class GameScreen
{
    /// <summary>Leaves the match.</summary>
    public required PushButton NewGameButton { get; init; }
    public required PushButton RollButton { get; init; }
    public required CollectButtonView CollectButton { get; init; }
    public required DobrixStateInteractionButtonsView DobrixButtonsPopup { get; init; }
    public required SideBoosterButtonView AdditionalRoll { get; init; }
    public required SideBoosterButtonView DoublePoints { get; init; }
}
