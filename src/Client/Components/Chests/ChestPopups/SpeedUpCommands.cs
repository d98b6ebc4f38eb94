using Components.AdsManagement;
using Components.Chest;

namespace Components.ChestPopups;

/// <summary>
/// Shows an advert for the chest, and waits until the server has made its time shorter. Then it says so and closes the popup. An
/// advert that doesn't count is told of, and the popup stays.
/// </summary>
public sealed class SpeedUpChestCommandAsync(
    LobbyChestsModel chests, ShowRewardedAdAsyncCommand showAdvert, ClosePopupAndActivatePreviousContextCommand close, ChestPopupRewarded view, Signals signals, Clock clock)
    : IActionCommandAsync
{
    private const double Patience = 15;
    private const double ReadingTime = 1.2;

    public async Task Execute(CancellationToken token)
    {
        if (chests.CurrentSlot is not { } slot)
            return;
        var cost = slot.CostForUnlock.Value;
        view.SetInteractionsBlocked(true);
        try
        {
            if (await showAdvert.Execute(string.Format(AdPlacementCodes.CHEST_SPEED_UP, slot.Id), token) != ShowRewardedAdAsyncCommand.AdStatus.Ended)
                return;
            view.SpeedUpButton.Busy = true;
            if (!await clock.Comes(() => slot.CostForUnlock.Value < cost, Patience, token))
            {
                signals.Fire(SystemMessageConfigurationSignal.Warning);
                return;
            }
            await view.ShowAdvertisementComplete().Done(token);
            await clock.Seconds(ReadingTime, token);
            close.Run();
        }
        finally
        {
            view.SpeedUpButton.Busy = false;
            view.SetInteractionsBlocked(false);
        }
    }
}
