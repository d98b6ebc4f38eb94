using Protocol.Lobby;

namespace Components.Events.HorseRace;

public enum HorseRaceAction { Info = 0, Play = 1, ClaimRewards = 2, Back = 3, ConfirmEventEnded = 4, NextRace = 5 }

public sealed class HorseRaceActionSource : ScopedCompletionSource<HorseRaceAction>;

/// <summary>A visit to the race: the horses run from where the player saw them last, and then he plays, claims or leaves.</summary>
public sealed class HorseRaceMainSequenceChain(
    HorseRaceEventView view,
    HorseRaceEndedPopupView ended,
    HorseRaceModel model,
    HorseRaceCache cache,
    OwnHorse horse,
    ServerTalk server,
    EventInfo<IEventHorseRaceHowItWorksSequence> info,
    ISoundPlayer sounds,
    Signals signals) : EventScreenSequence<HorseRaceAction>, IEventHorseRaceSequence
{
    private const double InfoPatience = 5;
    private const double AnswerPatience = 4;

    protected override async Task<bool> Prepare(CancellationToken token)
    {
        var race = Event.UniqueId.Value;
        cache.Retrieve(race);
        if (await server.Ask<AskForHorseRace, HorseRaceState>(new AskForHorseRace(), token, InfoPatience) is not { Racers.Count: HorseRaceModel.Racers } state)
            return false;
        // Each racer keeps his horse; at first they have all five among them.
        model.Set(state, lane => lane == 0 ? horse.Id : Seen(lane)?.HorseId ?? (horse.Id + lane) % HorseRaceModel.Racers);
        foreach (var racer in model.PlayerInfos)
            view.SetupPlayer(Seen(racer.PlayerIndex) is { } seen
                ? racer with { Place = seen.Place, Progress = seen.Progress }
                : racer with { Progress = racer.Progress with { Current = 0 } }, racer.Place);
        foreach (var (place, prize) in view.Prizes.Index())
            prize.SetReward(place < model.RewardsInfo.Count ? model.RewardsInfo[place].Rewards : [], taken: place < model.Finished && place != OwnPlace);
        view.SetPlayersProgress(model.Player.Progress);
        view.SetButtonsState(model.CanClaim ? BottomButtonState.Claim : Event.TimeRemaining < 1 ? BottomButtonState.Inactive : BottomButtonState.Play);
        cache.Update(race, model.PlayerInfos);
        return true;
    }

    protected override async Task Opened(CancellationToken token)
    {
        await info.ShowOnce(token);
        var race = view.Race(model.PlayerInfos, token);
        if (model.Finished < view.FinishingLine.Places || model.Player.Progress.IsComplete)
        {
            race.Detach();
            return;
        }
        await race;
        await ended.ShowPopup().Done(token);
    }

    protected override async Task<EventStep> Handle(HorseRaceAction action, CancellationToken token)
    {
        switch (action)
        {
            case HorseRaceAction.Info:
                await info.Show(token);
                return EventStep.Stay;
            case HorseRaceAction.Play:
                return EventStep.Play;
            case HorseRaceAction.ClaimRewards:
                await Claim(token);
                return EventStep.Stay;
            case HorseRaceAction.NextRace:
                if (!await Prepare(token))
                    return EventStep.Leave;
                await Opened(token);
                return EventStep.Stay;
            case HorseRaceAction.ConfirmEventEnded:
                await server.Ask<HorseRaceEndSeen, HorseRaceEndNoted>(new HorseRaceEndSeen(), token, AnswerPatience);
                return EventStep.Leave;
            default:
                return EventStep.Leave;
        }
    }

    private int OwnPlace => model.CanClaim ? model.Player.Place : -1;

    private PlayerCache? Seen(int lane) => cache.PlayersCache?.FirstOrDefault(one => one.PlayerIndex == lane);

    private async Task Claim(CancellationToken token)
    {
        if (!model.CanClaim)
            return;
        view.ClaimButton.Busy = true;
        bool isPaid;
        try
        {
            isPaid = await server.Ask<ClaimHorseRaceReward, HorseRaceRewardClaimed>(new ClaimHorseRaceReward(), token, AnswerPatience) is { IsGranted: true }
                || await IsNextRaceOn(token);
        }
        finally
        {
            view.ClaimButton.Busy = false;
        }
        if (!isPaid)
        {
            signals.Fire(SystemMessageConfigurationSignal.Warning);
            return;
        }
        model.RewardHasCollected = true;
        await view.ShowClaimed(model.Player, sounds, token);
    }

    /// <summary>Then an earlier claim was paid, and only its answer lost.</summary>
    private async Task<bool> IsNextRaceOn(CancellationToken token) =>
        await server.Ask<AskForHorseRace, HorseRaceState>(new AskForHorseRace(), token, AnswerPatience) is { Racers: [var own, ..], Required: var required } && own.Done < required;
}

public sealed class EventHorseRacePresenter(
    HorseRaceEventView view, HorseRaceEndedPopupView ended, HorseRaceModel model, ActiveEvents events, HorseRaceActionSource actions) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        view.Head.Back.Clicked += () => actions.TrySetResult(HorseRaceAction.Back);
        view.Head.Info.Clicked += () => actions.TrySetResult(HorseRaceAction.Info);
        view.PlayButton.Clicked += () => actions.TrySetResult(HorseRaceAction.Play);
        view.ClaimButton.Clicked += () => actions.TrySetResult(HorseRaceAction.ClaimRewards);
        view.NextRaceButton.Clicked += () => actions.TrySetResult(HorseRaceAction.NextRace);
        ended.ConfirmButton.Clicked += () => actions.TrySetResult(HorseRaceAction.ConfirmEventEnded);
        disposables.Add(view.Head.Timer.Follow(events, EventTypeId.DiceDerby));
        if (events.Find(EventTypeId.DiceDerby) is not { } derby)
            return;
        // What he has won in it doesn't count in the next one, of which the time left already tells.
        disposables.Add(derby.UniqueId.Changes.Skip(1).Subscribe(_ =>
        {
            if (model.IsUndecided)
                ended.ShowPopup(isTimeUp: true);
        }));
    }
}
