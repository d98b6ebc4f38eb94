using Protocol;
using Server.Lobby;
using Server.Matches;
using Server.Settings;

namespace Server.Events;

/// <summary>
/// Players run by the server who stand in a leaderboard or a race beside real ones. Nothing is kept of them: the same seed
/// brings the same ones at any time, and after a restart.
/// </summary>
public sealed class Rivals(ServerSettings settings)
{
    /// <param name="seed">The number of a run, for example.</param>
    /// <param name="stars">Of the league ladder: they have up to twice as many.</param>
    public IReadOnlyList<Rival> Of(int seed, int count, int stars = 10)
    {
        var chance = new SeededChance(seed);
        var names = settings.Opponents.Names.ToList();
        var pictures = settings.Avatars.Avatars.ToList();
        var rivals = new List<Rival>();
        for (var i = 0; i < count; i++)
        {
            if (names.Count == 0)
                names.AddRange(settings.Opponents.Names);
            var name = names[chance.Next(names.Count)];
            names.Remove(name);
            // Few of them all look different.
            if (pictures.Count == 0)
                pictures.AddRange(settings.Avatars.Avatars);
            var picture = pictures[chance.Next(pictures.Count)];
            pictures.Remove(picture);
            rivals.Add(new Rival(name, AssetAddress.Of(picture.Picture), chance.Next(2 * stars + 1)));
        }

        return rivals;
    }
}

/// <param name="Avatar">An address, as accounts have it.</param>
/// <param name="Stars">Of the league ladder.</param>
public sealed record Rival(string Name, string Avatar, int Stars);
