using Components.Collection;

namespace Components.Profile;

/// <summary>Whoever hasn't played much yet has the host's company below his short sheet. He stands in the light that waits for the player.</summary>
public sealed class HostOnStage : Component
{
    private const float Side = 680;
    private const float Least = 380;
    private const float Host = 500;

    /// <summary>Room below the sheet. Where there is too little he doesn't come.</summary>
    public float Room
    {
        set
        {
            Node.Active = value >= Least;
            Node.Scale = new Vector2(Math.Min(1, value / Side));
        }
    }

    protected override void Joined()
    {
        Node.Size = new Vector2(Side);
        Node.Pivot = new Vector2(0.5f, 0);
        Node.Child("Rays").Centre(2400, 2400, 0, -60).Panel(Plates.Rays);
        Node.Child("Light").Centre(1250, 1250, 0, -80).Panel(Plates.Glow).Alpha = 0.75f;
        Node.Child("Stage").Fasten(Anchors.Bottom, 0, 62, 620, 150).Picture(Art.Stage);
        Node.Child("Figure").Fasten(Anchors.Bottom, 0, Host / 2 + 26, Host, Host).Figure(Figures.Mascot.File, Figures.Mascot.Cheer);
        Node.Child("Sparkle").Fasten(Anchors.Bottom, 0, 300, 760, 620).Figure(Figures.Sparkle.File, Figures.Sparkle.Loop);
        Node.Child("Words").Fasten(Anchors.Top, 0, -74, 860, 148).Bubble(Letters.Heading.Sized(40), 0.5f).Term(Captions.Profile.Story);
    }
}
