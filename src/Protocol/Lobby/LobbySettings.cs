using Protocol.Settings;

namespace Protocol.Lobby;

/// <summary>Asks for <see cref="LobbySettings"/>, which come as an event.</summary>
[Request(NetworkCodes.Master.RiskAndDuelSetup)]
public sealed record AskForSettings;

/// <summary>What the client's screens are built from, and where it finds pictures.</summary>
/// <param name="Assets">Address of the remote assets.</param>
[Event(NetworkCodes.Master.RiskAndDuelSetup)]
public sealed record LobbySettings(
    [Json] RiskTables Risk,
    [Json] DuelTables Duel,
    [Json] ChestKinds Chests,
    string Assets,
    [Json] FreeRewardList FreeRewards,
    [Json] Reward Invitation,
    [Json(Each = true)] IReadOnlyList<League> Leagues,
    [Json(Each = true)] IReadOnlyList<VipLevel> VipLevels);

[Request(NetworkCodes.Master.LockersSettings)]
public sealed record AskForFeatureLevels;

[Answer(NetworkCodes.Master.LockersSettings)]
public sealed record FeatureNews([Json] FeatureLevels Levels);

/// <summary>Asks for <see cref="StoreNews"/>, which come as an event.</summary>
[Request(NetworkCodes.Master.StoreSetup)]
public sealed record AskForStore;

/// <param name="Offers">Banners that sell something.</param>
/// <param name="Country">Whose currency the prices are shown in.</param>
[Event(NetworkCodes.Master.StoreSetup)]
public sealed record StoreNews([Json] Store Store, [Json(Each = true)] IReadOnlyList<StoreOffer> Offers, string Country);

/// <summary>Asks for <see cref="SeasonNews"/>, which come as an event.</summary>
[Request(NetworkCodes.Master.BattlePassRewardsSetup)]
public sealed record AskForSeason;

[Event(NetworkCodes.Master.BattlePassRewardsSetup)]
public sealed record SeasonNews([Json] SeasonPass Season);

/// <summary>Asks for <see cref="BannerNews"/>, which come as an event.</summary>
[Request(NetworkCodes.Master.BannersSetup)]
public sealed record AskForBanners;

[Event(NetworkCodes.Master.BannersSetup)]
public sealed record BannerNews;

/// <summary>Asks for <see cref="ChatChoice"/>, which comes as an event.</summary>
[Request(NetworkCodes.Master.ChatSetup)]
public sealed record AskForChat;

/// <summary>What a player can say during a match.</summary>
[Event(NetworkCodes.Master.ChatSetup)]
public sealed record ChatChoice(IReadOnlyList<ChatItem> Items);

/// <param name="Name">A text's key, or a picture's.</param>
public sealed record ChatItem([Key(3)] ChatItemKind Kind, [Key(5)] string Name);

public enum ChatItemKind { Emoji = 2, Phrase = 3 }

[Request(NetworkCodes.Master.Info)]
public sealed record AskForPlayerInfo;

/// <summary>The player said how he likes the game, or closed the question.</summary>
/// <param name="Rating">1 to 5; 0 for no answer.</param>
[Request(NetworkCodes.Master.ProcessRateUsResponse)]
public sealed record RatingGiven(int Rating);

[Request(NetworkCodes.Master.TopRankPlayersInfo)]
public sealed record AskForTopPlayers;

/// <summary>The best of the league season; the asking one stands at the end when he is not among them.</summary>
[Answer(NetworkCodes.Master.TopRankPlayersInfo)]
public sealed record TopPlayers(IReadOnlyList<TopPlayer> Players);

public sealed record TopPlayer(string Name, string Avatar, int Stars, int Place, bool IsSelf);
