/*
 * Checks the observable value Live and the observable list LiveList: when observers hear
 * something, in which order, and what happens if one writes, joins, leaves or fails while others
 * are being told. Observers write to _heard, whose full order is then compared. Telling happens
 * inside the setter or list call, so no frame is needed. A TestLoop appears only where logged
 * errors are read or a task is awaited from loop code.
 */
namespace Engine.Tests;

public sealed class LiveTests
{
    private readonly List<string> _heard = [];

    [Fact]
    public void An_observer_hears_the_present_value_and_each_change_once()
    {
        var live = new Live<int>(1);
        using (live.Subscribe(v => _heard.Add($"{v}")))
        {
            live.Value = 2;
            // Setting an equal value tells nobody, while Tell repeats the present one regardless.
            live.Value = 2;
            live.Tell();
        }
        live.Value = 3;
        Assert.Equal(["1", "2", "2"], _heard);
    }

    [Fact]
    public void A_change_made_by_an_observer_waits_until_all_have_heard_the_present_one()
    {
        var live = new Live<int>();
        live.Subscribe(v =>
        {
            _heard.Add($"a{v}");
            if (v == 1)
            {
                // The value itself changes at once, as the next line reads, but telling it is put
                // off until b has heard 1. Both 2 and 3 are kept and told in turn.
                live.Value = 2;
                _heard.Add($"newest {live.Value}");
                live.Value = 3;
                live.Subscribe(late => _heard.Add($"c{late}"));
            }
        });
        live.Subscribe(v => _heard.Add($"b{v}"));
        // Drops the a0 and b0 heard on subscribing.
        _heard.Clear();
        live.Value = 1;
        // The one that joined meanwhile knows 3 already, and hears no more of 1 and 2.
        Assert.Equal(["a1", "newest 2", "c3", "b1", "a2", "b2", "a3", "b3"], _heard);
        live.Value = 4;
        Assert.Equal(["a4", "b4", "c4"], _heard[^3..]);
    }

    [Fact]
    public void Who_leaves_while_others_are_told_hears_nothing_more()
    {
        var live = new Live<int>();
        IDisposable? second = null;
        // Subscribing calls this at once with 0, while second is still null; the test for 1 keeps
        // it from being used too early.
        live.Subscribe(v => { if (v == 1) second!.Dispose(); });
        second = live.Subscribe(v => _heard.Add($"{v}"));
        live.Value = 1;
        Assert.Equal(["0"], _heard);
    }

    [Fact]
    public void An_observer_that_fails_is_logged_and_stays()
    {
        using var loop = new TestLoop();
        loop.Run(() =>
        {
            var live = new Live<int>();
            live.Subscribe(v =>
            {
                _heard.Add($"a{v}");
                if (v == 1)
                    throw new InvalidOperationException("broken");
            });
            live.Subscribe(v => _heard.Add($"b{v}"));
            live.Value = 1;
            live.Value = 2;
        });
        // The failure at 1 neither keeps b from hearing it nor ends the subscription of a, which
        // still hears 2.
        Assert.Equal(["a0", "b0", "a1", "b1", "a2", "b2"], _heard);
        Assert.Contains("broken", Assert.Single(loop.TakeErrors()));
    }

    [Fact]
    public void Operators_end_inside_the_setter()
    {
        using var loop = new TestLoop();
        loop.Run(() =>
        {
            var live = new Live<int>();
            var seven = live.FirstAsync(v => v == 7);
            live.Value = 6;
            Assert.False(seven.IsCompleted);
            live.Value = 7;
            // The task is complete as soon as the setter returns, without a frame in between.
            Assert.True(seven.IsCompletedSuccessfully);
        });
    }

    [Fact]
    public void A_list_changes_first_then_tells_the_change_then_the_count()
    {
        var list = new LiveList<string>();
        list.Added.Subscribe(a => _heard.Add($"+{a.Item}@{a.Index} of {list.Count}"));
        list.Removed.Subscribe(r => _heard.Add($"-{r.Item}@{r.Index} of {list.Count}"));
        list.Cleared.Subscribe(_ => _heard.Add($"cleared, {list.Count} left"));
        // Unlike a Live, this says nothing on subscribing; the first entry is the 1 after the
        // first Add.
        list.Counts.Subscribe(c => _heard.Add($"{c}"));
        list.Add("a");
        list.Insert(0, "b");
        Assert.True(list.Remove("a"));
        Assert.False(list.Remove("x"));
        // Sync hands over the items already there, here just b at 0.
        list.Sync((i, item) => _heard.Add($"there {item}@{i}"));
        list.Clear();
        list.Clear();
        // Count is up to date when a change is told, and Removed gives the index held before
        // removal. The second Clear is told again, but without a count, as 0 has not changed.
        Assert.Equal(["+a@0 of 1", "1", "+b@0 of 2", "2", "-a@1 of 1", "1", "there b@0", "cleared, 0 left", "0", "cleared, 0 left"], _heard);
    }
}
