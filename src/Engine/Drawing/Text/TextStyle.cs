namespace Engine;

/// <summary>How letters look, without their size in the sentence: a constant of the game's kit.</summary>
/// <param name="Size">Height of the letters in canvas units, as fonts count it.</param>
/// <param name="Outline">Drawn first, a little lower, in this colour; for text on coloured ground.</param>
/// <param name="Shadow">A copy 2 units lower; for text on dark ground.</param>
public sealed record TextStyle(float Size, Weight Weight, Colour Colour, Colour? Outline = null, Colour? Shadow = null);
