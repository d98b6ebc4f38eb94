using Protocol;
using Server.Accounts;

namespace Server.Shop;

/// <summary>Something that players watch an advert for. The class is found by itself.</summary>
public interface IAdvertReward
{
    /// <summary>One of <see cref="AdPlacementCodes"/>.</summary>
    string Placement { get; }

    /// <param name="detail">What stands in the code in place of "{0}": a chest's id, for example.</param>
    /// <returns>The player with his reward; null when there is nothing to give any more.</returns>
    Account? Give(Account player, string detail);

    /// <summary>Tells what the client must hear of it beside the news of the player.</summary>
    void Given(Account player, string detail) { }
}
