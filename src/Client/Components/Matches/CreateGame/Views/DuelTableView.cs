namespace Components.CreateGame;

/// <summary>A duel's table for players who climb the leagues: it shows the stars that are won and lost there.</summary>
public sealed class DuelTableView : DuelLeaguelessTableView
{
    private const float Gap = 22;
    private const float FieldWidth = (FieldsWidth - Gap) / 2;

    private Rating _win = null!;
    private Rating _lose = null!;
    private Node _loseRatingAdditional = null!;

    public override void UpdateView(AbstractTable table)
    {
        base.UpdateView(table);
        var duel = (DuelTable)table;
        _win.Show($"+{duel.DeltaStarsWin}", duel.DeltaStarsWin != 0);
        _lose.Show($"{duel.DeltaStarsLose}", duel.DeltaStarsLose != 0);
        _loseRatingAdditional.Active = duel.AdditionalLosePenalty;
    }

    protected override Node BuildRewards(Node content)
    {
        var stars = Field(content, "Stars", Captions.Creation.LeagueStars, FieldsLeft + FieldWidth + Gap, FieldWidth);
        _win = new Rating(stars.Child("Win"), Ink.WonOnCream, Captions.Creation.Win);
        _lose = new Rating(stars.Child("Loss"), Ink.LostOnCream, Captions.Creation.Loss);
        _loseRatingAdditional = _lose.Mark();
        return Field(content, "Rewards", Captions.Rewards, FieldsLeft, FieldWidth);
    }

    /// <summary>A star, how many of them, and after which end of the match.</summary>
    private sealed class Rating
    {
        private readonly Node _row;
        private readonly Label _count;

        public Rating(Node row, Colour colour, string caption)
        {
            _row = row.Centre(286, TableRewardView.Height);
            row.Child("Star").Fasten(Anchors.Left, 32, 0, TableRewardView.Height, TableRewardView.Height).Picture(Art.Icons.LeagueStar);
            _count = row.Child("Count").Fasten(Anchors.Left, 112, 0, 76, TableRewardView.Height).Label("", Letters.Number.Sized(48).In(colour));
            _count.Align = Align.Left;
            row.Child("End").Fasten(Anchors.Left, 222, -2, 138, TableRewardView.Height).Term(caption, Letters.Caption.Sized(30)).Align = Align.Left;
        }

        public void Show(string count, bool isShown) => (_count.Plain, _row.Active) = (count, isShown);

        /// <summary>Says that another defeat in a row costs more.</summary>
        public Node Mark()
        {
            var mark = _row.Child("More").Fasten(Anchors.Left, 54, 22, 34, 34);
            mark.Panel(Plates.Badge(Ramp.Coral));
            mark.Child("Sign").Fill().Label("!", Letters.OnSign.Sized(28));
            return mark;
        }
    }
}
