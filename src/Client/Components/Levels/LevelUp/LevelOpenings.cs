using Components.Common;
using Protocol.Lobby;
using Protocol.Settings;

namespace Components.LevelUp;

/// <summary>Something that a new level has opened.</summary>
/// <param name="Name">A text's key.</param>
/// <param name="Address">Of its picture on the server; empty for one of the game's own.</param>
/// <param name="Picture">The game's own picture; empty where a sign stands in its place.</param>
public sealed record Opening(string Name, string Address = "", string Picture = "", string Sign = "");

/// <summary>Knows from the server's settings what opens with which level.</summary>
public sealed class LevelOpenings(IResponseCache responses, IFeatureLockLevels features)
{
    /// <summary>The tables first, then what is new beside them.</summary>
    public IReadOnlyList<Opening> Of(int level)
    {
        if (responses.Last<LobbySettings>() is not { } settings)
            return [];
        return
        [
            .. settings.Duel.Tables.Where(table => table.Level == level).Select(table => new Opening(table.Name, table.Preview)),
            .. settings.Risk.Tables.Where(table => table.Level == level).Select(table => new Opening(table.Name, table.Preview)),
            .. features.GetAllFeatures().Where(feature => feature.Value.UnlockLevel == level).Select(feature => Of(feature.Key, settings)).OfType<Opening>(),
        ];
    }

    /// <returns>Null for what is too small to be named.</returns>
    private Opening? Of(FeatureType feature, LobbySettings settings) => feature switch
    {
        FeatureType.Leagues => new Opening(Captions.Leagues.Title, Picture: Art.Icons.LeagueStar),
        FeatureType.BattlePass when responses.Last<SeasonNews>() is { } news => new Opening(news.Season.MainScreenElementAddress, Picture: Art.Season.Points),
        FeatureType.VipClub => new Opening(Captions.Vip.Club, Picture: Art.Icons.Crown),
        FeatureType.Tournaments => new Opening(Captions.Tournaments.Title, Picture: Art.Icons.Trophy),
        _ when RiskTables.MultiplierLocks.Zip(settings.Risk.Multipliers).FirstOrDefault(one => one.First == feature).Second is { } multiplier =>
            new Opening(Captions.LevelUp.RiskGame, Sign: $"{multiplier.Coef}X"),
        _ => null,
    };
}
