using System.Numerics;

namespace Play.Sweeps;

/// <summary>Pulls at things to the left and right.</summary>
internal sealed class Hand(TestPlayer player, Case one)
{
    private static readonly (int, int)[] _sizes = [(540, 960), (360, 640), (1600, 900), (400, 1200)];

    private Vector2 _at;

    private Vector2 Pixel => player.Game.View.ToPixel(_at);

    public void Waits(int frames)
    {
        for (; frames > 0; frames--)
            player.Passes(World.Step);
    }

    /// <summary>Wherever, how far and how fast it may be, and then he lets go.</summary>
    /// <param name="disturbs">Now and then something else happens meanwhile.</param>
    public void Pulls(Rect area, bool disturbs)
    {
        Moves(area.Min + area.Size * new Vector2(Share(), Share()));
        one.Tell($"{player.Now:0.00} down at {_at:0}");
        player.Game.Input.PointerDown(Pixel);
        Waits(one.Chance.Next(4));
        for (var left = one.Chance.Next(1, 5); left > 0; left--)
            PullsOn(disturbs);
        // Also far outside the window.
        player.Game.Input.PointerUp(one.Happens(12) ? new Vector2(-100_000) : Pixel);
        one.Tell("up");
        Waits(1);
    }

    public void Disturbs()
    {
        var what = one.Any(["arrow", "wheel", "size", "minimised", "news", "slow frame", "long wait"]);
        one.Tell(what);
        switch (what)
        {
            case "arrow":
                player.Game.Input.KeyDown(one.Any([Key.Left, Key.Right]));
                break;
            case "wheel":
                player.Game.Input.Wheel(Pixel, new Vector2(0, one.Any([-1, 1, Share() - 0.5f])));
                break;
            case "size":
                var (width, height) = one.Any(_sizes);
                player.Resizes(width, height);
                break;
            case "minimised":
                player.Minimises();
                Waits(one.Chance.Next(40));
                player.Restores();
                break;
            case "news":
                player.Becomes(account => account with { Chips = account.Chips + 1 });
                break;
            case "slow frame":
                player.Game.Frame(0.25);
                break;
            case "long wait":
                player.Passes(6);
                break;
        }
        Waits(one.Chance.Next(15));
    }

    private void PullsOn(bool disturbs)
    {
        var way = new Vector2(Share() * one.Any([200, 900, 900]) * one.Any([1, -1]), (Share() - 0.5f) * 200);
        var (from, frames) = (_at, 1 + (int)(MathF.Pow(Share(), 2) * 70));
        var disturbsAt = disturbs && one.Happens(3) ? one.Chance.Next(frames) : -1;
        one.Tell($"by {way:0} in {frames} frames");
        for (var i = 0; i < frames; i++)
        {
            Moves(from + way * (i + 1) / frames);
            Waits(1);
            if (i == disturbsAt)
                Disturbs();
        }
        // For about a sixth of a second it may still glide when he lets go.
        if (one.Happens(3))
            Waits(one.Chance.Next(1, 40));
    }

    private float Share() => one.Chance.NextSingle();

    private void Moves(Vector2 to)
    {
        _at = to;
        player.Game.Input.PointerMove(Pixel);
    }
}
