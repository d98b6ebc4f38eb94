namespace Components.CreateGame;

/// <summary>A duel's table for players to whom the leagues aren't open yet.</summary>
public class DuelLeaguelessTableView : AbstractTableView
{
    private Node _rewardsParent = null!;
    private Node _practiceInfoContent = null!;

    protected sealed override string Mode => "duel";
    protected sealed override Node RewardsParent => _rewardsParent;

    public override void UpdateView(AbstractTable table)
    {
        base.UpdateView(table);
        _practiceInfoContent.Active = table is DuelTable { PracticeTable: true };
        DefaultInfoContent.Active &= !_practiceInfoContent.Active;
    }

    protected sealed override void BuildInfo(Node content)
    {
        _rewardsParent = BuildRewards(content);
        _practiceInfoContent = Node.Child("Practice").Place(FieldsLeft, FieldsTop + 16, FieldsWidth, 270);
        _practiceInfoContent.Panel(CreationPlates.Field);
        _practiceInfoContent.Child("Text").Fill(40, 20, 40, 20).Term(Captions.Creation.Practice, Letters.Body.Sized(50), Fit.Wrap);
    }

    /// <returns>Where the rewards stand.</returns>
    protected virtual Node BuildRewards(Node content) => Field(content, "Rewards", Captions.Rewards, FieldsLeft, FieldsWidth, isColumn: false);
}
