namespace Assets.Sounds;

/// <summary>What a recipe file asks for, ready to be played.</summary>
public sealed record Recipe
{
    public required string Name { get; init; }

    /// <summary>Seconds.</summary>
    public required double Length { get; init; }

    /// <summary>Decibels below the loudest sound of the game.</summary>
    public required double Level { get; init; }

    /// <summary>The end runs on into the beginning.</summary>
    public required bool Loops { get; init; }

    /// <summary>Loudness is the mean of a track, but the loudest moment of an effect.</summary>
    public required bool IsTrack { get; init; }

    /// <summary>How much of the room is heard, as a factor.</summary>
    public required double Room { get; init; }

    /// <summary>Seconds until the room is silent again.</summary>
    public required double Echo { get; init; }

    public required IReadOnlyList<(IInstrument Instrument, Note Note)> Notes { get; init; }
}
