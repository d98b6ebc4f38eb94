using Protocol.Realtime;
using static Protocol.NetworkCodes.RoomCreation;

namespace GameLogic.Commands;

/// <summary>Reads from the room what is played, and for what.</summary>
public sealed class SetupRoomCommand(RealtimeClient client, IGameRoomData roomData, UpdateTournamentLeaderboardCommand updateLeaderboard) : GameCommand
{
    private const int Players = 2;

    public override ExecutionResult Execute()
    {
        if (client.CurrentRoom is not { } room)
            return Fail();
        try
        {
            Read(room);
        }
        catch (ProtocolException error)
        {
            Debug.LogExceptionForReport(error);
        }
        // Whoever comes back to a tournament match would else see them only after his turn.
        updateLeaderboard.Run(room.CustomProperties);
        return ExecutionResult.Success;
    }

    private void Read(Room room)
    {
        var properties = room.CustomProperties;
        roomData.Bet = properties.Get<int>(Bet);
        roomData.Prize = properties.Get<int>(Bank);
        roomData.Goal = properties.Get<int>(Goal);
        roomData.PowerDiceEnabled = properties.SafeExtract(UsePowerDice, true);
        if (properties[Tournament] is string { Length: > 0 })
        {
            roomData.GameMode = GameMode.Tournament;
            roomData.BetCurrency = (RewardType)properties.Get<int>(Currency);
        }
        else
        {
            roomData.GameMode = room.MaxPlayers < Players ? GameMode.Risk : GameMode.Duel;
            roomData.BetCurrency = RewardType.Chips;
        }
        roomData.RiskMultiplier = properties[Coefficient] is { } multiplier ? Convert.ToSingle(multiplier) : 1;
        roomData.ExpectedRoundsCount = properties.Get<int>(MaxRounds);
        roomData.ActionTimeout = properties.Get<int>(ActionTimeout);
        gameModel.LocalPlayerActorNumber = room.LocalPlayer.ActorNumber;
    }
}
