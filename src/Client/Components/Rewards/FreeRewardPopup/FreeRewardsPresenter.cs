using Components.Lobby;

namespace Components.FreeRewardPopup;

public sealed class ShowFreeRewardsSignal;

/// <summary>The way to the free rewards, from the lobby.</summary>
public sealed class FreeRewardsButtonInstaller(LobbyFreeItemView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<FreeRewardsPresenter>().AsInterfaces().With(view);
        bind.Single<ShowFreeRewardsCommand>();
        bind.Signal<ShowFreeRewardsSignal>().RunsInLobby<ShowFreeRewardsCommand>();
    }
}

public sealed class FreeRewardsPresenter(LobbyFreeItemView view, FreeRewards freeRewards, Signals signals) : DisposablePresenter, IInitialize
{
    private readonly ShowFreeRewardsSignal _show = new();

    public void Initialize()
    {
        disposables.Add(freeRewards.State.Subscribe(_ => Show()));
        disposables.Add(freeRewards.IsTimerRunning.Subscribe(_ => Show()));
        disposables.Add(freeRewards.TimerToResetReactive.Subscribe(view.SetTimer));
        view.Button.Clicked += () => signals.Fire(_show);
    }

    private void Show()
    {
        if (freeRewards.State.Value == FreeRewardsState.Unavailable)
            view.Deactivate();
        else if (freeRewards.IsTimerRunning.Value)
            view.ActivateWithTimer(freeRewards.TimerToReset);
        else
            view.ActivateReady();
    }
}

/// <summary>Opens the free rewards over the lobby, which sleeps until they are closed.</summary>
public sealed class ShowFreeRewardsCommand(SceneTransitionController scenes, IContextManager contexts, ISceneAwaiter awaiter) : RunnableAsyncCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Lobby;

    public override async Task<ExecutionResult> Execute()
    {
        await scenes.ShowOverLobby(SceneNames.Popup_Rewards, contexts, awaiter, CancellationToken.None);
        return ExecutionResult.Success;
    }
}
