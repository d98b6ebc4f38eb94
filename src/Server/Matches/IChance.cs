namespace Server.Matches;

/// <summary>Where the dice, and everything else left to chance, come from.</summary>
public interface IChance
{
    /// <returns>0 up to, but not including, the limit.</returns>
    int Next(int limit);
}
