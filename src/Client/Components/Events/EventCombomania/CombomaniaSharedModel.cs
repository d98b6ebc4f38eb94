namespace Components.Events.Combomania;

/// <summary>What the table and the result share of Combomania.</summary>
public sealed class CombomaniaSharedModel
{
    /// <summary>Points that the player has earned in the match.</summary>
    public Live<int> EarnedPoints { get; } = new();

    /// <summary>The asset name of the run that the match counts for; empty for none.</summary>
    public Live<string> SkinAsset { get; } = new("");
}
