namespace Components.GameOver;

/// <summary>The light behind a result: it glows while the players come, and then feasts or grows calm.</summary>
public sealed class ResultBackdrop : Component
{
    private const float Change = 0.4f;

    /// <summary>Place of the winner's light on the page, from its middle and its top.</summary>
    private static readonly Vector2 _light = new(-100, -420);

    private Group _backgroundGlow = null!;
    private Group _feast = null!;
    private Image _gloom = null!;
    private Puppet _confetti = null!;

    public void ResetBackdrop()
    {
        (_backgroundGlow.Alpha, _feast.Alpha, _gloom.Alpha) = (0, 0, 0);
        _confetti.Clear();
        _confetti.Node.Active = false;
    }

    public void Glow(float time) => _backgroundGlow.FadeTo(1, time);

    public void Tell(bool isWon)
    {
        if (!isWon)
        {
            _backgroundGlow.FadeTo(0, Change);
            _gloom.FadeTo(1, Change);
            return;
        }
        _feast.FadeTo(1, Change);
        _confetti.Node.Active = true;
        _confetti.Play(Figures.Confetti.Burst, ended: () => _confetti.Node.Active = false);
    }

    protected override void Joined()
    {
        Node.Panel(ResultPlates.Ground);
        var glow = Node.Child("Glow").Fasten(Anchors.Top, _light.X, _light.Y, 2100, 2100);
        _backgroundGlow = glow.Add<Group>();
        glow.Panel(ResultPlates.GroundGlow);
        _gloom = Node.Child("Gloom").Fill().Panel(ResultPlates.Gloom);
        var rays = Node.Child("Rays").Fasten(Anchors.Top, _light.X, _light.Y, 2100, 2100);
        _feast = rays.Add<Group>();
        rays.Child("Wheel").Fill().Rays();
        var confetti = Node.Child("Confetti").Fasten(Anchors.Top, 0, -600, 1080, 1200);
        _confetti = confetti.Add(new Puppet { File = Figures.Confetti.File });
        ResetBackdrop();
    }
}
