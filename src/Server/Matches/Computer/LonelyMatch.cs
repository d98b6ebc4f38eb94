using GameLogic;
using Protocol;
using Server.Matches.Play;
using Server.Settings;

namespace Server.Matches.Computer;

/// <summary>A match that a player run by the server plays for himself, from beginning to end at once.</summary>
internal sealed class LonelyMatch(MatchSettings settings, GenActions actions, IChance chance)
{
    /// <returns>His score.</returns>
    public int Play(OpponentSettings.Strength strength, int rounds)
    {
        // Nobody is there whom a last turn could overtake.
        var tactics = new Tactics(strength with { LastTurn = false }, settings.Rules.BankFrom, actions, chance);
        var card = new Scorecard();
        for (var round = 1; round <= rounds; round++)
        {
            var turn = Play(tactics, rounds);
            card.Book(turn, turn.State == TurnState.Dobrix ? NetworkCodes.ActionToken.Dobrix : NetworkCodes.ActionToken.Collect, round, settings.Rules.Penalty);
        }

        return card.Total;
    }

    private Turn Play(Tactics tactics, int rounds)
    {
        var powerDice = new PowerDiceAnswers();
        var view = new TableView(self: 1, rounds);
        view.Apply(GameEvents.Start(starter: 1, timer: 0));
        var turn = new Turn();
        while (true)
        {
            Roll roll = new(Enumerable.Range(0, turn.DiceToRoll).Select(_ => chance.Next(6) + 1));
            if (Scoring.IsDobrix(roll))
                return turn with { State = TurnState.Dobrix };
            view.Apply(GameEvents.Roll(roll, isLost: false));
            var move = tactics.Decide(view, powerDice);
            var score = Scoring.Of(move.SetAside);
            var left = roll.Count - move.SetAside.Count;
            view.Apply(GameEvents.ValidatedTurn(score, rows: 1));
            turn = turn with { Points = turn.Points + score, DiceToRoll = left == 0 ? Turn.AllDice : left };
            if (move.Kind == MoveKind.Bank)
                return turn with { State = TurnState.Over };
        }
    }
}
