namespace Components.FindOpponent;

/// <summary>Shows how the search stands: the players slide in, faces rush by, the opponent's stops, the chips fall.</summary>
public sealed class FindOpponentView(PvPBox pvpBox, BottomCoins chipsView, PushButton leaveButton, Label title, Label hurry, Button touch) : Component
{
    private const double SearchBegins = 1.2;
    private const double LoopBegins = 0.1;
    private const double TitleFade = 0.3;

    /// <summary>When both have been seen for a moment, the player may go on by a touch.</summary>
    private const double HurryAfter = 1;
    private const double RattleEvery = 0.9;

    private ISoundPlayer _soundPlayer = null!;

    /// <summary>What is shown for the present state; the next one ends it.</summary>
    private CancellationTokenSource? _present;
    private SearchState _state;
    private bool _canHurry;

    /// <summary>He has clicked again before the match began, and sees no chips fall.</summary>
    private bool _hasSeenEnough;
    private Tween? _offer;

    [Inject]
    public void Construct(ISoundPlayer soundPlayer) => _soundPlayer = soundPlayer;

    /// <summary>Nothing is left to be seen before the match.</summary>
    public event Action? LastAnimationComplete;

    /// <summary>The player wants to begin.</summary>
    public event Action? Hurried;

    public event Action? LeaveClicked
    {
        add => leaveButton.Clicked += value;
        remove => leaveButton.Clicked -= value;
    }

    public AvatarView LocalPlayer => pvpBox.LocalPlayerView;
    public AvatarView Opponent => pvpBox.OpponentView;

    public bool IsLeaveButtonVisible
    {
        set
        {
            leaveButton.Node.Active = value;
            if (!value)
                OfferHurry(false);
        }
    }

    public int Prize { set => chipsView.Prize = value; }

    public SearchState State
    {
        set
        {
            _state = value;
            _hasSeenEnough &= value == SearchState.AnimatingBet;
            var token = Token.Renew(ref _present);
            OfferHurry(false);
            title.FadeTo(value is SearchState.Found or SearchState.AnimatingBet ? 0 : 1, TitleFade);
            Show(value, token).Detach();
        }
    }

    private Task Show(SearchState state, CancellationToken token)
    {
        switch (state)
        {
            case SearchState.Disabled:
                _soundPlayer.Stop(Sounds.Searching_Opponent);
                Opponent.Carousel?.StopCarousel(instantly: true);
                Opponent.SetNobody();
                break;
            case SearchState.InitialSearching:
                chipsView.ResetView();
                Opponent.SetNobody();
                pvpBox.ShowPvPBox();
                return BeginSearch(token);
            case SearchState.Searching:
                _soundPlayer.Stop(Sounds.Searching_Stopping);
                _soundPlayer.Play(Sounds.Searching_Opponent);
                Opponent.SetSearchingPlayer();
                break;
            case SearchState.Found:
                ShowFound();
                return Wait(token);
            case SearchState.AnimatingBet:
                return ShowBet(token);
        }
        return Task.CompletedTask;
    }

    protected override void Joined()
    {
        (hurry.Alpha, hurry.Shown) = (0, false);
        touch.Clicked += HurryUp;
    }

    private void OfferHurry(bool offered)
    {
        if (_canHurry == offered)
            return;
        _canHurry = offered;
        _offer?.Stop();
        hurry.Shown = true;
        _offer = hurry.FadeTo(offered ? 1 : 0, TitleFade).Ended(() => hurry.Shown = offered);
    }

    private void HurryUp()
    {
        if (_canHurry)
        {
            OfferHurry(false);
            Opponent.Carousel?.HurryUp();
            Hurried?.Invoke();
        }
        else if (_state == SearchState.AnimatingBet && _present != null)
        {
            EndShow();
        }
        else if (!leaveButton.Node.Active)
        {
            _hasSeenEnough = true;
        }
    }

    private void EndShow()
    {
        Token.End(ref _present);
        LastAnimationComplete?.Invoke();
    }

    /// <summary>Until both are ready they rattle their dice by turns.</summary>
    private async Task Wait(CancellationToken token)
    {
        var clock = GameLoop.Current.Clock;
        await clock.Seconds(HurryAfter, token);
        OfferHurry(true);
        for (var player = LocalPlayer; ; player = player == LocalPlayer ? Opponent : LocalPlayer)
        {
            player.Rattle();
            await clock.Seconds(RattleEvery, token);
        }
    }

    private async Task BeginSearch(CancellationToken token)
    {
        var clock = GameLoop.Current.Clock;
        await clock.Seconds(SearchBegins, token);
        Opponent.SetSearchingPlayer();
        _soundPlayer.Play(Sounds.Searching_Opponent_Start);
        await clock.Seconds(LoopBegins, token);
        _soundPlayer.Play(Sounds.Searching_Opponent);
    }

    private void ShowFound()
    {
        if (Opponent.Carousel is { IsRunning: true })
        {
            _soundPlayer.Stop(Sounds.Searching_Opponent);
            _soundPlayer.Play(Sounds.Searching_Stopping);
        }
        else
        {
            _soundPlayer.Play(Sounds.Searching_Completed);
        }
        Opponent.SetPlayer();
    }

    private async Task ShowBet(CancellationToken token)
    {
        if (!_hasSeenEnough)
        {
            await chipsView.ProcessChipAnimation(token);
            await chipsView.FinalFading(token);
        }
        // Both stay in sight until the table is there.
        EndShow();
    }
}
