using GameLogic;
using Protocol;
using Server.Settings;

namespace Server.Matches.Computer;

/// <summary>A player run by the server. He hears what a client in his seat would hear, and sends what it would send.</summary>
/// <param name="strength">How well he plays the match that begins.</param>
internal sealed class ComputerOpponent(
    Office office,
    GenActions actions,
    Table properties,
    Func<OpponentSettings.Strength> strength) : IComputerPlayer
{
    private Action<Table>? _ask;
    private int _actor;
    private int _rounds;
    private ComputerPlay? _play;

    public int AccountId => -1;

    public Table Properties { get; } = properties;

    /// <param name="ask">Raises a game request from his seat.</param>
    /// <param name="rounds">Turns of each player.</param>
    public void Sit(int actor, int rounds, Action<Table> ask)
    {
        _actor = actor;
        _rounds = rounds;
        _ask = ask;
    }

    /// <summary>He leaves, in the middle of a move or not.</summary>
    public void Rise()
    {
        _play?.Stop();
        _ask = null;
    }

    public void Receive(byte eventCode, Table content)
    {
        if (eventCode != NetworkCodes.Game.EventCode || _ask is null)
            return;
        Table[] events = content.TryGet<Table[]>(2, out var composed) ? composed : [content];
        foreach (var gameEvent in events)
        {
            if (gameEvent[0] is NetworkCodes.Game.StartGameResponse)
                _play = new ComputerPlay(office, actions, new TableView(_actor, _rounds), strength(), new PowerDiceAnswers(), _ask);
            _play?.Hear(gameEvent);
        }
    }
}
