namespace GameLogic.Commands;

/// <summary>How the button of a power die looks that can't be used now.</summary>
internal static class PowerDiceStateResolver
{
    public static PowerDiceButtonState ResolveIfFailure(IGameRoomData room, IGameModel model) =>
        room.PowerDiceEnabled && model.IsLocalPlayerActive() ? PowerDiceButtonState.Visible : PowerDiceButtonState.Hidden;

    /// <param name="used">How often the local player has used this die in the match.</param>
    public static PowerDiceButtonState ResolveIfFailure(IGameRoomData room, IGameModel model, Func<PowerDiceSpentInfo, int> used) =>
        model.IsLocalPlayerActive() && used(model.GetLocalPlayer().PowerDiceInfo) > 0
            ? PowerDiceButtonState.Used
            : ResolveIfFailure(room, model);
}
