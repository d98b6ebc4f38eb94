using Game.GameLogic.Game;
using GameLogic.Commands;
using GameLogic.Settings;
using GameUI;

namespace GameLogic;

/// <summary>What this client knows of a match, and all that it finds out by itself.</summary>
public sealed class GameModelInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        BindSettings(bind);
        BindModel(bind);
        BindSkins(bind);
        bind.Signal<StateChangedSignal>().Quiet();
        bind.Signal<CloseSettings>().Quiet();
        BindRules(bind);

        bind.Single<TurnTimerBind>();
        bind.Single<Countdown<TurnTimerBind>>().As<IInitialize>();
        bind.Single<GameOccurredEventsActionSource>();
    }

    private static void BindSettings(Bindings bind)
    {
        bind.Instance(new GameRules());
        bind.Instance(new Settings.AnimationSettings());
        bind.Instance(new SetTemporaryMessageCommand.Settings(MessageDuration: 2, FadeDuration: 0.3f));
    }

    private static void BindModel(Bindings bind)
    {
        bind.Single<Dice>().AtOnce();
        bind.Single<GenActions>();
        bind.Single<Player>();
        bind.Single<GameModel>().AsAll();
        bind.Single<DuelChestsInfoModel>().AsAll();
        bind.Single<TournamentLeaderboard>().AsAll();
    }

    /// <summary>The look of everybody's dice and cup.</summary>
    private static void BindSkins(Bindings bind)
    {
        bind.Single<DefaultDiceProvider>();
        bind.New<RemoteDiceProvider>();
        bind.New<INamedDiceProvider, DiceProviderDispatcher>();
        bind.Single<IDiceSpriteProvider, ActivePlayerDiceProvider>();
        bind.Single<DefaultCupProvider>();
        bind.New<RemoteCupProvider>();
        bind.New<INamedCupProvider, CupProviderDispatcher>();
    }

    private static void BindRules(Bindings bind)
    {
        bind.Single<DobrixCommand>();
        bind.Single<FreeRollCommand>();
        bind.Single<PickTheDieCommand>();
        bind.Single<EndRoundCommand>();
        bind.Single<TryStartingNewTurnCommand>();
        bind.Single<SetTemporaryMessageCommand>();
        bind.Single<ValidationRowCommand>();
        bind.Single<PreRollCheckCommand>();
        bind.Single<UpdateScoreBoardCommand>();
        bind.Single<CheckIfCanCollectCommand>();
        bind.Single<CheckIfCanUndobrixCommand>();
        bind.Single<CheckIfCanDoAdditionalRollCommand>();
        bind.Single<CheckIfCanDoubleCommand>();

        bind.Single<ValidateRowChain>();
        bind.Single<CollectInteractivityChain>();
        bind.Single<UndobrixInteractivityChain>();
        bind.Single<AdditionalRollInteractivityChain>();
        bind.Single<DoubleInteractivityChain>();
        bind.Single<UiButtonsInteractivityChain>();
        bind.Single<CollectButtonStateSetter>();
    }
}
