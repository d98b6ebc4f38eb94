using Assets.Sounds.Instruments;

namespace Assets.Sounds;

/// <summary>The instruments by the names that recipes use, each brought to the same loudness.</summary>
public static class Orchestra
{
    private static readonly Dictionary<string, (double Gain, Func<Settings, IInstrument> Make)> Instruments = new()
    {
        ["accordion"] = (-7.5, settings => new Accordion(settings)),
        ["air"] = (6, settings => new Rubbed(settings, grain: 0)),
        ["bass"] = (-5, settings => new PluckedBass(settings)),
        ["bell"] = (-10, settings => new Struck(Material.Bell, settings)),
        ["brass"] = (-7, settings => new Brass(settings)),
        ["clay"] = (4.5, settings => new Struck(Material.Clay, settings)),
        ["coin"] = (-5, settings => new Struck(Material.Coin, settings)),
        ["creak"] = (-1, settings => new Creak(settings)),
        ["cymbal"] = (-1, settings => new Cymbal(settings)),
        ["felt"] = (6, settings => new Rubbed(settings, grain: 0.7)),
        ["glass"] = (-8, settings => new Struck(Material.Glass, settings)),
        ["glaze"] = (3, settings => new Struck(Material.Glaze, settings)),
        ["iron"] = (4, settings => new Struck(Material.Iron, settings)),
        ["ivory"] = (2.5, settings => new Struck(Material.Ivory, settings)),
        ["leather"] = (10, settings => new Struck(Material.Leather, settings)),
        ["marimba"] = (-7, settings => new Struck(Material.Marimba, settings)),
        ["paper"] = (20, settings => new Struck(Material.Paper, settings)),
        ["snap"] = (17, settings => new Struck(Material.Snap, settings)),
        ["snare"] = (5, settings => new Snare(settings)),
        ["spark"] = (15, settings => new Struck(Material.Spark, settings)),
        ["thud"] = (4, settings => new Struck(Material.Thud, settings)),
        ["vibraphone"] = (-7.5, settings => new Vibraphone(settings)),
        ["whistle"] = (-10, settings => new Whistle(settings)),
        ["wood"] = (6, settings => new Struck(Material.Wood, settings)),
    };

    public static IInstrument Find(string name, Settings settings) =>
        Instruments.TryGetValue(name, out var entry)
            ? new Balanced(entry.Make(settings), (float)Level.Factor(entry.Gain))
            : throw new FormatException($"there is no instrument '{name}'");

    private sealed class Balanced(IInstrument instrument, float gain) : IInstrument
    {
        public float[] Play(Note note)
        {
            var sound = instrument.Play(note);
            for (var i = 0; i < sound.Length; i++)
                sound[i] *= gain;
            return sound;
        }
    }
}
