using Protocol;
using Server.Settings;
using static Protocol.NetworkCodes.RoomCreation;

namespace Server.Matches;

/// <summary>What is played for in a room, and how, as its properties say.</summary>
internal sealed record Contest(
    MatchMode Mode,
    Stake Stake,
    int Bank,
    int Goal,
    int Rounds,
    int ActionTimeout,
    bool HasPowerDice,
    bool IsForFriend,
    string? TournamentId,
    string? Event)
{
    public int Players => Mode == MatchMode.Duel ? 2 : 1;

    public static Contest Of(IMatchRoom room)
    {
        var properties = room.Properties;
        var tournament = properties[Tournament] as string is { Length: > 0 } id ? id : null;
        return new Contest(
            tournament is not null ? MatchMode.Tournament : room.MaxPlayers == 1 ? MatchMode.Risk : MatchMode.Duel,
            new Stake((RewardType)(properties[Currency] as int? ?? 0), properties.Get<int>(Bet)),
            properties.Get<int>(NetworkCodes.RoomCreation.Bank),
            properties.Get<int>(NetworkCodes.RoomCreation.Goal),
            properties.Get<int>(MaxRounds),
            properties.Get<int>(NetworkCodes.RoomCreation.ActionTimeout),
            properties[UsePowerDice] as bool? ?? true,
            properties[VsFriend] as bool? ?? false,
            tournament,
            properties[RoomCustomPropertyNames.ActiveEvent] as string);
    }
}
