using Protocol;
using Server.Accounts;
using Server.Lobby;

namespace Server.Rooms;

/// <summary>What everybody in a room gets to know of a player.</summary>
public static class PlayerProperties
{
    /// <param name="hasFriend">The other player in the room is his friend.</param>
    /// <param name="isInDuel">One of his duels runs, and is neither won nor lost yet.</param>
    public static Table Of(Account player, bool hasFriend, bool isInDuel) => new()
    {
        { PlayerCustomPropertyNames.PlayerId, player.Id },
        { PlayerCustomPropertyNames.Name, player.Name },
        { PlayerCustomPropertyNames.Avatar, player.Avatar },
        { PlayerCustomPropertyNames.ChipsBalance, player.Chips },
        { PlayerCustomPropertyNames.PowerDiceBalance, player.PowerDice },
        { PlayerCustomPropertyNames.Bonuses, Skins.Of(player.Collection.Dice, player.Collection.Cup) },
        { PlayerCustomPropertyNames.LadderStars, player.Stars },
        { PlayerCustomPropertyNames.Relations, hasFriend },
        { PlayerCustomPropertyNames.RegisterDate, $"{player.Created:yyyy-MM-dd}" },
        { PlayerCustomPropertyNames.WinRate, $"{PercentWon(player.Duels, isInDuel ? 1 : 0)}" },
    };

    private static int PercentWon(Statistics duels, int running) => duels.Games > running ? duels.Wins * 100 / (duels.Games - running) : 0;
}
