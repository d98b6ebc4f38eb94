using Components.AdsManagement;

namespace GameLogic.Commands;

/// <summary>The server has ended the match. Whoever has just left the search for it may still hear that.</summary>
public sealed class ShowAdsAndMoveToGameOverChain(
    PrepareToLeaveGameCommand prepare, ShowInterstitialCommand showAdvert, MoveToGameOverSceneCommand move, IConnectionTasks connection)
    : CommandChain(prepare, new OnSuccessRunner(GameChains.InOrder(showAdvert, move)))
{
    public override void Run()
    {
        if (connection.IsRoomWanted)
            base.Run();
    }
}

/// <summary>The player leaves the match.</summary>
public sealed class ShowAdsAndMoveToLobbyChain(
    PrepareToLeaveGameCommand prepare, SendDuelExitAnalyticsCommand report, ShowInterstitialCommand showAdvert, MoveToLobbyCommand move)
    : CommandChain(prepare, new OnSuccessRunner(GameChains.InOrder(report, showAdvert, move)));
