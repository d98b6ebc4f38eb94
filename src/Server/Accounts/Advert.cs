namespace Server.Accounts;

/// <summary>The advert that a player watches, or has watched last.</summary>
/// <param name="Ticket">Names it; with it the reward is asked for.</param>
/// <param name="Placement">What it is watched for.</param>
/// <param name="IsRewarded">The reward was given, and asking again brings nothing.</param>
public sealed record Advert(string Ticket, string Placement, DateTimeOffset Begun, bool IsRewarded = false);
