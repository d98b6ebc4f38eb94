using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Lobby.Requests;
using Server.Matches;
using Server.Settings;
using Server.Shop;

namespace Server.Events.PiggyBank;

/// <summary>
/// Every turn that a player ends fills his bank with power dice, and from a number of them on he may buy what is in it. What
/// he doesn't buy stays there, also when a run ends.
/// </summary>
internal sealed class PiggyBankEvent(ServerSettings settings, EventCalendar calendar) : ITimedEvent, IProductOwner
{
    private readonly EventSettings.PiggyBankRules _rules = settings.Events.PiggyBank;

    public EventTypeId Type => EventTypeId.PiggyBank;

    public Account Count(Account player, EventRun run, MatchResult match)
    {
        var bank = player.Events.PiggyBank;
        if (bank.BrokenIn == run.Id || bank.Dice >= _rules.Max)
            return player;
        var (steps, turns) = Math.DivRem(bank.Turns + match.Turns, _rules.TurnsPerDie);
        var dice = Math.Min(_rules.Max, bank.Dice + (steps * _rules.Step));
        return With(player, bank with { Dice = dice, Turns = dice == _rules.Max ? 0 : turns });
    }

    public decimal? PriceOf(string productId) =>
        productId == _rules.ProductId ? settings.Shop.DollarsFor(productId) : null;

    /// <summary>Who has paid gets at least what the bank is sold for, even if he did so twice.</summary>
    public (Account Player, IReadOnlyList<Reward> Rewards) Deliver(Account player, string productId) =>
        (With(player, new PiggyBankProgress(BrokenIn: calendar.Now(Type).Id)),
         [new Reward(RewardType.PowerDice, "PowerDice", Math.Max(_rules.Min, player.Events.PiggyBank.Dice))]);

    public PiggyBankState StateFor(Account player)
    {
        var bank = player.Events.PiggyBank;
        return new PiggyBankState(_rules.Min, _rules.Max, bank.Dice, _rules.TurnsPerDie, _rules.Step, _rules.ProductId, bank.BrokenIn == calendar.Now(Type).Id);
    }

    private static Account With(Account player, PiggyBankProgress bank) => player with { Events = player.Events with { PiggyBank = bank } };
}

internal sealed class PiggyBankInfo(PiggyBankEvent bank, TimedEvents events) : LobbyRequest<AskForPiggyBank, PiggyBankState>
{
    protected override PiggyBankState Answer(Session session, AskForPiggyBank asked) => bank.StateFor(events.Current(session.PlayerId));
}
