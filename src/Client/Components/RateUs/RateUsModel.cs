namespace Components.RateUs;

public sealed class RateUsModel
{
    /// <summary>The player is to be asked how he likes the game.</summary>
    public bool NeedToShow { get; set; }
}
