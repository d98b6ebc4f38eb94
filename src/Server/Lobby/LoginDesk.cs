using System.Globalization;
using System.Text;
using Protocol;
using Protocol.Messages;
using Server.Accounts;

namespace Server.Lobby;

/// <summary>Checks who logs in. The client tells its player only of a version that is too old, and repeats the rest by itself.</summary>
public sealed class LoginDesk(AccountBook accounts, TestSignIn signIn, Version? lowestVersion)
{
    private const int LongestName = 40;
    private static readonly string[] _needed = [LoginParameters.UserId, LoginParameters.Version, LoginParameters.AccountType];

    /// <summary>The account that the player may use, or why there is none.</summary>
    public (Account? Account, string? Refusal) Enter(Login login)
    {
        var credentials = login.Credentials;
        if (login.ApplicationId.Length > 0)
            return Refuse("the application is another one");
        var missing = _needed.FirstOrDefault(name => credentials[name].Length == 0);
        if (missing is not null)
            return Refuse($"\"{missing}\" is missing");
        if (lowestVersion is not null && !(Version.TryParse(Padded(credentials[LoginParameters.Version]), out var version) && version >= lowestVersion))
            return Refuse(LoginRefused.VersionNotAllowed);

        var device = credentials[LoginParameters.UserId];
        if (!Identity.IsDeviceId(device) || credentials.UserId != device)
            return Refuse("the user id is damaged");
        if (!int.TryParse(credentials[LoginParameters.AccountType], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)
            || !Enum.IsDefined((AccountType)number))
            return Refuse("the account type is unknown");

        var account = accounts.Enter(
            Identify((AccountType)number, credentials[LoginParameters.AccountId], device),
            Name(credentials[LoginParameters.Name]));
        return (account, null);
    }

    private static (Account?, string?) Refuse(string why) => (null, why);

    /// <summary>"1.4" and "2" are versions too.</summary>
    private static string Padded(string version) => version.Contains('.', StringComparison.Ordinal) ? version : $"{version}.0";

    /// <summary>Others see the name, on one line and in its own direction.</summary>
    private static string Name(string asked) =>
        string.Concat(asked.EnumerateRunes().Where(letter => !IsCommand(letter)).Take(LongestName)).Trim();

    /// <summary>Signs that change what stands around them. Two joiners belong to words and emoji.</summary>
    private static bool IsCommand(Rune letter) => letter.Value is not (0x200C or 0x200D) && Rune.GetUnicodeCategory(letter)
        is UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator;

    /// <summary>
    /// An id that this server has not signed opens nothing. It may come from another server where the player has signed
    /// in, so he is not kept out: here he is a guest until he signs in again.
    /// </summary>
    private Identity Identify(AccountType type, string signedId, string device) =>
        type != AccountType.Guest && signIn.Verify(type, signedId) is { } id
            ? Identity.Social(type, id, device)
            : Identity.Guest(device);
}
