using Game.GameLogic.Game;

namespace GameUI;

/// <summary>A combination and the figure that greets it.</summary>
public sealed record RollComboReaction(Combination CombinationType, GameRollReactionRendererView Reaction);

/// <summary>Plays one reaction at a time: a new one cuts off the last.</summary>
public sealed class GameEventsReactionsView(
    GameScoreReactionsRendererView gameScoreReactionsView,
    GameDobrixReactionRendererView dobrixReaction,
    GameBonusRollReactionRendererView bonusRollReaction,
    params IReadOnlyList<RollComboReaction> rollComboReactions) : Component, IGameEventsReactionsView
{
    private CancellationTokenSource? _animationTokenSource;

    public Task RunScoreAnimation(int score, CancellationToken token) => Run(token, async ctx =>
    {
        ResetSkeletonAnimations();
        await gameScoreReactionsView.RunAnimation(score, ctx);
        ResetSkeletonAnimations();
    });

    public Task RunRollAnimation(Combination combo, CancellationToken token) => Run(token, async ctx =>
    {
        ResetSkeletonAnimations();
        if (GetRollReaction(combo) is not { } reaction)
            return;
        await reaction.RunAnimation(ctx);
        ResetSkeletonAnimations();
    });

    public Task RunDobrixAnimation(bool show, CancellationToken token) => Run(token, ctx =>
    {
        if (show)
            ResetSkeletonAnimations();
        return dobrixReaction.RunAnimation(show, ctx);
    });

    public Task RunBonusRollAnimation(bool show, CancellationToken token) => Run(token, ctx =>
    {
        if (show)
            ResetSkeletonAnimations();
        return bonusRollReaction.RunAnimation(show, ctx, token);
    });

    public void ResetSkeletonAnimations()
    {
        gameScoreReactionsView.ResetSkeletonAnimation();
        dobrixReaction.ResetSkeletonAnimation();
        bonusRollReaction.ResetSkeletonAnimation();
        foreach (var reaction in rollComboReactions)
            reaction.Reaction.ResetSkeletonAnimation();
    }

    public GameRollReactionRendererView? GetRollReaction(Combination combo) =>
        rollComboReactions.FirstOrDefault(reaction => reaction.CombinationType == combo)?.Reaction;

    private async Task Run(CancellationToken token, Func<CancellationToken, Task> reaction)
    {
        using var ctx = GetTokenSourceForAnimation(token);
        try
        {
            await reaction(ctx.Token);
        }
        catch (OperationCanceledException)
        {
            // Another reaction has begun, or the table is gone.
        }
        catch (Exception error)
        {
            GameLoop.Current.Log.WarnOnce("A reaction could not be shown", error);
        }
    }

    private CancellationTokenSource GetTokenSourceForAnimation(CancellationToken token) =>
        Token.Link(Life, Token.Renew(ref _animationTokenSource), token);
}
