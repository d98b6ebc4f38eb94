namespace Components.Common;

/// <summary>A chest that a duel may bring.</summary>
/// <param name="Points">The total score that reaches it.</param>
/// <param name="Chest">Its kind, which is also the name of its pictures.</param>
public sealed record DuelChestReward(int Points, string Chest);

/// <summary>Addresses of the chests' pictures.</summary>
public static class ChestPictures
{
    /// <summary>For a chest whose own picture can't be had.</summary>
    public static readonly string Any = Of(Components.Chest.ChestNameCodes.FREE);

    /// <param name="chest">Its kind, in any letters.</param>
    public static string Of(string? chest) => "ChestPreview/" + chest?.ToLowerInvariant();

    /// <summary>Seen from the front.</summary>
    public static string Straight(string chest) => $"ChestPreview/{chest}_straight";
}
