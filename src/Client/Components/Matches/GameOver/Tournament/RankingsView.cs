namespace Components.GameOver;

/// <summary>The standings of the tournament, as many lines as have room.</summary>
public sealed class RankingsView : FadingView
{
    private const int Rows = 5;
    private const float RowHeight = 108;
    private const float Gap = 14;

    private readonly List<RankItemView> _views = [];

    /// <summary>The rows' places, from the top.</summary>
    public IReadOnlyList<RankItemView> Views => _views;

    protected override void Joined()
    {
        base.Joined();
        for (var i = 0; i < Rows; i++)
            _views.Add(Node.Child($"Row{i}").Fasten(Anchors.Top, 0, -(RowHeight / 2 + i * (RowHeight + Gap)), Node.Size.X, RowHeight).Add<RankItemView>());
    }
}

/// <summary>One line: place, picture in the frame of the league, score. The player's own is golden.</summary>
public sealed class RankItemView : Component
{
    private const float LocalPlayerCurrentPositionFontSize = 60;
    private const float RemotePlayerCurrentPositionFontSize = 50;

    private static readonly Ramp[] _medals = [Ramp.Gold, Ramp.Silver, Ramp.Bronze];

    private Image _plate = null!;
    private Image _medal = null!;
    private Label _currentPosition = null!;
    private Label _highScore = null!;
    private Image _avatarBlur = null!;
    private AvatarFrame _frame = null!;

    public Image Avatar => _frame.Picture;
    public GameOverLeagueView LeagueComponent { get; private set; } = null!;

    public void UpdateView(int currentPosition, int highScore, bool isLocalPlayer, int leagueId, int rank)
    {
        var letters = isLocalPlayer ? Ramp.Gold.Text(RemotePlayerCurrentPositionFontSize) : Letters.Number.Sized(RemotePlayerCurrentPositionFontSize);
        var medal = _medals.ElementAtOrDefault(currentPosition - 1);
        _plate.Sprite = isLocalPlayer ? LobbyPlates.Chosen : LobbyPlates.Choice;
        _medal.Sprite = medal == null ? null : Plates.Badge(medal);
        (_currentPosition.Style, _highScore.Style) = (medal?.Text(0) ?? letters, letters);
        _currentPosition.Size = isLocalPlayer ? LocalPlayerCurrentPositionFontSize : RemotePlayerCurrentPositionFontSize;
        _currentPosition.Number(currentPosition);
        _highScore.Number(highScore);
        _avatarBlur.Shown = isLocalPlayer;
        LeagueComponent.SetLeague(leagueId);
        LeagueComponent.SetRank(rank);
    }

    protected override void Joined()
    {
        var height = Node.Size.Y;
        _plate = Node.Panel(LobbyPlates.Choice);
        _medal = Node.Child("Medal").Fasten(Anchors.Left, 86, 0, 88, 88).Picture((Sprite?)null);
        _currentPosition = Node.Child("Place").Fasten(Anchors.Left, 86, 0, 130, height).Label("", Letters.Number);
        var avatar = Node.Child("Avatar").Fasten(Anchors.Left, 230, 0, 104, 104);
        _avatarBlur = avatar.Child("Blur").Centre(170, 170).Panel(Plates.Glow);
        _frame = avatar.Child("Frame").Fill().Add<AvatarFrame>();
        LeagueComponent = _frame.Node.Add(new GameOverLeagueView(_frame));
        _highScore = Node.Child("Score").Fasten(Anchors.Right, -220, 0, 360, height).Label("", Letters.Number);
        _highScore.Align = Align.Right;
    }
}
