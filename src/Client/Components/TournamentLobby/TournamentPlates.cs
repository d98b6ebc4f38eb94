using Components.Ranking;

namespace Components.TournamentLobby;

/// <summary>What tournaments wear beside the plates of all rankings.</summary>
public static class TournamentPlates
{
    /// <summary>The card of a tournament, in the evening's purple.</summary>
    public static readonly Sprite Card = new Shape(48)
        .Shadow(Ink.Night900.Fade(0.5f), 16, 10)
        .Fill(Brush.Down(Colour.Of("#8C62D6"), Colour.Of("#5A34A0"), Colour.Of("#3A1B6E")))
        .Line(Ink.Line, 6, -3)
        .Line(Brush.Down(Colour.White.Fade(0.6f), Colour.White.Fade(0.12f)), 4, 4);

    /// <summary>Where the player himself stands.</summary>
    public static readonly Sprite Own = LeaguePlates.MedalRows[0];

    /// <summary>Parts the fields of the player's own standing.</summary>
    public static readonly Colour Line = Ink.Cocoa.Fade(0.3f);

    /// <summary>Every other row is a little darker, so that the eye stays on its line.</summary>
    private static readonly Sprite _evenRow = Plates.TileOf(Colour.Of("#F8E6C8"), Colour.Of("#F1D9B2"), Ink.Tan, 32);

    public static Sprite RowOf(int place) =>
        place <= LeaguePlates.MedalRows.Count ? LeaguePlates.MedalRows[place - 1]
        : place % 2 == 0 ? _evenRow
        : LeaguePlates.Row;

    /// <summary>The letters on that row.</summary>
    public static TextStyle LettersOf(int place, float size) =>
        place <= 3 ? new[] { Ramp.Gold, Ramp.Steel, Ramp.Bronze }[place - 1].Text(size) : Letters.Number.Sized(size);
}
