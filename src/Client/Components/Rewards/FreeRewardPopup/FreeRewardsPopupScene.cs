namespace Components.FreeRewardPopup;

/// <summary>The free rewards as a way with steps: one advert, one gift.</summary>
[Scene(SceneNames.Popup_Rewards)]
public sealed class FreeRewardsPopupScene() : PopupScene(912, 1190, up: -50)
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        popup.Child("Glow").Fasten(Anchors.Top, 0, 20, 420, 420).Panel(Plates.Glow);
        popup.Child("Gift").Fasten(Anchors.Top, 0, 34, 250, 250).Picture(Art.Icons.Gift);
        popup.Child("Ribbon").Fasten(Anchors.Top, 0, -176, 680, 112).Ribbon(Ramp.Coral, Captions.Gifts.Title, 62);
        var timer = popup.Child("Timer").Fasten(Anchors.Top, 0, -288, 760, 64);
        timer.Child("Text").Place(0, 0, 400, 64).Term(Captions.Gifts.Next, Letters.Body).Align = Align.Right;
        var view = popup.Add(new FreeRewardPopupView
        {
            CallToActionText = popup.Child("Hint").Fasten(Anchors.Top, 0, -288, 800, 64).Term(Captions.Gifts.Hint, Letters.Body.Sized(38)),
            BottomTimer = timer,
            TimerText = timer.Child("Time").Place(422, 4, 250, 56).TimerPill(34),
            Content = popup.Child("Steps").Fill(30, 336, 30, 30),
            CloseButton = popup.CloseButton().Sounding(),
        });
        return new FreeRewardsPopupInstaller(view);
    }
}

public sealed class FreeRewardsPopupInstaller(FreeRewardPopupView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<FreeRewardsPopupPresenter>().AsInterfaces();
        bind.Single<CollectFreeRewardCommand>();
        bind.Popup<FreeRewardsPopupSequence, FreeRewardsActionSource, FreeRewardsAction>(closed: FreeRewardsAction.Close);
    }
}

public enum FreeRewardsAction { Close }

public sealed class FreeRewardsActionSource : ScopedCompletionSource<FreeRewardsAction>;

public sealed class FreeRewardsPopupSequence : PopupSequence<FreeRewardsAction>;

public sealed class FreeRewardsPopupPresenter(FreeRewardPopupView view, FreeRewards freeRewards, CollectFreeRewardCommand collect, FreeRewardsActionSource actionSource)
    : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        disposables.Add(freeRewards.Rewards.Added.Subscribe(_ => Show()));
        disposables.Add(freeRewards.Rewards.Cleared.Subscribe(_ => Show()));
        disposables.Add(freeRewards.IsTimerRunning.Subscribe(view.SetTimerActivity));
        disposables.Add(freeRewards.TimerToResetReactive.Subscribe(view.ShowTimer));
        view.CloseButton.Clicked += () => actionSource.TrySetResult(FreeRewardsAction.Close);
        view.Collected += collect.Run;
        Show();
    }

    private void Show() => view.Show(freeRewards.Rewards);
}

/// <summary>Shows the advert for the next step. The server gives the reward, and the news of the player move the steps on.</summary>
public sealed class CollectFreeRewardCommand(FreeRewards freeRewards, Signals signals) : RunnableCommand
{
    private readonly ShowRewardedAdSignal _showAdvert = new() { adPlacementCode = AdPlacementCodes.FREE_REWARDS };

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        freeRewards.RewardIndex = freeRewards.CurrentLevel.Value;
        signals.Fire(_showAdvert);
        return ExecutionResult.Success;
    }
}
