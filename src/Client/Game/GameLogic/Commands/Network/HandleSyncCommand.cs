using Protocol.Realtime;

namespace GameLogic.Commands;

/// <summary>Takes over how the match stands, all of it or nothing, and finds out what got lost on the way to the server.</summary>
public sealed class HandleSyncCommand(
    IResponseCache responses,
    IGameRoomData room,
    INetworkCommandsIdWatcher idWatcher,
    BoostersUsageCounter boosters,
    Signals signalBus,
    RealtimeClient client) : GameCommand
{
    public override ExecutionResult Execute()
    {
        if (responses.GetSyncEventResponse() is not { IsSuccessful: true, Value: Table content })
            return Fail();
        gameModel.ShouldRerunLostCommands = false;
        try
        {
            var snapshot = MatchSnapshot.Read(content);
            idWatcher.LastIdAcknowledged = snapshot.LastRequestId;
            if (IsOutdated(snapshot))
                return Fail();
            Apply(snapshot);
        }
        catch (ProtocolException error)
        {
            Debug.LogExceptionForReport($"Couldn't parse sync: {error.Message}");
        }
        return ExecutionResult.Success;
    }

    /// <summary>The server wrote it before it got the player's last request, whose answer is on its way.</summary>
    private bool IsOutdated(MatchSnapshot snapshot) =>
        gameModel.EndingAction != EndingAction.None
        && !IsDealtWith(snapshot)
        && gameModel.EndingRequest.Room == client.CurrentRoom;

    private bool IsDealtWith(MatchSnapshot snapshot) => snapshot.LastRequestId == gameModel.EndingRequest.Id;

    private void Apply(MatchSnapshot snapshot)
    {
        gameModel.State = GameModelState.Client_Sync;
        gameModel.ShouldRerunLostCommands = IsSameTurn(snapshot) && !(gameModel.EndingAction != EndingAction.None && IsDealtWith(snapshot));
        if (!gameModel.ShouldRerunLostCommands)
            gameModel.EndingAction = EndingAction.None;

        gameModel.ActivePlayerNumber = snapshot.Active;
        gameModel.TurnTimer = snapshot.TurnTimer;
        ApplyPlayers(snapshot);
        ApplyDice(snapshot);
        gameModel.State = snapshot.State;
    }

    /// <summary>The local player was playing this very turn when he last heard of the match.</summary>
    private bool IsSameTurn(MatchSnapshot snapshot)
    {
        var local = gameModel.LocalPlayerActorNumber;
        return (room.IsSinglePlayer() || (gameModel.IsLocalPlayerActive() && snapshot.Active == local))
            && (local > snapshot.Scores.Length || snapshot.Scores[local - 1].Length == gameModel.GetLocalPlayer().Scoreboard.CurrentRoundIndex + 1);
    }

    private void ApplyPlayers(MatchSnapshot snapshot)
    {
        boosters.TotalPowerDiceSpent = 0;
        foreach (var (index, scores) in snapshot.Scores.Index())
        {
            var player = gameModel.GetPlayer(index + 1);
            var board = player.Scoreboard;
            player.PowerDiceInfo.Reset();
            board.IntermediateScore = 0;
            if (board.Rounds.Count != scores.Length)
            {
                board.Clear();
                board.AddRounds(Math.Max(scores.Length, room.ExpectedRoundsCount));
            }
            board.CurrentRoundIndex = scores.Length - 1;
            for (var i = 0; i < scores.Length; i++)
                ApplyRound(board.Rounds[i], scores[i], (RoundModifiers)snapshot.Modifiers[index][i], player.PowerDiceInfo);
        }
        gameModel.UpdateActiveRounds();
    }

    private void ApplyRound(IRound round, int score, RoundModifiers modifiers, PowerDiceSpentInfo spent)
    {
        round.Score = score;
        round.Dobrix = modifiers.HasFlag(RoundModifiers.Dobrix);
        round.AdditionalRoll = modifiers.HasFlag(RoundModifiers.AdditionalRoll);
        round.DoublePoints = modifiers.HasFlag(RoundModifiers.Double);
        round.UnDobrix = modifiers.HasFlag(RoundModifiers.Undobrix);

        spent.AdditionalRoll += Count(round.AdditionalRoll);
        spent.DoublePoints += Count(round.DoublePoints);
        spent.Undobrix += Count(round.UnDobrix);

        int Count(bool isUsed)
        {
            boosters.TotalPowerDiceSpent += isUsed ? 1 : 0;
            return isUsed ? 1 : 0;
        }
    }

    private void ApplyDice(MatchSnapshot snapshot)
    {
        gameModel.StashedPick = [.. gameModel.CurrentRoll];
        gameModel.CurrentRoll.Clear();
        foreach (var value in snapshot.Roll)
            gameModel.CurrentRoll.Add(new Die(isUsed: false, value));

        gameModel.Desk.Clear();
        foreach (var (row, values) in gameModel.Desk.Rows.Zip(snapshot.Rows))
            foreach (var value in values)
                row.Dice.Add(new Die(isUsed: true, value));
        gameModel.Desk.CurrentLevel = Math.Min(snapshot.Rows.Length, rules.DefaultDiceToRollNumber - 1);

        foreach (var index in snapshot.SetAside)
            signalBus.Fire(new RenderDiePickSignal(index, snapshot.Roll[index], isPicked: true));
    }
}
