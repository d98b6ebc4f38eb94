using Protocol;
using Server.Accounts;
using Server.Lobby;

namespace Server.Rooms;

/// <summary>What everybody in a room gets to know of a player.</summary>
public static class PlayerProperties
{
    /// <param name="hasFriend">The other player in the room is his friend.</param>
    public static Table Of(Account player, bool hasFriend) => new()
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
        { PlayerCustomPropertyNames.WinRate, $"{PercentWon(player.Duels)}" },
    };

    private static int PercentWon(Statistics duels) => duels.Games > 0 ? duels.Wins * 100 / duels.Games : 0;
}
