using System.Text.Json.Serialization;

namespace Protocol.Web;

/// <param name="Viewer">An <see cref="AdvertViewer"/>.</param>
public sealed record BegunAdvert([property: JsonPropertyName("user")] string Viewer);

public sealed record AdvertTicket([property: JsonPropertyName("ticket")] string Ticket);

/// <summary>The client keeps it until the server has it.</summary>
/// <param name="Viewer">An <see cref="AdvertViewer"/>.</param>
/// <param name="Player">Who has watched, though another one may use the device by now. An earlier client doesn't say it: 0.</param>
public sealed record WatchedAdvert(
    [property: JsonPropertyName("user")] string Viewer,
    [property: JsonPropertyName("ticket")] string Ticket,
    [property: JsonPropertyName("player")] int Player = 0);

/// <summary>Who watches an advert, and for what: both go through the advert service as one text.</summary>
/// <param name="Device">The id of his device.</param>
/// <param name="Placement">One of <see cref="AdPlacementCodes"/>, filled in.</param>
public readonly record struct AdvertViewer(string Device, string Placement)
{
    public override string ToString() => Device.Replace(":", "%3A", StringComparison.Ordinal) + Placement;

    public static AdvertViewer? Read(string text) =>
        text.IndexOf('_', StringComparison.Ordinal) is >= 0 and var end ? new AdvertViewer(text[..end].Replace("%3A", ":", StringComparison.Ordinal), text[end..]) : null;
}
