namespace Server.Matches;

/// <summary>The timed events, as far as they show at the table.</summary>
public interface ITimedEvents
{
    /// <summary>The asset name of the Combomania that runs now; null for none, or none at this level.</summary>
    /// <param name="level">A player's; by default any that has it.</param>
    string? CombomaniaAt(int level = int.MaxValue);
}
