using Components.Common;
using Components.Events.HorseRace;
using Components.Events.WelcomeChallenge;
using Components.GameServices;
using Core;
using Protocol;
using Protocol.Lobby;
using Protocol.Matches;
using Protocol.Messages;

namespace Pictures;

/// <summary>Results at their telling moments. The server's message is the real one; nobody has played for it.</summary>
internal static class GameOverStates
{
    private const double ToTheEnd = 9;
    private const int Goal = 2750;

    public static readonly SceneStates Duel = new(SceneNames.GameOver_DuelGame,
        ("scores", studio => EndDuel(studio, Won, stars: 26, wait: 1.6)),
        ("won", studio => EndDuel(studio, Won, stars: 26)),
        ("lost", studio => EndDuel(studio, Lost, stars: 35)),
        ("new-league-stars", studio => EndDuel(studio, Won, stars: 29, wait: 3.2)),
        ("new-league-frame", studio => EndDuel(studio, Won, stars: 29, wait: 5.0)),
        ("new-league", studio => EndDuel(studio, Won, stars: 29)),
        ("known-league", studio =>
        {
            studio.Run(() => studio.Get<LadderSystem>().TryUpdateMaxLeague(7));
            EndDuel(studio, Won, stars: 29);
        }),
        ("legend", studio => EndDuel(studio, Won, stars: 74)),
        ("practice", studio => EndDuel(studio, outcome => outcome with { Chips = 0, Experience = 0, SeasonPoints = 0, Chest = null, StarsChange = 0 }, stars: 3, bet: 0)),
        ("rematch", studio =>
        {
            EndDuel(studio, Won, stars: 26);
            studio.Run(() => studio.Get<IntermediatePlayersInfo>().Opponent.SetReady(true, sendToServer: false));
            studio.Passes(1);
        }),
        ("opponent-gone", studio =>
        {
            EndDuel(studio, Lost, stars: 35);
            studio.Run(() =>
            {
                studio.Get<IntermediatePlayersInfo>().Opponent.IsInRoom = false;
                studio.Get<Components.GameOver.IGameResults>(SceneNames.GameOver_DuelGame).DidCallForRematch = true;
            });
            studio.Passes(1);
        }),
        ("challenge", studio =>
        {
            studio.Run(() => studio.Get<EventDataService>().FillState(new ChallengeStage(1, 3, [new(RewardType.Cup, "02", 1)], true, 202), apply: true));
            EndDuel(studio, Won, stars: 26);
        }),
        ("race", studio =>
        {
            studio.Run(() => (studio.Get<HorseRaceSharedModel>().Progress, studio.Get<HorseRaceSharedModel>().NeedToShowWidget) = (new Progress(4, 4), true));
            EndDuel(studio, Won, stars: 26);
        }),
        ("equal-won", studio => EndDuel(studio, outcome => outcome with { Scores = [5250, 5250] }, stars: 26)),
        ("equal-lost", studio => EndDuel(studio, outcome => Lost(outcome) with { Scores = [5250, 5250] }, stars: 35)),
        ("opponent-left", studio => EndDuel(studio, Left, stars: 26)),
        ("opponent-left-at-first", studio => EndDuel(studio, Left, stars: 26, wait: 1.6)),
        ("friend", studio =>
        {
            studio.Run(() => studio.Get<ClientRoomInfo>().IsRoomForFriend = true);
            EndDuel(studio, Won, stars: 26);
        }),
        ("first-match", studio => EndDuel(studio, Won, stars: 0, level: 1)));

    public static readonly SceneStates Risk = new(SceneNames.GameOver_RiskGame,
        ("won", studio => EndRisk(studio, 2850, isWon: true)),
        ("lost", studio => EndRisk(studio, 1900, isWon: false)));

    public static readonly SceneStates Tournament = new(SceneNames.GameOver_Tournament,
        ("best", studio => EndTournament(studio, 7350, isBest: true, own: 4)),
        ("first", studio => EndTournament(studio, 9100, isBest: true, own: 1)),
        ("less", studio => EndTournament(studio, 3200, isBest: false, own: 5)),
        ("too-late", studio =>
        {
            Seat(studio, GameMode.Tournament, 33, 12);
            Says(studio, new TournamentMatchEnded(new TournamentOutcome([7350], IsBest: false, Place: 4, [], HasTournamentEnded: true)));
            studio.Opens(SceneNames.GameOver_Tournament);
            studio.Passes(1);
        }));

