namespace Components.Ranking;

public sealed class RankingPopupView(Node itemsParent, PushButton closeButton) : Component
{
    private const float RowWidth = 924;
    private const float RowHeight = 164;

    private readonly List<RankItemView> _items = [];

    public PushButton CloseButton => closeButton;

    /// <summary>Puts the league on top of those that are there.</summary>
    public void CreateRankPreview(League league)
    {
        var row = itemsParent.Child($"League{league.Id}").Centre(RowWidth, RowHeight).Add(new RankItemView(isFirst: _items.Count == 0));
        row.Node.Index = 0;
        row.SetLeague(league.Id);
        foreach (var reward in league.Rewards)
            row.AddReward(reward);
        _items.Add(row);
    }

    /// <summary>Marks the league in which the player stands.</summary>
    public void ShowPlayer(int leagueId, string? avatarUrl, int rank) => _items.Find(item => item.LeagueId == leagueId)?.ShowPlayer(avatarUrl, rank);

    public void ResetItems()
    {
        foreach (var item in _items)
            item.Node.Destroy();
        _items.Clear();
    }

    protected override void Joined() =>
        itemsParent.Add(new Line { IsColumn = true, FitsContent = true, Gap = 26, Align = Align.Top, Padding = new Sides(0, 0, 20, 30) });
}
