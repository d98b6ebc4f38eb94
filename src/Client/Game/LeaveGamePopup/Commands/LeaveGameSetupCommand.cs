using Game.LeaveGamePopup.View;
using GameLogic;

namespace Game.LeaveGamePopup.Commands;

/// <summary>Tells the player what he would give up, and shows the popup.</summary>
public sealed class LeaveGameSetupCommand(LeaveGamePopupView view, IGameRoomData room, IDuelChestsInfoModel duelChestsInfoModel) : IActionCommandAsync
{
    public Task Execute(CancellationToken token)
    {
        var (chests, index, left) = (duelChestsInfoModel.Chests, duelChestsInfoModel.CurrentChestIndex, duelChestsInfoModel.PointsTillNextChest);
        if (chests.Count < 2)
        {
            view.SetupInfo(room.Bet, null, null, 0);
        }
        else
        {
            // At the last chest it depends on whether its points are reached.
            var hasNext = index < chests.Count - 1 || left > 0;
            var current = index <= 0 ? null : chests[hasNext ? index - 1 : index];
            view.SetupInfo(room.Bet, current, hasNext ? chests[index] : null, left);
        }
        return view.ShowPopup(token);
    }
}
