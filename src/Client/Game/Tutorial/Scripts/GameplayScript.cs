using GameLogic;

namespace Game.Tutorial;

/// <summary>
/// Plays the server's part: every throw is written here, and only what the lesson is about can be set aside. Checked
/// with the rules: each set is the best of its roll, no other die scores, and the fifth roll is lost.
/// </summary>
public sealed class GameplayScript(Container container, IGameModel model) : ScriptedStatesController
{
    protected override IReadOnlyList<ScriptEntry> Write() =>
    [
        Until<RollAction>(container.Make<NewGameState>()),
        Roll("224543"),
        PickAllowedIndicesAndRoll(3),
        Roll("44462"),
        PickAllowedIndicesAndCollect(0, 1, 2),

        StartNewTurn(),
        Roll("123456"),
        PickAllowedIndicesAndRoll(0, 1, 2, 3, 4, 5),
        Roll("111234"),
        PickAllowedIndicesAndRoll(0, 1, 2),
        Roll("466"),
        Until<RollAction>(container.Make<DobrixState>()),

        StartNewTurn(),
        Roll("115556"),
        PickAllowedIndicesAndCollect(0, 1, 2, 3, 4),
        Until<DummyAction>(container.Make<NewTurnState>()),
    ];

    private ScriptEntry Roll(string values) => Until<EndRollAction>(container.Make<RollState>(new Roll(values)));
    private ScriptEntry PickAllowedIndicesAndRoll(params int[] dice) => Pick<RollAction>(dice);
    private ScriptEntry PickAllowedIndicesAndCollect(params int[] dice) => Pick<CollectAction>(dice);
    private ScriptEntry Pick<T>(int[] dice) where T : IAction => Until<T>(container.Make<RestrictedPickState>(dice), () => model.ArePicked(dice));
    private ScriptEntry StartNewTurn() => Until<RollAction>(container.Make<NewTurnState>());
}
