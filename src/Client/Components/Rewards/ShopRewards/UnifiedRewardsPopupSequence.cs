namespace Components.ShopRewards;

public enum UnifiedRewardsAction { Close }

public sealed class UnifiedRewardsActionSource : ScopedCompletionSource<UnifiedRewardsAction>;

/// <summary>
/// Shows the newest of what the player was given. A feature that shows it at a moment of its own loads the scene and runs
/// this, while <see cref="UnifiedRewardsResponsesStackModel.AutoShowSuppressed"/> keeps it from coming by itself.
/// </summary>
public sealed class UnifiedRewardsPopupSequence(UnifiedRewardsResponsesStackModel stack) : PopupSequence<UnifiedRewardsAction>, IUnifiedRewardsPopupSequence
{
    protected override Task<bool> Handle(UnifiedRewardsAction answer, CancellationToken token)
    {
        stack.Close();
        return base.Handle(answer, token);
    }
}

/// <summary>The scene is loaded for each gift anew, and takes it from the stack.</summary>
public sealed class UnifiedRewardsPresenter(
    ShopRewardsPopupView view, UnifiedRewardsResponsesStackModel stack, UnifiedRewardsActionSource actionSource, ISoundPlayer sounds, Signals signals)
    : DisposablePresenter(signals), IInitialize
{
    public void Initialize()
    {
        view.ButtonBack.Clicked += Close;
        view.ButtonOk.Clicked += Close;
        if (!stack.IsEmpty)
            view.InitializeRewards(stack.PopTopResponse());
        SubscribeToSignal<ActivateSceneSignal>(signal =>
        {
            if (signal.SceneName != SceneNames.Popup_ShopRewards)
                return;
            sounds.Play(Sounds.RewardShowed);
            view.Reveal();
        });
    }

    public override void Dispose()
    {
        base.Dispose();
        stack.EndShowing();
    }

    private void Close() => actionSource.TrySetResult(UnifiedRewardsAction.Close);
}
