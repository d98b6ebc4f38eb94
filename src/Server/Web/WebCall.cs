namespace Server.Web;

/// <param name="Path">Without host and query, decoded.</param>
public sealed record WebCall(string Method, string Path, string Body = "");
