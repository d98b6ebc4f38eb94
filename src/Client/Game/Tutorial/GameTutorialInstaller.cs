using GameLogic;
using GameUI;

namespace Game.Tutorial;

/// <summary>A match without a server: what happens is written in two scripts. The throws hear of everything before the host does.</summary>
public sealed class GameTutorialInstaller(TableViews table, TutorialMessageView message) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Install<GameModelInstaller>();
        bind.Single<LocalPlayer>();

        bind.Single<LeaveTutorialCommand>();
        bind.Single<CompleteTutorialCommand>();
        bind.On<LeaveGameSignal>().Runs<LeaveTutorialCommand>();
        bind.Signal<RandomRollSignal>().Does(container => Tell(container, new RollAction()));
        bind.Signal<EndRollSignal>().Does(container => Tell(container, new EndRollAction()));
        bind.Signal<CollectSignal>().Does(container => Tell(container, new CollectAction()));
        bind.Signal<PickTheDieSignal>().Calls((container, signal) => Tell(container, new DiceInteractionAction(signal.index)));
        bind.Signal<HelpMessageTapAction>().Calls(Tell);
        // Whoever has won goes home with his gift, whichever way he takes.
        bind.On<HardwareBackPressSignal>().Unhandled().Calls((container, press) =>
        {
            if (!container.Get<TutorialModel>().Help.Value.IsWon)
                return;
            press.DidHandle = true;
            Tell(container, new HelpMessageTapAction());
        });
        bind.Signal<RemoveDieFromRowSignal>().Quiet();
        // No power dice in the lesson.
        bind.Signal<AdditionalRollSignal>().Quiet();
        bind.Signal<DoublePointsSignal>().Quiet();
        bind.Signal<UnDobrixSignal>().Quiet();

        bind.Single<TutorialCupPresenter>().AsInterfaces();
        bind.Single<TutorialGameScreenPresenter>().AsInterfaces();
        bind.Install(new TableInstaller(table));

        bind.Instance(message);
        bind.Instance(new TutorialElementsView(table));
        bind.Single<TutorialModel>();
        bind.Single<TutorialPresenter>().AsInterfaces();
        bind.Single<GameplayScript>().As(typeof(ScriptedStatesController), typeof(IInitialize));
        bind.Single<HelpScript>().As(typeof(ScriptedStatesController), typeof(IInitialize));
    }

    private static void Tell(Container container, IAction action)
    {
        foreach (var script in container.All<ScriptedStatesController>())
            script.ProcessAction(action);
    }
}
