namespace Components.GameOver;

/// <summary>The strip with the badge of the player's league. It counts stars, or in the top league carries its name.</summary>
public sealed class LeaguePanelView : Component
{
    private const float Fade = 0.2f;
    private const float StarPitch = 71;

    private readonly List<Image> _stars = [];
    private Group _panel = null!;
    private Group _sockets = null!;
    private Image _badge = null!;
    private Label _name = null!;
    private StarsChangeType _change;

    /// <summary>As the show begins and as it ends.</summary>
    public LeagueViewConfig? CurrentLeague { get; set; }
    public LeagueViewConfig? NextLeague { get; set; }

    /// <summary>The lit stars, to be moved by who counts them.</summary>
    public Group StarsContent { get; private set; } = null!;
    public IReadOnlyList<Image> StarsImages => _stars;

    public void ResetPanel() => _panel.Alpha = 0;

    public void Show(StarsChangeType change)
    {
        _change = change;
        ShowLeague(CurrentLeague, hasStars: change != StarsChangeType.StarsEmpty);
        _panel.FadeTo(1, Fade);
    }

    /// <summary>The badge changes with a spring.</summary>
    public void ShowNextLeague()
    {
        ShowLeague(NextLeague, hasStars: _change != StarsChangeType.Legend);
        _badge.Node.ScaleTo(1, 0.35).From(new Vector2(1.5f)).Ease(Ease.OutBack);
    }

    protected override void Joined()
    {
        var height = Node.Size.Y;
        _panel = Node.Add<Group>();
        Node.Panel(ResultPlates.LeagueStrip);
        var row = Node.Child("Sockets").Fill();
        _sockets = row.Add<Group>();
        var lit = Node.Child("Stars").Fill();
        StarsContent = lit.Add<Group>();
        for (var i = 0; i < GameOverRankAnimationsView.StarsInLeague; i++)
        {
            row.Child($"Socket{i}").Fasten(Anchors.Left, 193 + i * StarPitch, 8, 62, 62).Panel(ResultPlates.StarSocket);
            _stars.Add(lit.Child($"Star{i}").Fasten(Anchors.Left, 193 + i * StarPitch, 8, 72, 72).Child("Light").Fill().Picture(Art.Icons.LeagueStar));
        }
        _badge = Node.Child("Badge").Fasten(Anchors.Left, 80, 5, height * 1.12f, height * 1.12f).Picture((Sprite?)null);
        _name = Node.Child("Name").Fill(170, 0, 40, 8).Label("", Letters.HeadingOnDark.Sized(54));
    }

    private void ShowLeague(LeagueViewConfig? league, bool hasStars)
    {
        _badge.Sprite = league?.LeagueIcon;
        _name.Term(hasStars || league == null ? "" : league.Term);
        _sockets.Alpha = hasStars ? 1 : 0;
    }
}
