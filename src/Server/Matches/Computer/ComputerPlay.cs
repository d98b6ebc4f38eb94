using GameLogic;
using Protocol;
using Server.Matches.Play;
using Server.Settings;
using static Protocol.NetworkCodes;
using Codes = Protocol.NetworkCodes.Game;

namespace Server.Matches.Computer;

/// <summary>One match of a player run by the server: he listens, thinks, and moves at the pace of a person.</summary>
/// <param name="powerDice">Those he may use; each one that the other player uses can bring another.</param>
/// <param name="ask">Raises a game request from his seat.</param>
internal sealed class ComputerPlay(
    Office office,
    GenActions actions,
    TableView table,
    OpponentSettings.Strength strength,
    PowerDiceAnswers powerDice,
    Action<Table> ask)
{
    private readonly OpponentSettings.Pace _pace = office.Settings.Opponents.Seconds;
    private readonly Tactics _tactics = new(strength, office.Settings.Matches.Rules.BankFrom, actions, office.Chance);
    private IDisposable? _next;
    private int _requests;

    public void Hear(Table gameEvent)
    {
        table.Apply(gameEvent);
        switch (gameEvent.Get<short>(0))
        {
            case Codes.StartGameResponse:
                Plan(_pace.Opening);
                break;
            case Codes.AfterAction:
                Plan(table.State switch
                {
                    TurnState.StartRound => _pace.BeforeRoll,
                    TurnState.Pick => _pace.AfterRoll,
                    TurnState.Dobrix => _pace.BeforeLoss,
                    _ => _pace.BeforeGoingOn,
                });
                break;
            case Codes.UsePowerDiceResponse when !table.IsMyTurn && office.Chance.Next(1000) < strength.AnswersPowerDie * 1000:
                powerDice.Grant();
                break;
            case Codes.EndGameResponse:
                Stop();
                break;
        }
    }

    public void Stop() => _next?.Dispose();

    private void Plan(double seconds)
    {
        _next?.Dispose();
        if (table.IsMyTurn)
            After(seconds, () => Make(_tactics.Decide(table, powerDice)));
    }

    private void Make(Move move) => SetAside(move, new Queue<int>(move.SetAside), taken: 0);

    /// <summary>Takes the next die of the move, or carries the move out when all lie aside.</summary>
    private void SetAside(Move move, Queue<int> left, int taken)
    {
        if (!left.TryDequeue(out var value))
        {
            Finish(move);
            return;
        }

        var index = Enumerable.Range(0, table.Roll.Count).First(i => table.Roll[i] == value && (taken & 1 << i) == 0);
        Ask((Codes.ValidatePickRequest, new Table { [0] = (byte)index, [1] = (byte)value, [2] = (byte)1 }));
        After(
            left.Count > 0 ? _pace.BetweenDice : _pace.BeforeGoingOn,
            () => SetAside(move, left, taken | 1 << index));
    }

    private void Finish(Move move)
    {
        (short, Table)[] row = move.SetAside.Count == 0
            ? []
            : [(Codes.ValidateTurnRequest, new Table { [0] = string.Concat(move.SetAside.Order()) })];
        switch (move.Kind)
        {
            case MoveKind.Roll:
                Ask([.. row, Roll]);
                break;
            case MoveKind.Bank:
                Ask([.. row, End(ActionToken.Collect)]);
                break;
            case MoveKind.AdditionalRoll:
                Ask([.. row, Use(RoundMarks.AdditionalRoll, ActionToken.AdditionalRoll), Roll]);
                break;
            case MoveKind.DoublePoints:
                Ask([.. row, Use(RoundMarks.Double, ActionToken.X2), End(ActionToken.X2)]);
                break;
            case MoveKind.CancelLoss:
                Ask(Use(RoundMarks.UnDobrix, ActionToken.UnDobrix));
                break;
            case MoveKind.AcceptLoss:
                Ask(End(ActionToken.Dobrix));
                break;
        }
    }

    private static (short, Table) Roll => (Codes.RollRequest, Table.Empty);

    private static (short, Table) End(string token) => (Codes.EndRoundRequest, new Table { [0] = token });

    private (short, Table) Use(RoundMarks die, string token)
    {
        powerDice.Use(die);
        return (Codes.UsePowerDiceRequest, new Table { [0] = token });
    }

    private void After(double seconds, Action action) => _next = office.Timers.After(TimeSpan.FromSeconds(seconds), action);

    private void Ask(params (short Code, Table Content)[] steps) => ask(new Table
    {
        [0] = Codes.ComposedRequest,
        [1] = new Table
        {
            [0] = ++_requests,
            [1] = Array.ConvertAll(steps, step => step.Code),
            [2] = Array.ConvertAll(steps, step => step.Content),
        },
    });
}
