using Assets.Sounds;

namespace Assets.Tests.Sounds;

/// <summary>The files that the build made, measured.</summary>
public class SoundFilesTests
{
    private const double NearSilence = 0.004;

    /// <summary>Name, seconds, and decibels below <c>Win</c>, the loudest.</summary>
    public static TheoryData<string, double, double> Effects { get; } = new()
    {
        { "ButtonClick", 0.06, 10 },
        { "ButtonPlasticClick", 0.12, 10 },
        { "Slide", 0.18, 10 },
        { "CardShowed1", 0.35, 6 },
        { "CardShowed2", 0.45, 8 },
        { "CardShowed3", 0.4, 8 },
        { "CardDuplicated", 0.6, 6 },
        { "ChestArrival", 2.4, 3 },
        { "ChestOpening", 1.6, 4 },
        { "ChipsDrop", 0.8, 7 },
        { "Searching_Completed", 0.7, 6 },
        { "Searching_Opponent", 1, 14 },
        { "Searching_Opponent_Start", 0.4, 9 },
        { "Searching_Stopping", 2.8, 10 },
        { "RewardShowed", 0.4, 7 },
        { "Win", 2.6, 0 },
        { "Collect", 0.5, 6 },
        { "Combo", 0.5, 5 },
        { "DiceRoll1", 0.9, 6 },
        { "DiceRoll2", 0.8, 7 },
        { "DiceRoll3", 0.7, 8 },
        { "DiceShake1", 0.6, 7 },
        { "DiceShake2", 0.6, 8 },
        { "DiceShake3", 0.6, 9 },
        { "Dobrix", 0.9, 7 },
        { "FreeRoll", 0.9, 3 },
        { "PowerDiceRelease", 0.8, 4 },
        { "YourTurn", 1, 5 },
        { "ConnectionLost", 0.7, 7 },
        { "Pick", 0.08, 10 },
        { "Unpick", 0.08, 10 },
        { "FrameChange", 3.1, 2 },
        { "StarAppear", 0.2, 9 },
        { "StarMove", 0.18, 11 },
        { "RewardCollect", 0.7, 3 },
        { "LastSeconds", 0.12, 9 },
    };

    public static TheoryData<string> Loops { get; } = ["MusicLobby", "MusicGame", "Searching_Opponent"];

    [Theory]
    [MemberData(nameof(Effects))]
    public void An_effect_has_its_length_and_level_and_hurts_nobody(string name, double seconds, double belowWin)
    {
        var take = Read(name);

        Assert.Equal(seconds, take.Left.Length / 48000.0, 0.0001);
        Assert.Equal(Loudness.Loudest(Read("Win")) - belowWin, Loudness.Loudest(take), 0.2);
        AssertGentle(take);
    }

    [Theory]
    [InlineData("MusicLobby")]
    [InlineData("MusicGame")]
    public void A_track_lasts_two_minutes_and_stays_in_the_background(string name)
    {
        var take = Read(name);

        Assert.Equal(120 * 48000, take.Left.Length);
        Assert.Equal(Loudness.Loudest(Read("Win")) - 14, Loudness.Mean(take), 0.2);
        AssertGentle(take);
        Assert.All(take.Left.Chunk(4 * 48000), part => Assert.True(Peak(part) > 0.02, "four silent seconds"));
    }

    [Fact]
    public void An_effect_starts_and_ends_in_silence()
    {
        foreach (var name in Names(Effects).Except(Names(Loops)))
        {
            var take = Read(name);
            Assert.True(Math.Abs(take.Left[0]) < NearSilence, $"{name} starts with a click");
            Assert.True(Peak(take.Left[^48..]) < NearSilence, $"{name} ends with a click");
        }
    }

    [Theory]
    [MemberData(nameof(Loops))]
    public void A_loop_joins_without_a_jump(string name)
    {
        foreach (var side in (float[][])[Read(name).Left, Read(name).Right])
        {
            float[] around = [.. side[^480..], .. side[..480]];
            var steps = around.Zip(around.Skip(1), (one, next) => Math.Abs(next - one)).ToArray();
            Assert.True(steps[479] <= 1.2 * steps.Where((_, i) => i != 479).Max(), $"{steps[479]} from the end to the beginning");
        }
    }

    [Fact]
    public void Every_file_is_in_the_catalogue() => Assert.Equal(
        Names(Effects).Append("MusicGame").Append("MusicLobby").Order(StringComparer.Ordinal),
        Directory.GetFiles(Folder).Select(path => Path.GetFileNameWithoutExtension(path)).Order(StringComparer.Ordinal));

    private static IEnumerable<string> Names(TheoryData rows) => rows.Select(row => (string)row[0]);

    private static string Folder => Path.Combine(Output.Folder, "sounds");

    private static Take Read(string name) => WavReader.Read(Path.Combine(Folder, name + ".wav"));

    private static void AssertGentle(Take take)
    {
        Assert.InRange(Math.Max(Peak(take.Left), Peak(take.Right)), 0.05, 0.9);
        Assert.True(Treble(take.Left) < 0.01, $"{Treble(take.Left):P1} of the energy lies above 8 kHz");
    }

    private static float Peak(float[] samples) => samples.Max(Math.Abs);

    /// <summary>The share of the energy above 8 kHz.</summary>
    private static double Treble(float[] samples)
    {
        var (one, two) = (new Filter(8000, 0.54), new Filter(8000, 1.31));
        double high = 0, all = 0;
        foreach (var sample in samples)
        {
            var treble = two.High(one.High(sample));
            high += treble * treble;
            all += sample * sample;
        }

        return high / all;
    }
}
