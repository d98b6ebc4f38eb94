using Components.TournamentLobby;
using Protocol.Lobby;

namespace Components.GameOver;

/// <summary>The standings of the tournament, as many lines as have room. They come one after the other, the player's own last.</summary>
public sealed class RankingsView : Component
{
    private const int Rows = 5;
    private const float Gap = 20;
    private const double Interval = 0.12;
    private const float Rise = 60;
    private const float OwnGrowth = 1.03f;

    private readonly List<LeaderboardItemView> _views = [];
    private Node? _own;
    private Tween? _show;

    /// <summary>The rows' places, from the top.</summary>
    public IReadOnlyList<LeaderboardItemView> Views => _views;

    /// <summary>Lines beyond the last place have no room.</summary>
    public void Add(int index, RankItem item)
    {
        if (_views.ElementAtOrDefault(index) is not { } row)
            return;
        row.Node.Active = true;
        row.Show(new TournamentLeader(item.CurrentPosition, item.HighScore, item.Name, item.Avatar, item.IsLocalPlayer, 0), item.LeagueId, item.Rank);
        if (item.IsLocalPlayer)
            _own = row.Node;
    }

    public void Clear()
    {
        foreach (var row in _views)
            row.Node.Active = false;
        _own = null;
    }

    public void Hide()
    {
        _show?.Stop();
        foreach (var row in _views)
            (row.Node.Need<Group>().Alpha, row.Node.Scale) = (0, Vector2.One);
    }

    public void Show(Action onComplete)
    {
        Hide();
        var show = new Timeline();
        var start = 0.0;
        foreach (var row in _views.Where(row => row.Node.Active && row.Node != _own))
        {
            show.At(start, Appears(row.Node));
            start += Interval;
        }
        if (_own != null)
            show.At(start, Appears(_own)).At(start + 0.2, _own.ScaleTo(OwnGrowth, 0.3).Ease(Ease.OutBack));
        _show = show.On(Node).Ended(onComplete);
    }

    public void HurryUp() => _show?.Stop(StopAt.EndWithSteps);

    protected override void Joined()
    {
        for (var i = 0; i < Rows; i++)
        {
            var row = Node.Child($"Row{i}").Fasten(Anchors.Top, 0, -PlaceOf(i), LeaderboardItemView.Width, LeaderboardItemView.Height);
            row.Add<Group>();
            _views.Add(row.Add<LeaderboardItemView>());
        }
        Clear();
    }

    private static float PlaceOf(int index) => LeaderboardItemView.Height / 2 + index * (LeaderboardItemView.Height + Gap);

    private Tween Appears(Node row)
    {
        var place = new Vector2(0, -PlaceOf(_views.FindIndex(one => one.Node == row)));
        return new Timeline()
            .At(0, row.Need<Group>().FadeTo(1, 0.15))
            .At(0, row.MoveTo(place, 0.35).From(place - new Vector2(0, Rise)).Ease(Ease.OutBack))
            .On(row);
    }
}
