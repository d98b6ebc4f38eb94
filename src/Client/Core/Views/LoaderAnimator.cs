namespace Core;

/// <summary>A spinner that turns while something is awaited.</summary>
public sealed class LoaderAnimator : Component
{
    private Puppet _spinner = null!;

    /// <summary>Turns whenever its node is on.</summary>
    public bool AutoStart { get; init; }

    /// <summary>A die lies in its middle.</summary>
    public bool HasDie { get; init; }

    public void StartAnimation()
    {
        _spinner.Speed = 1;
        _spinner.Play(Figures.Spinner.Spin, loop: true);
    }

    public void StopAnimation() => _spinner.Speed = 0;

    protected override void Joined()
    {
        _spinner = Node.Spinner();
        StopAnimation();
        if (HasDie)
            Node.Child("Die").Centre(0.47f * Node.Size.X, 0.47f * Node.Size.Y).Picture(Art.Icons.Die);
    }

    protected override void On()
    {
        if (AutoStart)
            StartAnimation();
    }

    protected override void Off() => StopAnimation();
}
