namespace Components.TournamentLobby;

/// <summary>The card of a tournament: its name, the time left, what can be won, and the way to its leaderboard.</summary>
public sealed class TournamentBetView : Component
{
    public const float Width = 900;
    public const float Height = 500;

    private const double PoolTime = 1;

    private Label _description = null!;
    private Label _timeLeft = null!;
    private Label _prizePool = null!;
    private Image _trophy = null!;
    private BetCurrencyView _currency = null!;
    private Group _card = null!;
    private Group _aside = null!;
    private IDisposable? _subscriptions;
    private Tween? _poolTween;
    private int _poolValue;

    public PushButton LeaderboardButton { get; private set; } = null!;

    /// <summary>Covers the card while another one is in the middle; a press on it asks for this one.</summary>
    public Button AsideButton { get; private set; } = null!;
    public DistanceEffectItemView DistanceEffect { get; private set; } = null!;

    /// <summary>How far from the middle it stands. Only the next one on either side is there to be pressed.</summary>
    public int StepsAside { set => (_card.TakesInput, _aside.TakesInput) = (value <= 1, value == 1); }

    public int PoolValue
    {
        get => _poolValue;
        private set => _prizePool.Number(_poolValue = value);
    }

    /// <summary>Follows a tournament, and no other any more.</summary>
    public void Bind(Tournament tournament)
    {
        Unbind();
        _description.Term(tournament.Name);
        _trophy.Sprite = GameLoop.Current.Pictures[Art.Tournaments.Trophies[Math.Clamp(tournament.Order, 0, Art.Tournaments.Trophies.Count - 1)]];
        _currency.SetType(tournament.BetCurrency);
        PoolValue = tournament.AnimatePrizePoolFrom != 0 ? tournament.AnimatePrizePoolFrom : tournament.PrizePool;
        if (PoolValue != tournament.PrizePool)
            _poolTween = Tweening.Of(Node, () => (float)PoolValue, value => PoolValue = (int)MathF.Round(value), tournament.PrizePool, PoolTime).Ease(Ease.OutQuad);
        _subscriptions = Disposable.Combine(
            tournament.TimeLeftReactive.Subscribe(seconds => _timeLeft.Text = TimeSpan.FromSeconds(seconds).TimerTextFormatter()),
            tournament.IsLeaderboardButtonActive.Subscribe(isActive => LeaderboardButton.Busy = !isActive));
    }

    public void Unbind()
    {
        _subscriptions?.Dispose();
        _subscriptions = null;
        _poolTween?.Stop();
    }

    protected override void Joined()
    {
        Node.Panel(TournamentPlates.Card);
        var light = Node.Child("Light").Fill(8);
        light.Add(new Clip { Radius = 40 });
        light.Child("Rays").Centre(1200, 1200, 210).Panel(Plates.Rays).Alpha = 0.3f;
        _trophy = Node.Child("Trophy").Centre(330, 400, 250, 0).Picture((Sprite?)null);
        _description = Node.Child("Name").Place(48, 26, 560, 90).Label("", Letters.ScreenTitle.Sized(62));
        _timeLeft = Node.Child("TimeLeft").Place(48, 122, 250, 56).TimerPill(34);
        var caption = Node.Child("PoolCaption").Place(48, 200, 420, 46).Term(Captions.Tournaments.Pool, Letters.CaptionOnDark.Sized(34));
        _prizePool = Node.Child("Pool").Place(144, 250, 400, 90).Label("", Letters.ScreenTitle.Sized(78));
        _currency = new BetCurrencyView(Node.Child("Currency").Place(48, 252, 86, 86).Picture((Sprite?)null));
        LeaderboardButton = Node.Child("Leaderboard").Place(44, 374, 440, 96).PushButton(Ramp.Purple, Captions.Tournaments.Leaderboard, 42)
            .With(Art.Icons.Leaderboard).Sounding();
        var aside = Node.Child("Aside").Fill();
        aside.Hit = true;
        AsideButton = aside.Add<Button>();
        aside.Add(new PlaySoundComponent(Sounds.Slide));
        _aside = aside.Add<Group>();
        _card = Node.Add<Group>();
        DistanceEffect = Node.Add(new DistanceEffectItemView(_card));
        _description.Align = caption.Align = _prizePool.Align = Align.Left;
    }
}
