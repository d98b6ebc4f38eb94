using Assets.Sounds;
using Assets.Sounds.Music;

namespace Assets.Tests.Sounds;

public class RecipeTests
{
    [Fact]
    public void One_line_can_be_a_run_of_notes()
    {
        var notes = Sound("length=1", "0.1 marimba D4 A4 D5 every=0.2 gain=-6 grow=6").Notes.Select(played => played.Note).ToArray();

        Assert.Equal([0.1, 0.3, 0.5], notes.Select(note => Math.Round(note.Time, 6)));
        Assert.Equal([293.66, 440, 587.33], notes.Select(note => Math.Round(note.Pitch, 2)));
        Assert.Equal([-6, -3, 0], notes.Select(note => Math.Round(Level.Decibels(note.Gain), 6)));
    }

    [Fact]
    public void A_thing_that_bounces_comes_down_softer_and_sooner()
    {
        var notes = Sound("length=1", "0 ivory bounces=4").Notes.Select(played => played.Note).ToArray();
        var gaps = notes.Zip(notes.Skip(1), (one, next) => next.Time - one.Time).ToArray();

        Assert.Equal(5, notes.Length);
        Assert.Equal(notes.OrderByDescending(note => note.Gain), notes);
        Assert.Equal(gaps.OrderDescending(), gaps);
    }

    [Fact]
    public void A_recipe_always_gives_the_same_sound()
    {
        string[] lines = ["length=0.5 level=-6 room=-15", "0 ivory times=40 within=0.3 bounces=2 spread=1", "0.1 air 900 for=0.3 to=2000"];

        Assert.Equal(Studio.Record(Sound(lines)).Left, Studio.Record(Sound(lines)).Left);
    }

    [Theory]
    [InlineData("0 marimbo D4", "Test, line 2: there is no instrument 'marimbo'")]
    [InlineData("0 marimba H4", "Test, line 2: 'H4' is neither a note nor a frequency")]
    [InlineData("0 marimba D4 gian=3", "Test, line 2: nothing here knows 'gian'")]
    [InlineData("0 marimba D4 gain=loud", "Test, line 2: 'gain=loud' needs a number")]
    public void A_slip_is_named_with_its_line(string line, string message) =>
        Assert.Equal(message, Assert.Throws<FormatException>(() => Sound("length=1", line)).Message);

    [Fact]
    public void What_would_clip_is_refused() =>
        Assert.Throws<InvalidDataException>(() => Studio.Record(Sound("length=1 level=9", "0 spark")));

    [Fact]
    public void A_score_plays_its_sections_in_order()
    {
        var recipe = ScoreReader.Read("Test",
        [
            "tempo=120 swing=0.6",
            "part tune vibraphone strum=0",
            "play verse verse2",
            "section verse",
            "harmony Dmaj7 | A7",
            "tune D4 - . F#4 | A4 - - -",
            "section verse2 from verse",
            "tune . . . . | . . . . . . . D5+A5",
        ]);
        var notes = recipe.Notes.Select(played => played.Note).ToArray();

        Assert.Equal(8, recipe.Length);
        Assert.Equal([293.66, 369.99, 440, 587.33, 880], notes.Select(note => Math.Round(note.Pitch, 2)));
        Assert.All(notes.Zip([0, 1.5, 2, 7.8, 7.8]), pair => Assert.Equal(pair.Second, pair.First.Time, 0.02));
        Assert.Equal(1, notes[0].Length, 0.05);
    }

    [Fact]
    public void A_line_that_does_not_fill_its_section_is_refused()
    {
        string[] lines = ["part tune marimba", "play verse", "section verse", "harmony D | A | D | A", "tune D4 | E4 | F4"];

        Assert.Contains("a line of 3 bars does not fill a section of 4", Assert.Throws<FormatException>(() => ScoreReader.Read("Test", lines)).Message);
    }

    [Fact]
    public void A_hand_finds_the_next_chord_close_by()
    {
        var hand = new Hand(3, 62);
        var grips = "Dmaj7 Bm7 Em7 A7 D6".Split(' ').Select(name => hand.Take(new Chord(name))).ToArray();

        Assert.All(grips.Zip(grips.Skip(1)), pair =>
            Assert.All(pair.First.Zip(pair.Second), finger => Assert.InRange(Math.Abs(finger.First - finger.Second), 0, 4)));
        Assert.Equal([1, 4, 7], grips[3].Select(key => key % 12).Order());
    }

    private static Recipe Sound(params string[] lines) => SoundReader.Read("Test", lines);
}
