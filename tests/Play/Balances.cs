namespace Play;

internal static class Balances
{
    /// <summary>What he is shown to own is what the server has booked.</summary>
    public static void AssertBalances(this TestPlayer player)
    {
        var shown = player.Get<IPlayerGlobalData>();
        var account = player.World.Server.Accounts.Get(shown.PlayerId);
        Assert.Equal((account.Chips, account.PowerDice, account.Gold), (shown.ChipsBalance, shown.PowerDiceBalance, shown.GoldBalance));
    }
}
