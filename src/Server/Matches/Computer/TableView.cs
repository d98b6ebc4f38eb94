using GameLogic;
using Protocol;
using Server.Matches.Play;

namespace Server.Matches.Computer;

/// <summary>What a player knows of the match from the events he was sent.</summary>
/// <param name="self">His own actor number.</param>
/// <param name="rounds">Turns of each player.</param>
internal sealed class TableView(int self, int rounds)
{
    private readonly int[] _totals = new int[2];
    private readonly int[] _turns = new int[2];
    private int _starter;

    public TurnState State { get; private set; }

    public Roll Roll { get; private set; } = [];

    /// <summary>Points booked in the running turn.</summary>
    public int Points { get; private set; }

    public int Active { get; private set; }

    public bool IsMyTurn => Active == self;

    /// <summary>The round he plays, from 1.</summary>
    public int Round => _turns[self - 1] + 1;

    public bool IsLastTurn => Round >= rounds;

    public bool IsSecond => _starter != self;

    /// <summary>How far he is ahead, without the running turn.</summary>
    public int Lead => _totals[self - 1] - _totals[2 - self];

    public void Apply(Table gameEvent)
    {
        switch (gameEvent.Get<short>(0))
        {
            case NetworkCodes.Game.StartGameResponse:
                Array.Clear(_totals);
                Array.Clear(_turns);
                _starter = gameEvent.Get<int>(2);
                Begin(_starter);
                break;
            case NetworkCodes.Game.RollResponse:
                Roll = new Roll(gameEvent.Get<string>(2));
                State = gameEvent.Get<bool>(3) ? TurnState.Dobrix : TurnState.Pick;
                break;
            case NetworkCodes.Game.ValidateTurnResponse:
                Points += gameEvent.Get<int>(2);
                break;
            case NetworkCodes.Game.UsePowerDiceResponse when gameEvent.Get<string>(2) == NetworkCodes.ActionToken.UnDobrix:
                State = TurnState.UnDobrix;
                break;
            case NetworkCodes.Game.EndRoundResponse:
                _totals[Active - 1] += gameEvent.Get<int>(4);
                _turns[Active - 1]++;
                break;
            case NetworkCodes.Game.AfterAction when gameEvent.Get<int>(1) != Active:
                Begin(gameEvent.Get<int>(1));
                break;
        }
    }

    private void Begin(int active)
    {
        Active = active;
        State = TurnState.StartRound;
        Points = 0;
    }
}
