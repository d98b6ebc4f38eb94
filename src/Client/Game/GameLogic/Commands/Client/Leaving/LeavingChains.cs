namespace GameLogic.Commands;

/// <summary>The server has ended the match.</summary>
public sealed class ShowAdsAndMoveToGameOverChain(PrepareToLeaveGameCommand prepare, MoveToGameOverSceneCommand move)
    : CommandChain(prepare, new OnSuccessRunner(move));

/// <summary>The player leaves the match.</summary>
public sealed class ShowAdsAndMoveToLobbyChain(PrepareToLeaveGameCommand prepare, SendDuelExitAnalyticsCommand report, MoveToLobbyCommand move)
    : CommandChain(prepare, new OnSuccessRunner(GameChains.InOrder(report, move)));
