namespace GameUI;

/// <summary>What one round has brought, and which power dice helped. The round being played stands out.</summary>
public sealed class TurnHistoryItemView : ScrollItem
{
    private const float FadeTime = 0.3f;
    private const float MarkSize = 34;
    private const float WordSize = 26;

    /// <summary>How visible a round is that nobody has played yet.</summary>
    private const float Pale = 0.45f;

    private Group _standardGroup = null!;
    private Group _activeTurnGroup = null!;
    private Node _unDobrix = null!;
    private Node _doublePoints = null!;
    private Node _additionalRoll = null!;
    private Node _content = null!;
    private Label _reason = null!;
    private Tween? _activation;
    private bool _isCurrent;

    public Label TurnNumber { get; private set; } = null!;
    public Label Outcome { get; private set; } = null!;

    public bool UnDobrix { get => _unDobrix.Active; set => Mark(_unDobrix, value); }
    public bool DoublePoints { get => _doublePoints.Active; set => Mark(_doublePoints, value); }
    public bool AdditionalRoll { get => _additionalRoll.Active; set => Mark(_additionalRoll, value); }

    /// <summary>Stands above an outcome that doesn't explain itself; else empty.</summary>
    public string Reason
    {
        set
        {
            if (_reason.Text == value)
                return;
            _reason.Text = value;
            Arrange();
        }
    }

    /// <summary>The outcome is a word, which takes more room than a number.</summary>
    public bool IsWord { set => Outcome.Size = value ? WordSize : MatchPlates.RoundText.Size; }

    /// <summary>Nobody has played it yet: there is nothing to tell but its number.</summary>
    public bool IsAhead
    {
        set
        {
            Outcome.Shown = !value;
            _content.Group!.Alpha = value ? Pale : 1;
        }
    }

    public bool IsCurrent
    {
        get => _isCurrent;
        set
        {
            if (_isCurrent == value)
                return;
            _isCurrent = value;
            _activation?.Stop();
            _activation = Tweening.Of(Node, () => _activeTurnGroup.Alpha, Show, value ? 1 : 0, FadeTime);
        }
    }

    /// <summary>As a round that isn't being played, at once.</summary>
    public void ResetView()
    {
        _activation?.Stop();
        _isCurrent = false;
        Show(0);
    }

    protected override void Joined()
    {
        base.Joined();
        _content = Node.Child("Round").Fill();
        _content.Add<Group>();
        _standardGroup = Look("Standard", MatchPlates.Round, MatchPlates.RoundNumber);
        _activeTurnGroup = Look("Active", MatchPlates.RoundActive, MatchPlates.RoundNumberActive);
        TurnNumber = _content.Child("Number").Place(7, 9, 34, 32).Label("", MatchPlates.RoundNumberText);
        Outcome = _content.Child("Outcome").Fill().Label("", MatchPlates.RoundText);
        _reason = _content.Child("Reason").Fill(left: 40, top: 0, right: 0, bottom: 26).Label("", MatchPlates.RoundReason);
        _doublePoints = Picture("DoublePoints", Art.Table.DoublePoints);
        _additionalRoll = Picture("AdditionalRoll", Art.Table.ExtraRoll);
        _unDobrix = Picture("UnDobrix", Art.Table.SaveRoll);
        Arrange();
        Show(0);
    }

    private Group Look(string name, Sprite plate, Sprite number)
    {
        var look = _content.Child(name).Fill();
        look.Panel(plate);
        look.Child("Circle").Place(7, 9, 34, 34).Panel(number);
        return look.Add<Group>();
    }

    private Node Picture(string name, string picture)
    {
        var mark = _content.Child(name);
        mark.Picture(picture);
        mark.Active = false;
        return mark;
    }

    private void Mark(Node mark, bool shown)
    {
        if (mark.Active == shown)
            return;
        mark.Active = shown;
        Arrange();
    }

    /// <summary>Several signs lie half over each other, so that the score keeps its room.</summary>
    private void Arrange()
    {
        var right = 3f;
        foreach (var mark in new[] { _unDobrix, _additionalRoll, _doublePoints }.Where(mark => mark.Active))
        {
            mark.Fasten(Anchors.Right, -right - MarkSize / 2, 0, MarkSize, MarkSize);
            right += MarkSize * 0.55f;
        }
        Outcome.Node.Fill(left: 44, right: right > 3 ? right + MarkSize * 0.45f - 2 : 8, top: _reason.Text.Length > 0 ? 21 : 0, bottom: 0);
    }

    private void Show(float active)
    {
        _activeTurnGroup.Alpha = active;
        _standardGroup.Alpha = 1 - active;
        Outcome.Colour = Colour.Mix(MatchPlates.RoundText.Colour, Ink.Cocoa, active);
    }
}