    public static readonly SceneStates Ranking = new(SceneNames.RankingPopup, ("leagues", studio =>
    {
        LobbyStates.Enter(studio);
        Seat(studio, GameMode.Duel, 33, 12);
        studio.Opens(SceneNames.RankingPopup);
        studio.Passes(1);
    }));

    private static MatchOutcome Won(MatchOutcome outcome) => outcome;
    private static MatchOutcome Lost(MatchOutcome outcome) => outcome with
    {
        IsWon = false, Scores = [3650, 5250], Chips = 0, Experience = 250, SeasonPoints = 9, Chest = "wooden", StarsChange = -1,
    };

    private static MatchOutcome Left(MatchOutcome outcome) => outcome with { Scores = [0, 0], HasOpponentLeft = true };

    /// <param name="stars">Of the season, before the match.</param>
    private static void EndDuel(Studio studio, Func<MatchOutcome, MatchOutcome> change, int stars, double wait = ToTheEnd, int level = 12, int bet = 500)
    {
        Seat(studio, GameMode.Duel, stars, level, bet);
        var outcome = change(new MatchOutcome([5250, 4100], Goal, IsWon: true, Chips: 950, Experience: 500, Seat: 1, StarsChange: 1, stars, SeasonPoints: 22, "silver"));
        Says(studio, new MatchEnded(outcome with { Stars = stars + outcome.StarsChange }));
        studio.Opens(SceneNames.GameOver_DuelGame);
        studio.Passes(wait - 1);
    }

    private static void EndRisk(Studio studio, int score, bool isWon)
    {
        Seat(studio, GameMode.Risk, 33, 12);
        Says(studio, new MatchEnded(new MatchOutcome([score], Goal, isWon, isWon ? 1000 : 0, isWon ? 500 : 50, Seat: 1, StarsChange: 0, 33, SeasonPoints: 0)));
        studio.Opens(SceneNames.GameOver_RiskGame);
        studio.Passes(ToTheEnd - 1);
    }

    /// <param name="own">The player's place.</param>
    private static void EndTournament(Studio studio, int score, bool isBest, int own)
    {
        Seat(studio, GameMode.Tournament, 33, 12);
        (string Name, string Avatar, int Stars)[] others = [("Professor", "owl", 74), ("Teddy", "bear", 52), ("Captain Longbeard of Gull Rock", "frog", 8), ("Old Tusk", "walrus", 61)];
        var lines = others.Select((one, index) => new StandingsLine(0, 8700 - index * 450, false, Avatar(one.Avatar), one.Stars, one.Name)).ToList();
        lines.Insert(own - 1, new StandingsLine(0, own == 4 ? 7350 : isBest ? score : 6900, true, Avatar("cat"), 33, "Whisker"));
        Says(studio, new TournamentMatchEnded(new TournamentOutcome([score], isBest, own, [.. lines.Select((line, index) => line with { Place = index + 1 })])));
        studio.Opens(SceneNames.GameOver_Tournament);
        studio.Passes(ToTheEnd - 1);
    }

    private static void Seat(Studio studio, GameMode mode, int stars, int level, int bet = 500)
    {
        studio.Hides(SceneNames.LoginScreen);
        studio.Run(() =>
        {
            ServerNews.Tell(studio);
            var (player, players, room) = (studio.Get<IPlayerGlobalData>(), studio.Get<IntermediatePlayersInfo>(), studio.Get<IGameRoomData>());
            var standing = studio.Get<LadderSystem>().GetStanding(stars);
            (player.Username, player.AvatarUrl, player.Level) = ("Whisker", Avatar("cat"), level);
            (player.LeagueId, player.Rank) = (standing.League.Id, standing.Rank);
            (room.GameMode, room.Bet, room.BetCurrency) = (mode, bet, RewardType.Chips);
            (players.Local.IsInRoom, players.Opponent.IsInRoom) = (true, true);
            (players.Opponent.Name, players.Opponent.AvatarUrl, players.Opponent.LeagueId, players.Opponent.Rank) = ("Marmalade", Avatar("fox"), 2, 3);
        });
    }

    private static void Says<T>(Studio studio, T ended) where T : class =>
        studio.Run(() => studio.Get<ServerResponseCache>().EventReceived(ServerEvent.Of(ended)));

    private static string Avatar(string name) => $"{AssetFolder.Address}/avatars/{name}.png";
}
