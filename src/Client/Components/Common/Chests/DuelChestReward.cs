namespace Components.Common;

/// <summary>A chest that a duel may bring.</summary>
/// <param name="Points">The total score that reaches it.</param>
/// <param name="Chest">Its kind, which is also the name of its pictures.</param>
public sealed record DuelChestReward(int Points, string Chest);
