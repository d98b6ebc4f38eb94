using Components.Chest;

namespace Play.Chests;

internal static class OpenChest
{
    private const string Ground = $"{SceneNames.ChestOpening}/Ground";

    /// <summary>Looks at every card of the chest on the screen, and goes on.</summary>
    public static void LooksThroughChest(this TestPlayer player)
    {
        var opening = player.Get<ChestOpeningModel>();
        for (var i = 0; i < 60 && opening.ChestOpeningState.Value != ChestOpeningState.End; i++)
        {
            player.Taps(Ground);
            player.Passes(0.3);
        }

        player.Sees("Click to continue");
        player.Taps(Ground);
    }
}
