using Game.GameLogic.Commands.Client;
using Game.GameLogic.Commands.Client.ParallelGameChain;
using GameLogic;
using GameUI;

namespace Game;

/// <summary>Brings the table to life, whatever is played there.</summary>
public sealed class TableInstaller(TableViews views) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(views.Reactions).As(typeof(IGameEventsReactionsView), typeof(GameEventsReactionsView));
        bind.Instance<IRowPlaceholderBackgroundsView>(new RowPlaceholderBackgroundsView(views.Desk));
        BindViews(bind);
        BindMusic(bind);
        bind.Single<ShowLeaveGamePopupCommand>();
        BindPresenters(bind);
        bind.Install(new GameInfoInstaller(views.Info));
        BindSequence(bind);
        BindAnimators(bind);
    }

    private void BindViews(Bindings bind)
    {
        bind.Instance(views.Places);
        bind.Instance(views.Screen);
        bind.Instance(views.Desk);
        bind.Instance(views.ThrowArea);
        bind.Instance(views.ThrowArea.Cup);
        bind.Instance(views.Messages);
        bind.Instance(views.Settings);
        bind.Single<RollView>();
    }

    private static void BindMusic(Bindings bind)
    {
        bind.On<SceneActivatedSignal>().Here()
            .Calls<ISoundPlayer>((sounds, _) => sounds.Stop(Sounds.MusicLobby))
            .Calls<ISoundPlayer>((sounds, _) => sounds.Play(Sounds.MusicGame));
        bind.On<SceneDeactivatedSignal>().Here()
            .Calls<ISoundPlayer>((sounds, _) => sounds.Stop(Sounds.MusicGame))
            .Does(container => container.Signals.Fire(CloseSettings.Instance));
    }

    private static void BindPresenters(Bindings bind)
    {
        bind.Single<RollPresenter>().AsInterfaces();
        bind.Single<DeskPresenter>().AsInterfaces();
        bind.Single<GameMessagesPresenter>().AsInterfaces();
        bind.Single<GameSettingsPresenter>().AsInterfaces();
        bind.Single<ProspectsPresenter>().AsInterfaces();
    }

    private static void BindSequence(Bindings bind)
    {
        bind.Single<ParallelAutoConfirmDobrixCommand>();
        bind.Single<ParallelGameSequence>();
        // The table stays loaded between matches; nobody stands there from the last one.
        bind.On<SceneActivatedSignal>().Here().Calls<GameEventsReactionsView>((reactions, _) => reactions.ResetSkeletonAnimations());
        bind.RunsWhileShown<ParallelGameSequenceStarterService>();
    }

    private static void BindAnimators(Bindings bind)
    {
        bind.Instance(new DieView.Settings());
        bind.Instance(new CupShakeAnimator.Settings(ShakeDuration: 0.6f, ShakeStrength: 18, ShakeVibrato: 12, ShakeRandomness: 40, DefaultAngle: -22));
        bind.Instance(new DiceRollAnimator.Settings(RollDuration: 0.75f, DefaultScale: new Vector2(0.35f)));
        bind.Single<RollPositionsProvider>();
        bind.Single<DiceRollAnimator>();
        bind.Single<CupShakeAnimator>();
        bind.Single<CupChangeAnimator>();
        bind.Single<PickAnimator>();
        bind.Single<DeskClearingAnimator>();
    }
}
