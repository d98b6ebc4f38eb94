using Protocol;
using Server.Matches.Play;
using Server.Matches.Requests;
using Server.Matches.Results;

namespace Server.Matches.Stages;

/// <summary>A match runs: requests of the player whose turn it is, time limits, and the end.</summary>
internal sealed class PlayingStage : Stage
{
    /// <summary>A connection can be gone for so long before anybody notices.</summary>
    private static readonly TimeSpan _unnoticed = TimeSpan.FromSeconds(20);

    /// <summary>A match that somebody leaves sooner brings the other one the pot and nothing else, or his own second account could lose by the hundred.</summary>
    private static readonly TimeSpan _barelyBegun = TimeSpan.FromSeconds(30);

    private readonly string _matchId;
    private readonly MatchState _match;
    private readonly TableProperties _properties;
    private readonly TurnClock _clock;
    private readonly TimeSpan _begin;

    /// <param name="matchId">Under which the stakes were taken.</param>
    public PlayingStage(Referee referee, string matchId, MatchState match)
        : base(referee)
    {
        _matchId = matchId;
        _match = match;
        _properties = new TableProperties(referee);
        _clock = new TurnClock(Office.Timers, Office.Settings.Matches.Seconds, Contest.ActionTimeout, TimeOut);
        _begin = Office.Timers.Now;
    }

    private Table StartEvent => GameEvents.Start(_match.Starter, Contest.ActionTimeout);

    public override void Enter()
    {
        foreach (var player in Players)
            player.Begin();
        _properties.Announce();
        foreach (var player in Players)
            player.Tell(StartEvent);
        _properties.ShowStanding(_match);
        _clock.Restart(Office.Settings.Matches.Seconds.Opening);
    }

    public override void Leave()
    {
        base.Leave();
        _clock.Stop();
    }

    public override void Requested(Player player, byte eventCode, Table content)
    {
        if (eventCode == NetworkCodes.Sync.EventCode)
            SendSnapshot(player);
        else if (content[0] is NetworkCodes.Game.LastReceivedIdRequest)
            player.Tell(GameEvents.LastReceivedId(player.LastRequestId));
        else if (eventCode == NetworkCodes.Game.EventCode && ComposedRequest.TryRead(content, out var request))
            Answer(player, request);
        else if (eventCode == NetworkCodes.Game.EventCode)
            Refuse(player, NetworkCodes.Game.ComposedRequest, RequestError.Malformed);
    }

    public override void Returned(Player player, bool isNew)
    {
        // He may have been gone already when the match began.
        if (isNew || (!player.HasActed && player.AwaySince - _begin < _unnoticed))
            player.Tell(StartEvent);
        SendSnapshot(player);
    }

    /// <summary>Who says that he is ready still waits for the match to begin.</summary>
    public override void ReadyChanged(Player player)
    {
        if (!player.Seat.IsReady)
            return;
        player.Seat.SetProperties(new Table { [PlayerCustomPropertyNames.Ready] = null });
        player.Tell(StartEvent);
        SendSnapshot(player);
    }

    public override void Left(Player player) => Finish(leaver: player);

    private void Answer(Player player, ComposedRequest request)
    {
        var isRepeated = !player.IsNew(request.Id);
        var attempt = new Attempt(_match, Office.Settings.Matches.Rules, Contest.HasPowerDice, () => PowerDiceOf(player), Office.Chance);
        var failed = request.Steps[0].Code;
        var error = player.Seat.ActorNumber != _match.Active ? RequestError.NotYourTurn
            : isRepeated ? RequestError.WrongState
            : request.Apply(attempt, out failed);
        if (error != RequestError.None)
        {
            Refuse(player, failed, error);
            return;
        }

        try
        {
            Accept(player, attempt);
        }
        catch
        {
            // His client would wait for an answer until his time is over.
            Refuse(player, failed, RequestError.WrongState);
            throw;
        }
    }

    private void Accept(Player player, Attempt attempt)
    {
        for (var i = 0; i < attempt.PowerDiceSpent && !player.IsComputer; i++)
            Office.Accounts.TakePowerDie(player.Seat.AccountId);
        _properties.Show(player, attempt);

        _match.Turn = attempt.Turn;
        if (attempt.EndedWith is { } token)
            EndTurn(token, attempt.Events);
        else if (attempt.Events.Count > 0)
            GiveTime(attempt.Events, isNewRound: false);
        Reply(player, attempt.Picks, attempt.Events);
        FinishIfOver();
    }

    private void Refuse(Player player, short request, RequestError error)
    {
        player.Seat.Refuse(request, (int)error);

        // After these a client waits for an answer that would never come; for the others it asks by itself.
        if (request is not (NetworkCodes.Game.ValidatePickRequest or NetworkCodes.Game.UsePowerDiceRequest))
            SendSnapshot(player);
    }

    private void TimeOut()
    {
        var events = new List<Table>();
        EndTurn(NetworkCodes.ActionToken.Dobrix, events);
        Reply(mover: null, [], events);
        FinishIfOver();
    }

    private void EndTurn(string token, List<Table> events)
    {
        var round = _match.Round;
        events.Add(GameEvents.EndedRound(token, round, _match.EndTurn(token)));
        if (!_match.IsOver)
            GiveTime(events, _match.PassOn());
        _properties.ShowStanding(_match);
    }

    private void GiveTime(List<Table> events, bool isNewRound)
    {
        // Alone at the table, the client opens the next round by itself.
        events.Add(GameEvents.AfterAction(_match.Active, Contest.ActionTimeout, isNewRound && Contest.Players > 1));
        _clock.Restart();
    }

    private void Reply(Player? mover, IReadOnlyList<Table> picks, IReadOnlyList<Table> events)
    {
        foreach (var player in Players)
        {
            IEnumerable<Table> told = player == mover
                ? events.Append(GameEvents.LastReceivedId(player.LastRequestId))
                : picks.Concat(events);
            if (player == mover || picks.Count + events.Count > 0)
                player.Tell(GameEvents.Composed(player.LastRequestId, told));
        }
    }

    private void SendSnapshot(Player player) => player.Seat.Send(
        NetworkCodes.Sync.EventCode,
        Snapshot.Of(_match, Contest.Players, player.LastRequestId, _clock.SecondsLeft));

    private int PowerDiceOf(Player player) =>
        player.IsComputer ? int.MaxValue : Office.Accounts.Read(player.Seat.AccountId).PowerDice;

    private void FinishIfOver()
    {
        if (_match.IsOver)
            Finish(leaver: null);
    }

    private void Finish(Player? leaver)
    {
        Player[] players = [.. Players];
        var isBarelyBegun = leaver is not null && Office.Timers.Now - _begin < _barelyBegun;
        Referee.Enter(new SettlingStage(Referee, () => new Settlement(Office, Contest).Close(_matchId, _match, players, leaver, isBarelyBegun), Show));
    }

    private void Show(IReadOnlyDictionary<Player, Table> results)
    {
        _properties.ShowBalances();
        var earliest = _begin + TimeSpan.FromSeconds(Office.Settings.Matches.Seconds.ShortestMatch);
        Referee.Enter(new RematchStage(Referee, results, _match.Starter, earliest - Office.Timers.Now));
    }
}
