namespace Assets.Sounds.Music;

/// <summary>Where the beats of a track fall.</summary>
/// <param name="tempo">Beats a minute.</param>
/// <param name="swing">Where in a beat its second half begins: 0.5 is straight, 0.67 a shuffle.</param>
public sealed class Groove(double tempo, double swing)
{
    public const int BeatsInBar = 4;

    public double Seconds(double beat)
    {
        var whole = Math.Floor(beat);
        var part = beat - whole;
        var swung = part < 0.5 ? part * 2 * swing : swing + (part - 0.5) * 2 * (1 - swing);
        return (whole + swung) * 60 / tempo;
    }
}
