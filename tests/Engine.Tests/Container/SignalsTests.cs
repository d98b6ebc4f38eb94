namespace Engine.Tests;

public sealed class SignalsTests : IDisposable
{
    private readonly TestLoop _loop = new();
    private readonly List<string> _heard = [];
    private readonly Signals _root;
    private readonly Signals _scene;

    public SignalsTests()
    {
        _root = _loop.Game.Services.Signals;
        _scene = _loop.Container.Signals;
        _root.Declare(typeof(Far));
        _scene.Declare(typeof(Near));
    }

    public void Dispose() => _loop.Dispose();

    private class Far;
    private sealed class Farther : Far;
    private sealed record Near(int Number);
    private sealed class Unknown;

    [Fact]
    public void A_signal_reaches_all_listeners_of_the_nearest_container_that_declares_it()
    {
        _scene.On<Far>(_ => _heard.Add("scene"));
        _root.On<Far>(_ => _heard.Add("root"));
        _scene.Fire<Far>();
        Assert.Equal(["scene", "root"], _heard);

        _heard.Clear();
        _scene.Declare(typeof(Far));
        _scene.On<Far>(_ => _heard.Add("own"));
        _scene.Fire<Far>();
        _root.Fire<Far>();
        Assert.Equal(["own", "scene", "root"], _heard);
    }

    [Fact]
    public void Only_the_exact_type_is_heard_and_an_undeclared_one_is_an_error()
    {
        _root.Declare(typeof(Farther));
        _root.On<Far>(_ => _heard.Add("base"));
        _root.Fire<Farther>();
        Assert.Empty(_heard);
        var error = Assert.Throws<InvalidOperationException>(() => _scene.Fire<Unknown>());
        Assert.Contains(nameof(Unknown), error.Message);
        Assert.Contains("Test", error.Message);
        Assert.Throws<InvalidOperationException>(() => _root.Fire(new Near(1)));
    }

    [Fact]
    public void Delivery_is_to_a_copy_of_the_list_and_nested_signals_are_complete_first()
    {
        IDisposable? leaves = null;
        _scene.On<Near>(s =>
        {
            _heard.Add($"a{s.Number}");
            if (s.Number != 1)
                return;
            leaves!.Dispose();
            _scene.On<Near>(late => _heard.Add($"late{late.Number}"));
            _scene.Fire(new Near(2));
        });
        leaves = _scene.On<Near>(s => _heard.Add($"left{s.Number}"));
        _scene.On<Near>(s => _heard.Add($"b{s.Number}"));
        _scene.Fire(new Near(1));
        Assert.Equal(["a1", "a2", "b2", "late2", "b1"], _heard);
    }

    [Fact]
    public void If_listeners_fail_the_others_hear_it_and_the_first_error_reaches_the_caller()
    {
        _scene.On<Near>(_ => throw new InvalidOperationException("first"));
        _scene.On<Near>(_ => throw new InvalidOperationException("second"));
        _scene.On<Near>(_ => _heard.Add("heard"));
        Assert.Equal("first", Assert.Throws<InvalidOperationException>(() => _scene.Fire(new Near(1))).Message);
        Assert.Equal(["heard"], _heard);
        Assert.Contains("second", Assert.Single(_loop.TakeErrors()));
    }

    [Fact]
    public void Waiting_for_a_signal_ends_inside_its_fire()
    {
        using var source = new CancellationTokenSource();
        _loop.Run(() =>
        {
            var two = _scene.Next<Near>(s => s.Number == 2, default);
            var never = _scene.Next<Near>(s => s.Number == 9, source.Token);
            _scene.Fire(new Near(1));
            Assert.False(two.IsCompleted);
            _scene.Fire(new Near(2));
            Assert.True(two.IsCompletedSuccessfully);
            source.Cancel();
            Assert.True(never.IsCanceled);
        });
    }
}
