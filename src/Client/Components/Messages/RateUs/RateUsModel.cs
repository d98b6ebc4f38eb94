namespace Components.RateUs;

public enum RateUsState { None = 0, Disappointed = 1, Average = 2, Excellent = 3 }

public sealed class RateUsModel
{
    /// <summary>The player is to be asked how he likes the game.</summary>
    public bool NeedToShow { get; set; }

    /// <summary>What he has picked in the popup.</summary>
    public Live<RateUsState> RateUsState { get; } = new();
}
