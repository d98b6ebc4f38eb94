using System.Text.Json.Serialization;
using Protocol.Lobby;
using Server.Lobby;
using Server.Matches;
using Server.Settings;

namespace Server.Accounts;

/// <summary>
/// Everything the server knows of a player, as one value: a change makes a new one, which is then stored whole. A new
/// property needs no more than its default, which all accounts from before it then have; so it must not be required.
/// </summary>
public sealed record Account
{
    public const int ChestSlots = 4;

    public required int Id { get; init; }

    public required AccountType Type { get; init; }

    public required string Name { get; init; }

    /// <summary>Below the address of the assets, see <see cref="AssetAddress"/>. All who meet a player fetch it, so any other one is none: whoever could name it would learn theirs.</summary>
    public required string Avatar
    {
        get;
        init => field = value.StartsWith(AssetAddress.Base, StringComparison.Ordinal) ? value : "";
    }

    public required DateTimeOffset Created { get; init; }

    public int Chips { get; init; }

    public int PowerDice { get; init; }

    public int Gold { get; init; }

    public int Level { get; init; } = 1;

    /// <summary>Experience gathered on the level.</summary>
    public int Experience { get; init; }

    /// <summary>The level up to which rewards were handed out.</summary>
    public int RewardedLevel { get; init; } = 1;

    public int VipLevel { get; init; } = 1;

    public int VipPoints { get; init; }

    /// <summary>The level of the VIP club up to which rewards were handed out; they wait for a membership.</summary>
    public int RewardedVipLevel { get; init; }

    public DateTimeOffset? MemberUntil { get; init; }

    /// <summary>When a membership is sold to the player again; null for now.</summary>
    public DateTimeOffset? VipOfferAt { get; init; }

    /// <summary>The player has had his free day in the VIP club.</summary>
    public bool DidTryVip { get; init; }

    /// <summary>The league season in which the stars were won; in a later one they count for nothing.</summary>
    public int LeagueSeason { get; init; }

    public int Stars { get; init; }

    /// <summary>The most that the player has had in the season, before a match or after it.</summary>
    public int MostStars { get; init; }

    /// <summary>Stars at the end of each season played, the oldest first, until the player takes what they have brought.</summary>
    public IReadOnlyList<int> EndedSeasons { get; init; } = [];

    /// <summary>Tournaments that are over, the oldest first, until the player takes what they have brought.</summary>
    public IReadOnlyList<TournamentOver> EndedTournaments { get; init; } = [];

    public bool LastGameIsLost { get; init; }

    /// <summary>0 to 100: how strong the computer opponents are that this player meets.</summary>
    public int OpponentMark { get; init; }

    public IReadOnlyList<Chest> Chests { get; init; } = [];

    public int ChestsEver { get; init; }

    /// <summary>When the free chest, the free rewards and the free power die come back; null for now.</summary>
    public DateTimeOffset? FreeChestAt { get; init; }

    /// <summary>The last wait for the free chest was cut short by an advert, so the present one can't be.</summary>
    public bool FreeChestWasSkipped { get; init; }

    /// <summary>The free chest that was due next when the player got one out of turn, because he was poor.</summary>
    public DateTimeOffset? HelpedBefore { get; init; }

    public DateTimeOffset? FreeRewardsAt { get; init; }

    public DateTimeOffset? FreeDieAt { get; init; }

    public int FreeRewardStep { get; init; }

    /// <summary>Emoji and phrases beside those that everybody can send, by their names.</summary>
    public IReadOnlyList<string> ChatItems { get; init; } = [];

    public Shopping Shopping { get; init; } = new();

    /// <summary>The advert watched last; null before the first one.</summary>
    public Advert? Advert { get; init; }

    /// <summary>Kinds of chests that were bought or given, and open as soon as the player is in the lobby.</summary>
    public IReadOnlyList<string> GivenChests { get; init; } = [];

    /// <summary>What the player was given and hasn't been told of yet.</summary>
    public IReadOnlyList<ShopRewards> Untold { get; init; } = [];

    /// <summary>What he was told of and hasn't closed yet, so that he may not have seen it.</summary>
    public IReadOnlyList<ToldGift> ToldGifts { get; init; } = [];

    /// <summary>The same of chests that were opened: all that was in them is his already.</summary>
    public IReadOnlyList<OpenedChest> OpenedChests { get; init; } = [];

    /// <summary>How the player likes the game, from 1 to 5; 0 when he closed the question, null before it.</summary>
    public int? Rating { get; init; }

    public Loss Loss { get; init; }

