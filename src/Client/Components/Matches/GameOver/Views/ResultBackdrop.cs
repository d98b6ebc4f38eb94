namespace Components.GameOver;

/// <summary>The light behind a result: it glows while the players come, and then feasts or grows calm.</summary>
/// <param name="x">Where the winner stands, from the middle.</param>
public sealed class ResultBackdrop(float x) : Component
{
    private const float Change = 0.4f;

    private const float LightBelowTop = 420;
    private const float LightSize = 2100;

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
        var glow = Node.Child("Glow").Fasten(Anchors.Top, x, -LightBelowTop, LightSize, LightSize);
        _backgroundGlow = glow.Add<Group>();
        glow.Panel(ResultPlates.GroundGlow);
        _gloom = Node.Child("Gloom").Fill().Panel(ResultPlates.Gloom);
        var rays = Node.Child("Rays").Fasten(Anchors.Top, x, -LightBelowTop, LightSize, LightSize);
        _feast = rays.Add<Group>();
        rays.Child("Wheel").Fill().Rays();
        var confetti = Node.Child("Confetti").Fasten(Anchors.Top, 0, -600, 1080, 1200);
        _confetti = confetti.Add(new Puppet { File = Figures.Confetti.File });
        ResetBackdrop();
    }
}
