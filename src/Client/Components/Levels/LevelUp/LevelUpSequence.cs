using Protocol.Lobby;

namespace Components.LevelUp;

public enum PopupActionType { CollectRewards = 0 }

/// <summary>What the player does in the popup.</summary>
public sealed class PopupActionSource : ScopedCompletionSource<PopupActionType>;

/// <summary>
/// The feast, and then the claim. Once it has been seen it counts as shown; what was not claimed then, the server tells
/// again when the player next enters the lobby.
/// </summary>
public sealed class LevelUpSequence(LevelUpPopupView view, ClaimLevelUpRewardsCommand claim, LevelOpenings openings, IResponseCache responses, ISoundPlayer sounds)
    : PopupSequence<PopupActionType>
{
    private LevelReached _news = null!;

    protected override async Task Open(CancellationToken token)
    {
        var response = responses.GetEventResponse(MessageKey.Of<LevelReached>())!;
        _news = response.Read<LevelReached>()!;
        view.Setup(_news.Level, [.. _news.Rewards.Select(Reward.Of)], openings.Of(_news.Level));
        await view.PlayShowAnimation().Call(LevelUpAnimation.Appears, () => sounds.Play(Sounds.FrameChange)).Done(token);
        response.DidProcess = true;
    }

    protected override async Task<bool> Handle(PopupActionType answer, CancellationToken token)
    {
        view.CollectButtonState = RequestAnimatedButton.ButtonStates.Requesting;
        // Whoever hears nothing may have been paid all the same. If not, the server tells of it again.
        if (await claim.Execute(_news.Level, token))
            // After a lost connection it has done so already.
            responses.GetEventResponse(MessageKey.Of<LevelReached>())!.DidProcess = true;
        view.CollectButtonState = RequestAnimatedButton.ButtonStates.Idle;
        return false;
    }
}

/// <summary>Takes what the levels have brought.</summary>
public sealed class ClaimLevelUpRewardsCommand(ServerTalk server)
{
    private const double Patience = 5;

    /// <summary>With these the shop has something new.</summary>
    private static readonly int[] _opensOffers = [3, 4];

    /// <returns>Whether the server has granted it.</returns>
    public async Task<bool> Execute(int level, CancellationToken token)
    {
        if (await server.Ask<ClaimLevelRewards, LevelRewardsClaimed>(new ClaimLevelRewards(), token, Patience) is not { IsGranted: true })
            return false;
        if (_opensOffers.Contains(level))
            server.Tell(new AskForStore());
        return true;
    }
}
