using System.Text.Json.Serialization;
using Protocol.Lobby;

namespace Protocol.Web;

/// <summary>A link by which the player has come.</summary>
/// <param name="Kind"><see cref="Invitation"/>.</param>
public sealed record FollowedLink(
    [property: JsonPropertyName("uid")] string Device,
    [property: JsonPropertyName("cmd")] string Kind,
    [property: JsonPropertyName("dynamic_link")] string Link)
{
    public const string Invitation = "process_dynamic_link";

    /// <summary>In the link's query, the number of the player who invites.</summary>
    public const string InvitedBy = "invitedBy";

    /// <summary>The same for the mark of his server; earlier links have none.</summary>
    public const string From = "from";

    /// <returns>What the link's query says under that name, or null.</returns>
    public static string? Read(string link, string name) =>
        link.Split('?') is [_, var query, ..] ? query.Split('&').Select(part => part.Split('=')).FirstOrDefault(part => part[0] == name)?.ElementAtOrDefault(1) : null;
}

/// <param name="Name">That of the new friend.</param>
public sealed record LinkAnswer(
    [property: JsonPropertyName("status")] string Status,
    [property: JsonPropertyName("outcome")] LinkOutcome Outcome = LinkOutcome.Nothing,
    [property: JsonPropertyName("name")] string Name = "");
