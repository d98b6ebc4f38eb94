using Components.Ranking;

namespace Components.GameOver;

/// <summary>The strip with the badge of the player's league. It counts stars, or in the top league carries its name.</summary>
public sealed class LeaguePanelView : Component
{
    private const float Fade = 0.2f;

    /// <summary>Seconds for which a new league is called by its name.</summary>
    private const float Greeting = 1.8f;
    private const float StarPitch = 71;

    private readonly List<Image> _stars = [];
    private Group _panel = null!;
    private Group _row = null!;
    private Image _badge = null!;
    private Label _name = null!;
    private Badge _won = null!;
    private Badge _lost = null!;
    private Tween? _greeting;
    private StarsChangeType _change;

    /// <summary>As the show begins and as it ends.</summary>
    public LeagueViewConfig? CurrentLeague { get; set; }
    public LeagueViewConfig? NextLeague { get; set; }

    /// <summary>The lit stars, to be moved by who counts them.</summary>
    public Group StarsContent { get; private set; } = null!;
    public IReadOnlyList<Image> StarsImages => _stars;

    public void ResetPanel()
    {
        _greeting?.Stop();
        (_panel.Alpha, _won.Text, _lost.Text) = (0, "", "");
    }

    /// <param name="stars">Won or lost in this match.</param>
    /// <param name="hasStars">The row has some in the end.</param>
    public void Show(StarsChangeType change, int stars, bool hasStars)
    {
        _change = change;
        // A league without a star in it is known by its name alone.
        ShowLeague(CurrentLeague, isNamed: change == StarsChangeType.StarsEmpty || (change == StarsChangeType.StarsUp && !hasStars));
        _panel.FadeTo(1, Fade);
        _won.Text = stars > 0 ? $"+{stars}" : "";
        _lost.Text = stars < 0 ? $"{stars}" : "";
    }

    /// <summary>The badge of the new league, beside its first stars.</summary>
    public void ShowNextBadge()
    {
        ShowLeague(NextLeague, isNamed: _change == StarsChangeType.Legend);
        _badge.Node.ScaleTo(1, 0.35).From(new Vector2(1.5f)).Ease(Ease.OutBack);
    }

    /// <summary>The new league is greeted by its name; then its stars are shown again, if it has any.</summary>
    public void GreetNextLeague()
    {
        ShowLeague(NextLeague, isNamed: true);
        if (_change != StarsChangeType.Legend)
            _greeting = new Timeline()
                .At(Greeting, _name.FadeTo(0, Fade))
                .At(Greeting, _row.FadeTo(1, Fade))
                .On(Node);
    }

    protected override void Joined()
    {
        var height = Node.Size.Y;
        _panel = Node.Add<Group>();
        Node.Panel(LeaguePlates.StarStrip);
        var row = Node.Child("Row").Fill();
        _row = row.Add<Group>();
        var lit = row.Child("Stars").Fill();
        StarsContent = lit.Add<Group>();
        for (var i = 0; i < GameOverRankAnimationsView.StarsInLeague; i++)
        {
            var socket = row.Child($"Socket{i}").Fasten(Anchors.Left, 193 + i * StarPitch, 8, 62, 62);
            socket.Panel(LeaguePlates.StarSocket);
            socket.Index = i;
            _stars.Add(lit.Child($"Star{i}").Fasten(Anchors.Left, 193 + i * StarPitch, 8, 72, 72).Child("Light").Fill().Picture(Art.Icons.LeagueStar));
        }
        _badge = Node.Child("Badge").Fasten(Anchors.Left, 80, 5, height * 1.12f, height * 1.12f).Picture((Sprite?)null);
        _name = Node.Child("Name").Fill(170, 0, 40, 8).Label("", Letters.HeadingOnDark.Sized(54));
        _won = Badge.On(Node, Ramp.Green, 60);
        _lost = Badge.On(Node, Ramp.Coral, 60);
    }

    private void ShowLeague(LeagueViewConfig? league, bool isNamed)
    {
        _badge.Sprite = league?.LeagueIcon;
        _name.Text = league == null ? "" : GameLoop.Current.Terms.Text(league.Term);
        (_name.Alpha, _row.Alpha) = isNamed ? (1, 0) : (0, 1);
    }
}
