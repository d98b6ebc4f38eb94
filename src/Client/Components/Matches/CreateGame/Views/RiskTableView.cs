namespace Components.CreateGame;

/// <summary>A table at which one plays alone for a goal.</summary>
public sealed class RiskTableView : AbstractTableView
{
    private Node _rewardsParent = null!;

    protected override string Mode => "risk";
    protected override Node RewardsParent => _rewardsParent;

    protected override void BuildInfo(Node content) =>
        _rewardsParent = Field(content, "Rewards", Captions.Rewards, FieldsLeft, FieldsWidth, isColumn: false);
}
