using Components.Chest;

namespace Components.ShopRewards;

/// <summary>Lets the player see everything he is given, one popup after the other, over whatever screen he is on.</summary>
public sealed class ShowShopRewardsCommand(
    UnifiedRewardsResponsesStackModel stack,
    ChestOpeningModel chests,
    BeforeGifts first,
    IResponseCache responses,
    IContextManager contexts,
    EnsureSceneIsLoadedAndReadyCommand ensureLoaded,
    IResourceProvider<IUnifiedRewardsPopupSequence> popup,
    SceneTransitionController scenes,
    Clock clock) : MessageCommand<Protocol.Lobby.ShopRewards>
{
    private bool _isPending;

    protected override bool OnlyOnce => true;

    public override void Hear(Protocol.Lobby.ShopRewards rewards)
    {
        if (!rewards.IsGranted)
            return;
        stack.AddToStack(rewards);
        // What was known of the collection is out of date.
        if (responses.GetOpCustomResponse(NetworkCodes.Master.CollectionInfo) is { } collection)
            collection.DidProcess = false;
        if (!_isPending && !stack.IsEmpty)
            ShowAll().Detach();
    }

    private async Task ShowAll()
    {
        _isPending = true;
        var below = ExecutionContext.None;
        try
        {
            // A chest deserves to be looked at in peace, and an offer that is bought closes by itself.
            await clock.Until(() => !stack.AutoShowSuppressed && !first.IsThere && !chests.IsDue && !scenes.IsInSight(SceneNames.ChestOpening)
                && !scenes.IsInSight(SceneNames.Popup_LobbyBanners));
            if (stack.IsEmpty)
                return;
            // A match that is still ending, or a table that was laid ahead, is no screen to come back to. Nor are the settings, which can be
            // closed while the popup goes.
            below = contexts.ActiveContexts.LastOrDefault(context => context is not (ExecutionContext.Game or ExecutionContext.Settings));
            contexts.DeactivateContext(below);
            while (!stack.IsEmpty)
            {
                await ensureLoaded.Execute(SceneNames.Popup_ShopRewards, CancellationToken.None);
                await popup.Get().Execute(CancellationToken.None);
            }
        }
        finally
        {
            contexts.ReturnTo(below, scenes);
            _isPending = false;
        }
    }
}
