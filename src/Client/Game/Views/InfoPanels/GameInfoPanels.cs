using GameLogic;

namespace GameUI;

/// <summary>Who plays, for what, and how the match stands: all that surrounds the desk.</summary>
public sealed class GameInfoPanels
{
    private const float GlowFadeDuration = 0.5f;

    private readonly TablePlaces _places;
    private readonly ScoreView[] _scoreboards;
    private readonly ProfileView[] _profiles;
    private readonly Node _combinationsHelp;
    private readonly Node _tournamentTable;
    private readonly Node _riskGameInfo;
    private readonly Node[] _duelGameInfo;
    private readonly Node[] _tournamentGameInfo;
    private readonly Label _riskBet;
    private readonly Label _riskGoal;
    private readonly Label _riskPrize;
    private readonly Node _duelStakes;
    private readonly Node _duelWithoutStakes;
    private readonly Label _duelBet;
    private readonly Label _duelPrize;
    private readonly Node _duelClock;
    private readonly Label _duelTimer;
    private readonly Label _tournamentBet;
    private readonly Label _tournamentRank;
    private readonly Label _tournamentTimer;
    private readonly Image _duelTimerGlow;
    private readonly Image _tournamentTimerGlow;
    private Tween? _glow;

    public GameInfoPanels(TablePlaces places)
    {
        _places = places;
        var players = places.PlayerPanels;
        _profiles =
        [
            new ProfileView(players.Child("LocalPlayer").Place(0, 0, 424, 188), onLeft: true),
            new ProfileView(players.Child("Opponent").Place(540, 0, 424, 188), onLeft: false),
        ];
        _scoreboards =
        [
            new ScoreView(places.LocalScores, isLocal: true),
            new ScoreView(places.OpponentScores.Child("Scores").Fill(), isLocal: false),
        ];
        _combinationsHelp = places.OpponentScores.Child("Combinations").Fill().CombinationsHelp();
        _tournamentTable = places.OpponentScores.Child("Leaderboard").Fill();
        Leaderboard = new TournamentLeaderboardView(_tournamentTable);

        var risk = players.Child("Risk").Facts(MatchPlates.Facts);
        _riskBet = risk.Fact("Bet", Captions.Table.Bet, 0, 3).Number(Art.Icons.Chips);
        _riskGoal = risk.Fact("Goal", Captions.Table.Goal, 1, 3).Number();
        _riskPrize = risk.Fact("Prize", Captions.Table.Prize, 2, 3).Number(Art.Icons.Chips);
        _riskGameInfo = risk;

        var between = players.Child("Between").Fill();
        _duelStakes = between.Child("Stakes").Fill();
        _duelPrize = _duelStakes.Child("Prize").Place(422, -4, 120, 184).PrizePennant();
        _duelBet = _duelStakes.Child("Bet").Place(402, 190, 160, 40).BetPill();
        _duelWithoutStakes = between.Child("NoStakes").Fill();
        _duelWithoutStakes.Child("Versus").Place(422, 30, 120, 120).Label(VersusPlates.Sign, VersusPlates.Versus.Sized(66) with { Outline = Ink.Line }, Fit.None);
        _duelWithoutStakes.Child("Practice").Place(402, 190, 160, 40).TablePill().Term(Captions.Table.Practice);
        _duelClock = places.Clock.Child("DuelClock").Fill();
        (_duelTimer, _duelTimerGlow) = _duelClock.SmallClock();
        DuelChest = places.ChestProgress.Add(new DuelChestProgressView());
        _duelGameInfo = [between, _duelClock, places.ChestProgress];

        var tournament = players.Child("Tournament").Facts(MatchPlates.TournamentFacts);
        var entry = tournament.Fact("Bet", Captions.Table.Bet, 0, 2);
        _tournamentBet = entry.Number(Art.Icons.Chips);
        BetCurrencyView = new BetCurrencyView(entry.Find("Icon")!.Need<Image>());
        _tournamentRank = tournament.Fact("Place", Captions.Table.Place, 1, 2).Number();
        var tournamentClock = places.Clock.Child("Tournament").Fill();
        (_tournamentTimer, _tournamentTimerGlow) = tournamentClock.SmallClock();
        _tournamentGameInfo = [tournament, tournamentClock];
    }

    public ScoreView LocalPlayerScoreboard => _scoreboards[0];
    public ScoreView OpponentPlayerScoreboard => _scoreboards[1];
    public ProfileView LocalPlayerProfile => _profiles[0];
    public ProfileView OpponentPlayerProfile => _profiles[1];
    public TournamentLeaderboardView Leaderboard { get; }
    public BetCurrencyView BetCurrencyView { get; }
    public DuelChestProgressView DuelChest { get; }

    public bool CombinationsShown { set => _combinationsHelp.Active = value; }
    public bool SecondScoreboardShown { set => OpponentPlayerScoreboard.Node.Active = value; }
    public bool TournamentTableShown { set => _tournamentTable.Active = value; }
    public bool RiskGameInfoShown { set => _riskGameInfo.Active = value; }
    public bool DuelGameInfoShown { set => Show(_duelGameInfo, value); }

    public bool TournamentGameInfoShown
    {
        set
        {
            Show(_tournamentGameInfo, value);
            LocalPlayerScoreboard.IsTournament = value;
        }
    }


    public int RiskBet { set => _riskBet.Number(value); }
    public int RiskGoal { set => _riskGoal.Number(value); }
    public int RiskPrize { set => _riskPrize.Number(value); }

    /// <summary>0 at the practice table.</summary>
    public int DuelBet
    {
        set
        {
            _duelBet.Number(value);
            (_duelStakes.Active, _duelWithoutStakes.Active) = (value > 0, value == 0);
        }
    }

    public int DuelPrize { set => _duelPrize.Number(value); }

    /// <summary>The clock at the buttons stands with the player whose time it counts.</summary>
    public bool IsOpponentsTime { set => _duelClock.SetParent(value ? _places.OpponentsClock : _places.Clock, keepPlace: false); }
    public int DuelTimer { set => _duelTimer.Number(value); }
    public int TournamentBet { set => _tournamentBet.Number(value); }
    public int TournamentRank { set => _tournamentRank.Text = value == 0 ? "-" : $"{value}"; }
    public int TournamentTimer { set => _tournamentTimer.Number(value); }

    public void PlayDuelTimerGlowing() => Glow(_duelTimerGlow);
    public void PlayTournamentTimerGlowing() => Glow(_tournamentTimerGlow);

    private void Glow(Image light)
    {
        _glow?.Stop(StopAt.End);
        _glow = new Timeline()
            .Then(light.FadeTo(1, GlowFadeDuration).FromLater(0))
            .Then(light.FadeTo(0, GlowFadeDuration))
            .On(light.Node);
    }

    private static void Show(Node[] parts, bool shown)
    {
        foreach (var part in parts)
            part.Active = shown;
    }
}
