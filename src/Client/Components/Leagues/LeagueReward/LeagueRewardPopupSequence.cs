using Protocol.Lobby;

namespace Components.LeagueReward;

public enum LeagueRewardAction { Close, Claim }

/// <summary>What the player does in the popup.</summary>
public sealed class LeagueRewardActionSource : ScopedCompletionSource<LeagueRewardAction>;

/// <summary>What isn't claimed waits, and is told of when the player next enters the lobby.</summary>
public sealed class LeagueRewardPopupSequence(ServerTalk server) : PopupSequence<LeagueRewardAction>
{
    protected override Task<bool> Handle(LeagueRewardAction answer, CancellationToken token)
    {
        if (answer == LeagueRewardAction.Claim)
            server.Tell(new ClaimMail(MailType.LeagueSeason));
        return Task.FromResult(false);
    }
}

public sealed class LeagueRewardPopupPresenter(
    LeagueRewardPopupView view, LeagueRewardPopupModel model, IReactivePlayerGlobalData player, ILeagueViewConfigsProvider leagues,
    LeagueRewardActionSource actionSource, ISoundPlayer sounds) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        disposables.Add(player.AvatarUrl.Subscribe(view.Avatar.SetAvatar));
        view.SetLeague(model.League.Id, leagues.GetConfig(model.League.Id));
        view.SetRank(model.Rank);
        view.SetActiveStarsCount(model.Stars);
        view.Rewards.Setup(model.Rewards.Count, (tile, index) => tile.SetItem(model.Rewards[index].Name, model.Rewards[index].Value));
        view.ClaimButton.Clicked += () => actionSource.TrySetResult(LeagueRewardAction.Claim);
        view.CloseButton.Clicked += () => actionSource.TrySetResult(LeagueRewardAction.Close);
        sounds.Play(Sounds.RewardShowed);
    }
}

public sealed class LeagueRewardPopupInstaller(LeagueRewardPopupView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<LeagueRewardPopupPresenter>().AsInterfaces();
        bind.Popup<LeagueRewardPopupSequence, LeagueRewardActionSource, LeagueRewardAction>(closed: LeagueRewardAction.Close);
    }
}