    /// <summary>How the last match for a stake ended at whose end the player wasn't there, until he has read it.</summary>
    public MatchOver? MissedMatch { get; init; }

    /// <summary>The player has finished the first lesson, and has his gift for it.</summary>
    public bool DidTutorial { get; init; }

    public Statistics Duels { get; init; } = new();

    public Statistics Risks { get; init; } = new();

    public Statistics Tournaments { get; init; } = new();

    public Collection Collection { get; init; } = new();

    public SeasonProgress Season { get; init; } = new();

    public EventProgress Events { get; init; } = new();

    public Friends Friends { get; init; } = new();

    /// <summary>His points on leaderboards, by the name of each. Whoever settles a board takes him off it.</summary>
    public IReadOnlyDictionary<string, int> Boards { get; init; } = new Dictionary<string, int>();

    // Accounts stored before these had records of their own.
    [JsonInclude, JsonPropertyName("Dice")]
    internal int? FormerDice { get => null; init => Collection = value is { } dice ? Collection with { Dice = dice } : Collection; }

    [JsonInclude, JsonPropertyName("Cup")]
    internal int? FormerCup { get => null; init => Collection = value is { } cup ? Collection with { Cup = cup } : Collection; }

    [JsonInclude, JsonPropertyName("SeasonPoints")]
    internal int? FormerSeasonPoints { get => null; init => Season = value is { } points ? Season with { Points = points } : Season; }

    [JsonInclude, JsonPropertyName("UnrewardedStars")]
    internal int? FormerUnrewardedStars { get => null; init => EndedSeasons = value > 0 ? [value.Value] : EndedSeasons; }

    [JsonInclude, JsonPropertyName("HasRated")]
    internal bool? FormerHasRated { get => null; init => Rating = value == true ? 0 : Rating; }

    /// <summary>The chest of this id in one of the slots, or null.</summary>
    public Chest? Chest(int id) => Chests.FirstOrDefault(chest => chest.Id == id);

    /// <summary>With a chest of the slots changed.</summary>
    public Account With(Chest changed) => this with { Chests = [.. Chests.Select(chest => chest.Id == changed.Id ? changed : chest)] };

    public bool IsMember(DateTimeOffset today) => MemberUntil > today;

    public bool CanSkipFreeChestWait(DateTimeOffset today) => IsMember(today) && FreeChestAt > today && !FreeChestWasSkipped;

    /// <summary>As of a league season: a new one begins without stars.</summary>
    public Account In(int season) => season == LeagueSeason
        ? this
        // When he played last the machine's clock was ahead: nothing has ended for him.
        : season < LeagueSeason ? this with { LeagueSeason = season }
        : this with { LeagueSeason = season, Stars = 0, MostStars = 0, EndedSeasons = Stars > 0 ? [.. EndedSeasons, Stars] : EndedSeasons };

    /// <summary>With experience added, and the levels that it brings.</summary>
    public Account WithExperience(int experience, PlayerSettings settings)
    {
        var level = Level;
        var left = (long)Experience + experience;
        while (left >= settings.ExperienceToNext(level))
            left -= settings.ExperienceToNext(level++);
        return this with { Level = level, Experience = (int)left };
    }

    /// <summary>With one more chest in the first free slot; unchanged when all are full.</summary>
    public Account WithChest(string kind, int unlockSeconds)
    {
        var slot = Enumerable.Range(0, ChestSlots).FirstOrDefault(slot => Chests.All(chest => chest.Slot != slot), -1);
        return slot < 0
            ? this
            : this with
            {
                Chests = [.. Chests, new Chest(slot, ChestsEver + 1, kind, unlockSeconds, null)],
                ChestsEver = ChestsEver + 1,
            };
    }

    /// <summary>Balances stay within what the protocol can carry.</summary>
    internal static int Sum(int balance, int more) => (int)Math.Clamp((long)balance + more, 0, int.MaxValue);

    /// <summary>With his points on a board, or off it.</summary>
    public Account WithPoints(string board, int? points)
    {
        var boards = new Dictionary<string, int>(Boards);
        boards.Remove(board);
        if (points is { } some)
            boards[board] = some;
        return this with { Boards = boards };
    }

    /// <summary>With one kind of statistics replaced.</summary>
    public Account WithStatistics(MatchMode mode, Func<Statistics, Statistics> change) => mode switch
    {
        MatchMode.Duel => this with { Duels = change(Duels) },
        MatchMode.Risk => this with { Risks = change(Risks) },
        _ => this with { Tournaments = change(Tournaments) },
    };
}
