namespace Components.GameOver;

public sealed class DuelResultView
{
    public required MultiPlayerTopBox TopBox { get; init; }
    public required GameOverRewardsContentView Rewards { get; init; }
    public required GameOverButtons Buttons { get; init; }
    public required GameOverTextBubble LocalBubble { get; init; }
    public required GameOverTextBubble OpponentBubble { get; init; }

    /// <summary>Where events show what the match has done for them.</summary>
    public required WidgetRoot Widgets { get; init; }

    /// <summary>Hurries the show.</summary>
    public required Button Touch { get; init; }
}
