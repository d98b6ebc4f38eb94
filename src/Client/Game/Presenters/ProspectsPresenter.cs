using Game.Tutorial;
using GameLogic;
using GameLogic.Commands;
using GameLogic.Settings;

namespace GameUI;

/// <summary>Tells before a press what it would do: whether a roll is possible, what banking would bring, and where to begin; of a power die also what it does.</summary>
public sealed class ProspectsPresenter(
    GameModel model,
    GameRules rules,
    GameScreen view,
    InfoTextsView texts,
    PreRollCheckCommand canRoll,
    CheckIfCanCollectCommand canBank,
    Terms terms,
    TutorialModel? lesson = null) : ITick
{
    private Prospects _shown = new(CanRoll: true, Gain: 0, Hint: GameMessage.None, PointedAt: null);

    public void Tick()
    {
        var roll = model.IsRolling ? ExecutionResult.Failure(FailureReason.ModelState) : canRoll.Execute();
        var now = new Prospects(
            CanRoll: lesson?.LetsRoll != false && (roll.IsSuccess || roll.FailureReason == FailureReason.TryingToRollWhenStateIsFreeRoll),
            Gain: lesson?.LetsBank != false && canBank.Execute().IsSuccess ? model.LocalPlayer.Scoreboard.GetScoreForCurrentRound() : 0,
            Hint: roll.FailureReason switch
            {
                // In the first lesson the host says all there is to say.
                _ when lesson != null => GameMessage.None,
                FailureReason.TryingToRollWhenRowIsEmpty => model.GetCallToPick(rules),
                FailureReason.TryingToRollWhenRowIsInvalid => model.GetFaultOfPick(),
                _ => GameMessage.None,
            },
            PointedAt: view.DoublePoints.IsPointedAt ? Explain(model.IsDoublePointsInteractive, Captions.Table.DoublePoints)
                : view.AdditionalRoll.IsPointedAt ? Explain(model.IsAdditionalRollInteractive, Captions.Table.AdditionalRoll)
                : null);
        if (now == _shown)
            return;
        _shown = now;
        view.RollButton.IsGrey = !now.CanRoll;
        view.CollectButton.Gain.Text = now.Gain > 0 ? $"+{now.Gain}" : "";
        texts.Hint = now.PointedAt is { } term ? terms.Text(term) : now.Hint.Text();
    }

    private static string Explain(PowerDiceButtonState state, string use) => state == PowerDiceButtonState.Used ? Captions.Table.PowerDieUsed : use;

    private readonly record struct Prospects(bool CanRoll, int Gain, GameMessage Hint, string? PointedAt);
}
