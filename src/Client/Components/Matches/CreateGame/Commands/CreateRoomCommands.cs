using Protocol.Messages;
using Protocol.Realtime;
using static Protocol.NetworkCodes;

namespace Components.CreateGame;

/// <summary>Asks the server for a room. Whether there is one comes later, as a signal.</summary>
public abstract class CreateRoomCommand(RealtimeClient client, ClientRoomInfo roomInfo) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    /// <param name="properties">All of them can be looked for in the lobby.</param>
    protected static RoomOptions Options(byte maxPlayers, Table properties)
    {
        string[] names = [.. properties.Keys.Cast<string>()];
        properties.Add(RoomCreation.LogicName, NetworkCodes.GameName);
        return new RoomOptions { MaxPlayers = maxPlayers, Plugins = [NetworkCodes.GameName], LobbyProperties = names, CustomProperties = properties };
    }

    protected ExecutionResult Create(RoomOptions options, bool isForFriend = false)
    {
        client.CreateRoom(options);
        roomInfo.IsRoomForFriend = isForFriend;
        return ExecutionResult.Success;
    }

    /// <summary>Asks for such a room in which somebody waits already.</summary>
    protected ExecutionResult Join(RoomOptions options, string filter)
    {
        client.JoinRandomRoom(options.CustomProperties, options.MaxPlayers, filter);
        roomInfo.IsRoomForFriend = false;
        return ExecutionResult.Success;
    }
}

/// <summary>A duel with anybody: joins somebody who waits at a table with this bet, or opens one.</summary>
public sealed class CreateDuelRoomCommand(DuelGameModel model, RealtimeClient client, ClientRoomInfo roomInfo) : CreateRoomCommand(client, roomInfo)
{
    /// <summary>Opens a room instead of looking for one.</summary>
    public bool IsCreating { get; set; }

    public override ExecutionResult Execute()
    {
        var bet = model.GetCurrentBet();
        var options = Options(2, new Table { { RoomCreation.Bet, bet }, { RoomCreation.VsFriend, false } });
        return IsCreating ? Create(options) : Join(options, $"{RoomCreation.Bet}={bet} AND {RoomCreation.VsFriend}=0");
    }
}

/// <summary>A duel that only the invited friend can join.</summary>
public sealed class CreateRoomForFriendCommand(IGameVsFriendCreation challenge, RealtimeClient client, ClientRoomInfo roomInfo) : CreateRoomCommand(client, roomInfo)
{
    public override ExecutionResult Execute() =>
        Create(Options(2, new Table { { RoomCreation.Bet, challenge.Bet }, { RoomCreation.VsFriend, true } }), isForFriend: true);
}

public sealed class CreateRiskRoomCommand(RiskGameModel model, RealtimeClient client, ClientRoomInfo roomInfo) : CreateRoomCommand(client, roomInfo)
{
    private const int EmptyRoomTtl = 60_000;

    public override ExecutionResult Execute() => Create(Options(1, new Table
    {
        { RoomCreation.Bet, model.GetCurrentBet() },
        { RoomCreation.UsePowerDice, model.PowerDice },
        { RoomCreation.Coefficient, model.GetCurrentMultiplier().Coef },
    }) with { EmptyRoomTtl = EmptyRoomTtl });
}

/// <summary>The tournament in which the player wants to play.</summary>
public interface ITournamentRoomCreation
{
    int Bet { get; }
    string TournamentID { get; }
}

public sealed class CreateTournamentRoomCommand(ITournamentRoomCreation tournament, RealtimeClient client, ClientRoomInfo roomInfo) : CreateRoomCommand(client, roomInfo)
{
    public override ExecutionResult Execute() =>
        Create(Options(1, new Table { { RoomCreation.Bet, tournament.Bet }, { RoomCreation.Tournament, tournament.TournamentID } }));
}
