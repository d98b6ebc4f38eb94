namespace GameUI;

/// <summary>Rounds from this score on, and the moods in which the host takes them, in turn.</summary>
/// <param name="score">The least of the tier.</param>
/// <param name="skins">At least one.</param>
public sealed class ScoreInfo(int score, params string[] skins)
{
    private int _counter;

    public int Score => score;

    public string GetQueuedSkinName()
    {
        _counter = (_counter + 1) % skins.Length;
        return skins[_counter];
    }
}

/// <summary>Greets the end of a round by what it has brought.</summary>
/// <param name="skinsScores">By rising score.</param>
public sealed class GameScoreReactionsRendererView(Puppet figure, string animationName, params IReadOnlyList<ScoreInfo> skinsScores) : ReactionFigure(figure)
{
    public async Task RunAnimation(int score, CancellationToken token)
    {
        ResetSkeletonAnimation();
        if (!TrySetSkinBasedOnScore(score))
            return;
        await Play(animationName, token);
        ResetSkeletonAnimation();
    }

    /// <returns>False for a round that is worth no reaction.</returns>
    public bool TrySetSkinBasedOnScore(int score)
    {
        var tier = skinsScores.TakeWhile(info => info.Score <= score).LastOrDefault();
        if (tier != null)
            SetSkeletonSkin(tier.GetQueuedSkinName());
        return tier != null;
    }

    public void SetSkeletonSkin(string skin) => Figure.Skin = skin;
}
