using Components.Common;

namespace Play;

internal static class Balances
{
    /// <summary>What he is shown to own is what the server has booked.</summary>
    public static void AssertBalances(this TestPlayer player)
    {
        var shown = player.Get<IPlayerGlobalData>();
        var account = player.World.Server.Accounts.Get(shown.PlayerId);
        Assert.Equal((account.Chips, account.PowerDice, account.Gold), (shown.ChipsBalance, shown.PowerDiceBalance, shown.GoldBalance));
        // Behind a popup the bar waits with what has come.
        if (!player.IsSeen("Lobby_Bars/Chips") || player.Game.Run(() => BlurredBackground.Count.Value > 0))
            return;
        player.Passes(1);
        Assert.Equal(($"{account.Chips}", $"{account.PowerDice}", $"{account.Gold}"),
            (player.Reads("Lobby_Bars/Chips"), player.Reads("Lobby_Bars/PowerDice"), player.Reads("Lobby_Bars/Gold")));
    }
}
