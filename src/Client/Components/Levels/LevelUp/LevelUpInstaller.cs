using Protocol.Lobby;

namespace Components.LevelUp;

public sealed class LevelUpSceneInstaller(LevelUpPopupView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<LevelOpenings>();
        bind.Single<ClaimLevelUpRewardsCommand>();
        bind.Single<LevelUpPresenter>().AsInterfaces();
        bind.Popup<LevelUpSequence, PopupActionSource, PopupActionType>(closed: PopupActionType.CollectRewards);
    }
}

public sealed class LevelUpPresenter(LevelUpPopupView view, PopupActionSource actionSource) : IInitialize
{
    public void Initialize() => view.Collect.Clicked += () => actionSource.TrySetResult(PopupActionType.CollectRewards);
}

/// <summary>Shows a new level as soon as the lobby has time for it.</summary>
public sealed class AutoShowLevelUpPopupEventAction(
    IResponseCache responses, SceneTransitionController scenes, ISceneAwaiter awaiter, IContextManager contexts, Clock clock)
    : LobbyPopupAction(SceneNames.Popup_LevelUp, scenes, awaiter, contexts, clock)
{
    public override LobbyTurn Turn => LobbyTurn.LevelUp;

    public override bool IsReady() =>
        responses.GetEventResponse(MessageKey.Of<LevelReached>()) is { DidProcess: false } response && response.Read<LevelReached>() != null;

    /// <summary>The popup notes by itself when it has been seen.</summary>
    protected override void Consume() { }
}
