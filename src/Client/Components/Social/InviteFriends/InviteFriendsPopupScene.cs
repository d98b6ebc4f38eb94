using Protocol.Lobby;

namespace Components.InviteFriends;

/// <summary>A gift, what it is for, and one thing to do about it.</summary>
public sealed record InvitationRewardView(RewardPicture Main, Label RewardAmount, Label Text, PushButton Claim)
{
    public void Show(IReward reward)
    {
        Main.Show(reward);
        RewardAmount.Number(reward.Value);
    }

    /// <summary>Both popups look alike.</summary>
    public static InvitationRewardView Build(Node popup, Ramp ramp, string title, string text, string button, float size)
    {
        popup.Child("Rays").Fasten(Anchors.Top, 0, -300, 620, 620).Rays();
        popup.Child("Light").Fasten(Anchors.Top, 0, -300, 560, 560).Panel(Plates.Glow);
        popup.Child("Ribbon").Fasten(Anchors.Top, 0, -8, 676, 112).Ribbon(ramp, title, 54);
        var gift = popup.Child("Gift").Fasten(Anchors.Top, 0, -268, 300, 300).Add<RewardPicture>();
        var amount = popup.Child("Amount").Fasten(Anchors.Top, 0, -452, 560, 96).Label("", Ramp.Gold.Text(82));
        var words = popup.Child("Text").Fasten(Anchors.Top, 0, -578, 740, 130).Term(text, Letters.Body.Sized(40), Fit.Wrap);
        return new InvitationRewardView(gift, amount, words, popup.Child("Claim").Fasten(Anchors.Top, 0, -736, 720, 140).PrimaryButton(button, size).Sounding(Sounds.ButtonPlasticClick).ByEnter());
    }
}

/// <summary>What an invitation brings, and the link to send.</summary>
[Scene(SceneNames.Popup_InviteFriends)]
public sealed class InviteFriendsPopupScene() : PopupScene(880, 850)
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        var view = InvitationRewardView.Build(popup, Ramp.Purple, Captions.Invite.Title, Captions.Invite.Text, Captions.Invite.Share, 60);
        return new InviteFriendsPopupInstaller(view, popup.CloseButton().Sounding());
    }
}

public sealed class InviteFriendsActionSource : ScopedCompletionSource<InviteFriendsActionSource.Action>
{
    public enum Action { Share = 0, Close = 1 }
}

/// <summary>It stays after the link has been copied, and says so. A link that nobody elsewhere can follow isn't sent there unawares.</summary>
public sealed class InviteFriendsPopupSequence(InvitationRewardView view, InvitationLinks links, Signals signals, Clock clock) : PopupSequence<InviteFriendsActionSource.Action>
{
    private const double SaysCopied = 2;

    private IDisposable? _saying;

    protected override Task<bool> Handle(InviteFriendsActionSource.Action answer, CancellationToken token)
    {
        _saying?.Dispose();
        if (answer == InviteFriendsActionSource.Action.Close)
            return Task.FromResult(false);
        signals.Fire<ShareInvitationLinkSignal>();
        view.Claim.Label.Term(Captions.Invite.Copied);
        view.Text.Term(links.ReachOthers ? Captions.Invite.Text : Captions.Invite.OnlyHere);
        _saying = clock.After(SaysCopied, () => view.Claim.Label.Term(Captions.Invite.Share));
        return Task.FromResult(true);
    }
}

public sealed class InviteFriendsPopupPresenter(InvitationRewardView view, PushButton close, IResponseCache responses, InviteFriendsActionSource actionSource) : IInitialize
{
    public void Initialize()
    {
        if (responses.Last<LobbySettings>() is { } settings)
            view.Show(Reward.Of(settings.Invitation));
        view.Claim.Clicked += () => actionSource.TrySetResult(InviteFriendsActionSource.Action.Share);
        close.Clicked += () => actionSource.TrySetResult(InviteFriendsActionSource.Action.Close);
    }
}

public sealed class InviteFriendsPopupInstaller(InvitationRewardView view, PushButton close) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<InviteFriendsPopupPresenter>().AsInterfaces().With(close);
        bind.Popup<InviteFriendsPopupSequence, InviteFriendsActionSource, InviteFriendsActionSource.Action>(closed: InviteFriendsActionSource.Action.Close);
    }
}
