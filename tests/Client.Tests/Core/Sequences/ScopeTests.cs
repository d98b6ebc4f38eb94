/*
 * Tests the life cycle of the two scoped sources, one handing out cancellation tokens and the
 * other a result to wait for. Both must be initialized before use, may be initialized again, which
 * ends what was handed out before, and are over after Dispose.
 */
namespace Client.Tests.Core;

public class ScopeTests
{
    [Fact]
    public void A_scope_ends_what_was_begun_in_it_and_can_begin_anew()
    {
        var scope = new SceneScopeCancellationSource();
        Assert.Throws<NullReferenceException>(() => scope.Token);
        // Disposing a scope that was never initialized must pass quietly, although reading its
        // token throws.
        scope.Dispose();

        scope.Initialize();
        var old = scope.Token;
        scope.Initialize();
        Assert.True(old.IsCancellationRequested);
        Assert.False(scope.Token.IsCancellationRequested);

        scope.Dispose();
        scope.Dispose();
        Assert.False(scope.IsAlive);
    }

    [Fact]
    public void A_scope_renewed_while_it_ends_is_over_all_the_same()
    {
        var scope = new SceneScopeCancellationSource();
        scope.Initialize();
        CancellationToken renewed = default;
        // The callback runs while Dispose cancels the token, so the scope is renewed in the middle
        // of its own end. Dispose must still win and cancel the renewed token too.
        scope.Token.Register(() =>
        {
            scope.Initialize();
            renewed = scope.Token;
        });

        scope.Dispose();

        Assert.False(scope.IsAlive);
        Assert.True(renewed.IsCancellationRequested);
    }

    [Fact]
    public async Task A_result_comes_once_and_inside_the_call_that_brings_it()
    {
        var choice = new ScopedCompletionSource<int>();
        // A result that comes before the source is armed is dropped without an error, while asking
        // for the task throws.
        choice.TrySetResult(1);
        var error = Assert.Throws<NullReferenceException>(() => { _ = choice.Task; });
        Assert.Equal(typeof(ScopedCompletionSource<int>).FullName + " is disposed or not initialized", error.Message);

        choice.Initialize();
        var heard = 0;
        // Hear runs up to its await at once, so it is already waiting when the result comes. It
        // must go on inside TrySetResult, which is why heard is checked without awaiting anything
        // first.
        var waiting = Hear();
        choice.TrySetResult(2);
        Assert.Equal(2, heard);
        choice.TrySetResult(3);
        Assert.Equal(2, await choice.Task);
        await waiting;

        async Task Hear() => heard = await choice.Task;
    }

    [Fact]
    public void A_wait_for_a_result_ends_with_its_token_with_its_source_or_when_the_source_is_armed_anew()
    {
        var choice = new ScopedCompletionSource<int>();
        using var token = new CancellationTokenSource();

        choice.Initialize(token.Token);
        var first = choice.Task;
        choice.Initialize(token.Token);
        var second = choice.Task;
        Assert.True(first.IsCanceled);

        token.Cancel();
        Assert.True(second.IsCanceled);
        // Armed with a token that is already cancelled, the source gives out a task that is
        // cancelled from the start.
        choice.Initialize(token.Token);
        Assert.True(choice.Task.IsCanceled);

        choice.Initialize();
        var last = choice.Task;
        choice.Dispose();
        Assert.True(last.IsCanceled);
        Assert.False(choice.IsAlive);
    }
}
