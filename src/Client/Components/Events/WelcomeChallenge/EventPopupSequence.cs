using Components.Lobby;
using Protocol.Lobby;

namespace Components.Events.WelcomeChallenge;

public enum PopupActionType { Close = 0, CollectReward = 1, Play = 3, Use = 4 }

public sealed class PopupActionSource : ScopedCompletionSource<PopupActionType>;

/// <summary>The player looks how far he is, takes his prize, tries it, and sees what comes next.</summary>
public sealed class EventPopupSequence(
    EventProgressRewardsPopupView view,
    WelcomeChallengeModel model,
    EventDataService data,
    ServerTalk server,
    MoveToGameModeSelectionCommand moveToTables,
    WelcomeChallengeAnalytics analytics,
    IContextManager contexts,
    ISoundPlayer sounds,
    Clock clock) : PopupSequence<PopupActionType>, IWelcomeChallengeSequence
{
    private const double UseTime = 1;

    protected override Task Open(CancellationToken token)
    {
        analytics.OpenEventScreen();
        return Task.CompletedTask;
    }

    protected override async Task<bool> Handle(PopupActionType answer, CancellationToken token)
    {
        switch (answer)
        {
            case PopupActionType.CollectReward:
                await CollectReward(token);
                return model.Active;
            case PopupActionType.Use:
                view.SetUseActive(false);
                server.Tell(new PickCollectionItem(model.RewardId));
                await clock.Seconds(UseTime, token);
                if (!model.HasNextStage)
                    return false;
                data.ApplyRequestedState();
                return true;
            case PopupActionType.Play:
                contexts.DeactivateContext(ExecutionContext.Event_Popup_Welcome_Challenge);
                contexts.ActivateContext(ExecutionContext.Lobby);
                moveToTables.Run();
                return false;
            default:
                return false;
        }
    }

    private async Task CollectReward(CancellationToken token)
    {
        view.IsRequesting = true;
        try
        {
            if (!await data.Claim(token))
            {
                // The prize may be his all the same, and only the answer was lost.
                await data.Request(applyOnSuccess: true, token);
                return;
            }
            analytics.CompletedStep();
            // Where the connection broke just now, it is back by the second time.
            var next = await data.Request(applyOnSuccess: false, token) ?? await data.Request(applyOnSuccess: false, token);
            model.HasNextStage = next is { HasNextStage: true };
            view.SetCollectActive(false);
            view.SetDescription(Captions.Challenge.Collected);
            sounds.Play(Sounds.Collect);
            await view.ShowCollectRewardsAnimation(token);
            view.SetUseActive(true);
        }
        finally
        {
            view.IsRequesting = false;
        }
    }
}

public sealed class WelcomeChallengeEventPresenter(WelcomeChallengeModel model, EventDataService data, EventProgressRewardsPopupView view, PopupActionSource actions)
    : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        view.CloseButton.Clicked += () => actions.TrySetResult(PopupActionType.Close);
        view.CollectButton.Clicked += () => actions.TrySetResult(PopupActionType.CollectReward);
        view.PlayButton.Clicked += () => actions.TrySetResult(PopupActionType.Play);
        view.UseButton.Clicked += () => actions.TrySetResult(PopupActionType.Use);
        disposables.Add(model.Updated.Subscribe(_ => Refresh()));
        Refresh();
    }

    private void Refresh()
    {
        if (model.Reward is not { } reward)
            return;
        var isComplete = model.IsRewardAvailable;
        view.SetProgress(model.CurrentMatches, model.RequiredMatches);
        view.SetReward(reward, data.Get3DAsset(), data.Get2DAsset());
        view.SetUseActive(false);
        view.SetCollectActive(isComplete);
        view.SetPlayActive(!isComplete);
        if (isComplete)
            view.SetDescription(Captions.Challenge.Complete);
        else
            view.SetDescription(Captions.Challenge.Progress, model.RequiredMatches - model.CurrentMatches);
        view.IsRequesting = false;
    }
}
