namespace Components.GameOver;

/// <summary>The ribbon that says how a match for one player ended.</summary>
/// <param name="term">What it says when it doesn't name a winner.</param>
public sealed class GameOverBanner(string term = "", float letters = ResultPlates.OutcomeSize) : FadingView
{
    private Label _bannerText = null!;

    public void SetWinner(bool? didWin) => _bannerText.ShowOutcome(didWin);

    protected override void Joined()
    {
        base.Joined();
        _bannerText = Node.Ribbon(Ramp.Coral, term, letters);
    }
}

internal static class ResultWords
{
    /// <summary>Nothing while nothing is known.</summary>
    public static void ShowOutcome(this Label label, bool? didWin)
    {
        if (didWin is { } won)
            label.Term(won ? Captions.Over.Winner : Captions.Over.Loser);
        else
            label.Text = "";
    }
}
