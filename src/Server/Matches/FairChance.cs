using System.Security.Cryptography;

namespace Server.Matches;

/// <summary>Chance that nobody can predict.</summary>
public sealed class FairChance : IChance
{
    public int Next(int limit) => RandomNumberGenerator.GetInt32(limit);
}
