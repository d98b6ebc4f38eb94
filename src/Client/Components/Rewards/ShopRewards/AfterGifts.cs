namespace Components.ShopRewards;

public static class AfterGifts
{
    /// <summary>
    /// For a screen that opens over another once the server has answered: the player may have been given something meanwhile, which would
    /// lie below it.
    /// </summary>
    public static async Task UntilGiftsAreSeen(this SceneTransitionController scenes, Clock clock, CancellationToken token)
    {
        if (IsGiftThere())
            await clock.Until(() => !IsGiftThere(), token);

        bool IsGiftThere() => scenes.IsInSight(SceneNames.Popup_ShopRewards) || scenes.IsInSight(SceneNames.ChestOpening);
    }
}
