using Components.AdsManagement;

namespace GameLogic.Commands;

/// <summary>The server has ended the match.</summary>
public sealed class ShowAdsAndMoveToGameOverChain(PrepareToLeaveGameCommand prepare, ShowInterstitialCommand showAdvert, MoveToGameOverSceneCommand move)
    : CommandChain(prepare, new OnSuccessRunner(GameChains.InOrder(showAdvert, move)));

/// <summary>The player leaves the match.</summary>
public sealed class ShowAdsAndMoveToLobbyChain(
    PrepareToLeaveGameCommand prepare, SendDuelExitAnalyticsCommand report, ShowInterstitialCommand showAdvert, MoveToLobbyCommand move)
    : CommandChain(prepare, new OnSuccessRunner(GameChains.InOrder(report, showAdvert, move)));
