/*
 * Supplies the lesson's sequence of Help records, messages 1 to 18, each paired with the action
 * that ends it. It runs beside GameplayScript, so its rolls, picks and collects have to keep that
 * script's order and dice indices; a change in one needs the same change in the other. InstallStep
 * wraps a Help in a TutorialHelpState, which puts it into the TutorialModel, and the presenters
 * react to that.
 */
using GameLogic;
using static Game.Tutorial.TutorialMessagePosition;

namespace Game.Tutorial;

/// <summary>What the host says to it. It hears each action after the throws did, so that a die counts as set aside.</summary>
public sealed class HelpScript(Container container, IGameModel model) : ScriptedStatesController
{
    protected override IReadOnlyList<ScriptEntry> Write() =>
    [
        Tells(1, FramedObject.None),
        Tells(2, FramedObject.Scoreboard),
        Tells(3, FramedObject.Combinations),
        LetsRoll(4), Watches(),
        LetsPick(5, 3),
        LetsRoll(6), Watches(),
        LetsPick(7, 0, 1, 2),
        LetsCollect(8, Top),

        LetsRoll(9), Watches(),
        LetsPick(10, 0, 1, 2, 3, 4, 5),
        LetsRoll(11), Watches(),
        LetsPick(12, 0, 1, 2),
        LetsRoll(13), Watches(),
        // Below, the cup falls on his head.
        InstallStep<RollAction>(new Help(14, Top, Hand: HandPosition.ButtonConfirm)),

        LetsRoll(15), Watches(),
        LetsPick(16, 0, 1, 2, 3, 4),
        LetsCollect(17, Bottom),
        Until<DummyAction>(container.Make<TutorialLastHelpState>(new Help(18, Bottom, WaitsForTap: true, IsWon: true))),
    ];

    private ScriptEntry Tells(int message, FramedObject about) => InstallStep<HelpMessageTapAction>(new Help(message, Bottom, about, WaitsForTap: true));
    private ScriptEntry LetsRoll(int message) => InstallStep<RollAction>(new Help(message, Center, FramedObject.Cup, HandPosition.Cup));
    /// <summary>
    /// Ends on a die interaction only once model.ArePicked holds for these dice; until then the
    /// message stays. Indices count from 0: LetsPick(5, 3) waits for the fourth die, the 5 in
    /// "224543".
    /// </summary>
    private ScriptEntry LetsPick(int message, params int[] dice) => InstallStep<DiceInteractionAction>(new Help(message, Center), () => model.ArePicked(dice));

    /// <summary>
    /// Framing Collect makes TutorialModel.LetsBank true, and only then does the bank button follow
    /// the real game state.
    /// </summary>
    private ScriptEntry LetsCollect(int message, TutorialMessagePosition position) =>
        InstallStep<CollectAction>(new Help(message, position, FramedObject.Collect, HandPosition.Collect));

    /// <summary>Nobody talks while the dice roll.</summary>
    private ScriptEntry Watches() => InstallStep<EndRollAction>(new Help());

    private ScriptEntry InstallStep<T>(Help help, Func<bool>? condition = null) where T : IAction =>
        Until<T>(container.Make<TutorialHelpState>(help), condition);
}
