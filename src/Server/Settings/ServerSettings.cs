using Protocol;
using Server.Accounts;

namespace Server.Settings;

/// <summary>All numbers of the game's economy, read once at the start.</summary>
public sealed record ServerSettings
{
    public required AvatarSettings Avatars { get; init; }

    public required ChatSettings Chat { get; init; }

    public required ChestSettings Chests { get; init; }

    public required EventSettings Events { get; init; }

    public required FeatureLevels Features { get; init; }

    public required LeagueSettings Leagues { get; init; }

    public required MatchSettings Matches { get; init; }

    public required OpponentSettings Opponents { get; init; }

    public required PlayerSettings Players { get; init; }

    public required SeasonSettings Season { get; init; }

    public required ShopSettings Shop { get; init; }

    public required TableSettings Tables { get; init; }

    public required TournamentSettings Tournaments { get; init; }

    public required VipSettings Vip { get; init; }

    /// <summary>The first chests open in a moment. Then the player knows what they are, and waits for them like everybody.</summary>
    internal int SecondsToUnlock(Account player, int seconds)
    {
        const int firstDuels = 1;
        return player.Duels.Games <= firstDuels ? Math.Min(seconds, Players.NewPlayer.Chest.ReadySeconds) : seconds;
    }

    /// <exception cref="SettingsException">A file is missing or wrong; the text says which key.</exception>
    public static ServerSettings Read(SettingsFolder folder)
    {
        var json = SettingsJson.Default;
        var settings = new ServerSettings
        {
            Avatars = folder.Read("avatars.json", json.AvatarSettings, (file, check) => file.Check(check)),
            Chat = folder.Read("chat.json", json.ChatSettings),
            Chests = folder.Read("chests.json", json.ChestSettings, (file, check) => file.Check(check)),
            Events = folder.Read("events.json", json.EventSettings, (file, check) => file.Check(check)),
            Features = folder.Read("features.json", json.FeatureLevels, Check),
            Leagues = folder.Read("leagues.json", json.LeagueSettings, (file, check) => file.Check(check)),
            Matches = folder.Read("matches.json", json.MatchSettings, (file, check) => file.Check(check)),
            Opponents = folder.Read("opponents.json", json.OpponentSettings, (file, check) => file.Check(check)),
            Players = folder.Read("players.json", json.PlayerSettings, (file, check) => file.Check(check)),
            Season = folder.Read("season.json", json.SeasonSettings, (file, check) => file.Check(check)),
            Shop = folder.Read("shop.json", json.ShopSettings, (file, check) => file.Check(check)),
            Tables = folder.Read("tables.json", json.TableSettings, (file, check) => file.Check(check)),
            Tournaments = folder.Read("tournaments.json", json.TournamentSettings, (file, check) => file.Check(check)),
            Vip = folder.Read("vip.json", json.VipSettings, (file, check) => file.Check(check)),
        };

        CrossCheck.Check(settings);
        return settings;
    }

    private static void Check(FeatureLevels levels, SettingsCheck check)
    {
        check.Unique("features", levels.Features, feature => feature.FeatureType);
        check.That(levels.Features.Any(one => one.FeatureType == FeatureType.RiskGame), "features", "must name RiskGame, since the client has no level of its own for it");
    }
}
