using System.Text.Json;

namespace Components.Banners;

/// <summary>One banner of the lobby's carousel.</summary>
/// <param name="Address">Of its template in the catalogue.</param>
/// <param name="Content">Fills its texts; "Header" names one of the game's texts.</param>
/// <param name="Press">What a click on it does.</param>
public sealed record SmallBanner(string Address, IReadOnlyDictionary<string, JsonElement> Content, ILive<int> TimeLeft, Action Press)
{
    /// <summary>A banner whose parameters are nothing but the key of its title.</summary>
    public SmallBanner(string address, string header, ILive<int> timeLeft, Action press)
        : this(address, new Dictionary<string, JsonElement> { [LobbyBanner.Header] = JsonSerializer.SerializeToElement(header) }, timeLeft, press)
    {
    }
}

/// <summary>What stands in the lobby's carousel behind the shop's offers. Features add and remove what is theirs.</summary>
public sealed class LobbyBanners
{
    public LiveList<SmallBanner> Events { get; } = new();
}
