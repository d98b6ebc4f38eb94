using Components.ConnectionManagement;
using Core;
using Server.Accounts;

namespace Playing;

// What the server knows of him.
public sealed partial class TestPlayer
{
    public int Id => Get<IPlayerGlobalData>().PlayerId;

    public Account Account => World.Server.Accounts.Get(Id);

    /// <summary>Makes something else of him while he is in the lobby, and waits until he has heard of it.</summary>
    public void Becomes(Func<Account, Account> account)
    {
        var heard = Game.Run(() => Get<WaitForInfoCommand>().Execute(default));
        World.Server.Accounts.Change(Id, account);
        Until(() => heard.IsCompleted, Patience, () => "Nobody tells him what has become of him.");
    }
}

public static class Accounts
{
    /// <summary>On a level whose rewards he has had.</summary>
    public static Account OnLevel(this Account account, int level) => account with { Level = level, RewardedLevel = level };
}
