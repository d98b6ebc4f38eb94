namespace Core;

public sealed class ConnectToMasterSignal;

public sealed class JoinLobbySignal;

public sealed class JoinedRoomSignal;

public sealed class LeftRoomSignal;

public class JoinRoomFailedSignal(int returnCode)
{
    /// <summary>The realtime client's error code.</summary>
    public int ReturnCode => returnCode;
}

/// <summary>Not heard by listeners of <see cref="JoinRoomFailedSignal"/>: signals are told by their exact type.</summary>
public sealed class JoinRandomRoomFailedSignal(int returnCode) : JoinRoomFailedSignal(returnCode);

public sealed class CreateRoomFailedSignal(int returnCode, string errorMessage)
{
    public int ReturnCode => returnCode;
    public string ErrorMessage => errorMessage;
}

public sealed class SetupQuickDuelSettingsSignal;

public sealed class StartCreatingRoomSignal
{
    public enum Type { Duel = 0, Risk = 1, Tournament = 2 }

    public static StartCreatingRoomSignal Duel => new() { RoomType = Type.Duel };
    public static StartCreatingRoomSignal Risk => new() { RoomType = Type.Risk };
    public static StartCreatingRoomSignal Tournament => new() { RoomType = Type.Tournament };

    public Type RoomType { get; set; }
}

public sealed class CreateOrJoinRandomRoomSignal(StartCreatingRoomSignal.Type roomType, bool create)
{
    public StartCreatingRoomSignal.Type RoomType => roomType;
    public bool Create => create;
}

public sealed class CreateVsFriendRoomSignal;

public sealed class JoinVsFriendRoomSignal;

public sealed class TargetStateReachedSignal;

public sealed class LostConnectionSignal;

public sealed class RestoredConnectionSignal;

/// <summary>The client doesn't get into a room, or not back into its own.</summary>
public sealed class FailedNetworkTaskSignal
{
    /// <summary>What the server says to it; often nothing.</summary>
    public string Refusal { get; init; } = "";

    /// <summary>The player was in the room already, and has lost his seat with his connection.</summary>
    public bool IsCutOff { get; init; }
}

public sealed class TryReconnectingAgain;

/// <summary>The connection was silent for some seconds and goes on: what comes now may be old.</summary>
public sealed class DelayedConnectionSignal;

// Nobody fires these: a connection that ends is told by LostConnectionSignal, and the client tries again without an end.

public sealed class DisconnectedSignal;

public sealed class ReconnectTimeoutSignal;
