namespace Components.FindOpponent;

/// <summary>One of the two players: his picture in the frame of his league, his name and his cup.</summary>
public sealed class AvatarView(AvatarFrame frame, Label textName, CupPreviewView cup, Carousel? carousel = null) : Component
{
    private ILeagueViewConfigsProvider _leagues = null!;
    private Sprite? _league;
    private int _rank;
    private string _username = "";

    /// <summary>The player is known. An opponent is still looked for otherwise.</summary>
    private bool _isShowing = carousel == null;

    [Inject]
    public void Construct(ILeagueViewConfigsProvider leagues) => _leagues = leagues;

    public Carousel? Carousel => carousel;

    public Sprite? Avatar
    {
        set
        {
            if (carousel != null)
                carousel.SetAvatar(value);
            else
                frame.Picture.Sprite = value ?? GameLoop.Current.Pictures[Art.Avatars.Nobody];
        }
    }

    public string Username
    {
        get => _username;
        set
        {
            _username = value;
            ShowName();
        }
    }

    /// <summary>Without an address there is no cup.</summary>
    public string? CupPreview
    {
        set => cup.AssetName = value;
    }

    /// <summary>What the server calls the dice in the cup.</summary>
    public string? Dice
    {
        set => cup.Dice = value;
    }

    /// <summary>His name is seen.</summary>
    public bool TextVisible
    {
        set => textName.Alpha = value ? 1 : 0;
    }

    /// <summary>He shakes his cup: he can't wait.</summary>
    public void Rattle() => cup.Rattle();

    public void SetLeague(int leagueId)
    {
        _league = _leagues.GetConfig(leagueId)?.Frame;
        ShowFrame();
    }

    /// <summary>The highest league has none, which is below 0.</summary>
    public void SetRank(int rank)
    {
        _rank = rank;
        ShowFrame();
    }

    /// <summary>He is there: the faces slow down to his.</summary>
    public void SetPlayer()
    {
        _isShowing = true;
        carousel?.StopCarousel(instantly: false);
        ShowName();
        ShowFrame();
    }

    public void SetSearchingPlayer()
    {
        SetNobody();
        if (carousel is { IsRunning: false })
            carousel.StartCarousel();
    }

    /// <summary>Nobody is there, and nothing turns for that.</summary>
    public void SetNobody()
    {
        if (carousel == null)
            return;
        _isShowing = false;
        ShowName();
        ShowFrame();
    }

    private void ShowName()
    {
        if (_isShowing)
            textName.Plain = _username;
        else
            textName.Text = $"{ScriptLocalization.searching}...";
    }

    private void ShowFrame()
    {
        frame.League = _isShowing ? _league : VersusPlates.Porthole;
        frame.RankNumber = _isShowing ? _rank : 0;
    }
}
