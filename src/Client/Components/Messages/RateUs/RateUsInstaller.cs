using Protocol.Lobby;

namespace Components.RateUs;

public enum RateUsAction { Close, Send }

/// <summary>What the player does in the popup.</summary>
public sealed class RateUsActionSource : ScopedCompletionSource<RateUsAction>;

/// <summary>The server hears what the player thinks, also that he closed the question.</summary>
public sealed class RateUsSequence(RateUsModel model, ServerTalk server, SendReviewCommand sendReview) : PopupSequence<RateUsAction>
{
    protected override Task<bool> Handle(RateUsAction answer, CancellationToken token)
    {
        if (answer == RateUsAction.Close)
            model.RateUsState.Value = RateUsState.None;
        var state = model.RateUsState.Value;
        server.Tell(new RatingGiven(state == RateUsState.None ? 0 : 2 * (int)state - 1));
        if (answer == RateUsAction.Send)
            sendReview.Run();
        return Task.FromResult(false);
    }
}

public sealed class RateUsPresenter(RateUsModel model, RateUsView view, RateUsActionSource actionSource, ClientOptions options)
    : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        disposables.Add(model.RateUsState.Subscribe(state => view.UpdateState(state, RatingWay.Of(state, options))));
        view.DisappointedEmojiView.Button.Clicked += () => model.RateUsState.Value = RateUsState.Disappointed;
        view.AverageEmojiView.Button.Clicked += () => model.RateUsState.Value = RateUsState.Average;
        view.ExcellentEmojiView.Button.Clicked += () => model.RateUsState.Value = RateUsState.Excellent;
        view.Button.Clicked += () => actionSource.TrySetResult(RateUsAction.Send);
        view.CloseButton.Clicked += () => actionSource.TrySetResult(RateUsAction.Close);
    }
}

public sealed class RateUsInstaller(RateUsView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<SendReviewCommand>();
        bind.Single<RateUsPresenter>().AsInterfaces();
        bind.Popup<RateUsSequence, RateUsActionSource, RateUsAction>(closed: RateUsAction.Close);
    }
}

/// <summary>Asks the player as soon as the lobby has time for it.</summary>
public sealed class ShowRateUsCommand(RateUsModel model, SceneTransitionController scenes, ISceneAwaiter awaiter, IContextManager contexts, Clock clock)
    : LobbyPopupAction(SceneNames.Popup_RateUs, scenes, awaiter, contexts, clock)
{
    public override LobbyTurn Turn => LobbyTurn.RateUs;

    public override bool IsReady() => model.NeedToShow;

    protected override void Consume() => (model.NeedToShow, model.RateUsState.Value) = (false, RateUsState.None);
}
