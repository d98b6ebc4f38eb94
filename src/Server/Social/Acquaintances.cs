using Server.Accounts;

namespace Server.Social;

/// <summary>
/// Stands in for what two of the services know of their members. On a machine's own server all who have signed in by the same
/// one know each other; elsewhere they may be strangers, and nobody does.
/// </summary>
internal sealed class Acquaintances(AccountBook accounts, ServerOptions options)
{
    private const int Most = 100;

    /// <summary>The ids of the newest there.</summary>
    public IReadOnlyList<string> By(AccountType service) =>
        options.EndsWhenAloneFor is not null && service is AccountType.Vk or AccountType.Facebook ? accounts.KnownBy(service, Most) : [];
}
