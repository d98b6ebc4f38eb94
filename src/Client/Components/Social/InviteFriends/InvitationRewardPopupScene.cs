using Protocol.Lobby;

namespace Components.InviteFriends;

/// <summary>Somebody has come by the player's invitation. However he closes the popup, the gift is his.</summary>
[Scene(SceneNames.Popup_ClaimableReward)]
public sealed class InvitationRewardPopupScene() : PopupScene(880, 850, closesBeside: false)
{
    protected override Installer Build(Node popup, Canvas canvas) =>
        new InvitationRewardPopupInstaller(InvitationRewardView.Build(popup, Ramp.Coral, Captions.Invite.RewardTitle, Captions.Invite.RewardText, Captions.Collect, 62));
}

public sealed class InvitationRewardActionSource : ScopedCompletionSource<InvitationRewardActionSource.Action>
{
    public enum Action { Claim = 0 }
}

public sealed class InvitationRewardPopupSequence(InvitationReward reward, ServerTalk server, ISoundPlayer sounds) : PopupSequence<InvitationRewardActionSource.Action>
{
    protected override Task Open(CancellationToken token)
    {
        sounds.Play(Sounds.RewardShowed);
        return Task.CompletedTask;
    }

    protected override Task<bool> Handle(InvitationRewardActionSource.Action answer, CancellationToken token)
    {
        server.Tell(new ClaimMail(MailType.Invitation, (int)reward.RewardType));
        reward.Value = 0;
        return Task.FromResult(false);
    }
}

public sealed class InvitationRewardPopupPresenter(InvitationRewardView view, InvitationReward reward, InvitationRewardActionSource actionSource) : IInitialize
{
    public void Initialize()
    {
        view.Show(reward);
        view.Claim.Clicked += () => actionSource.TrySetResult(InvitationRewardActionSource.Action.Claim);
    }
}

public sealed class InvitationRewardPopupInstaller(InvitationRewardView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<InvitationRewardPopupPresenter>().AsInterfaces();
        bind.Popup<InvitationRewardPopupSequence, InvitationRewardActionSource, InvitationRewardActionSource.Action>(closed: InvitationRewardActionSource.Action.Claim);
    }
}

/// <summary>Shows it as soon as the lobby has time.</summary>
public sealed class ShowInvitationRewardCommand(InvitationReward reward, SceneTransitionController scenes, ISceneAwaiter awaiter, IContextManager contexts, Clock clock)
    : LobbyPopupAction(SceneNames.Popup_ClaimableReward, scenes, awaiter, contexts, clock)
{
    public override LobbyTurn Turn => LobbyTurn.InvitationReward;

    public override bool IsReady() => reward.Value > 0;

    /// <summary>The popup still has to name it; claiming it takes the number away.</summary>
    protected override void Consume() { }
}
