using GameLogic;
using Protocol;
using Server.Lobby;
using Server.Settings;

namespace Server.Matches.Computer;

/// <summary>Finds a player run by the server who suits the one that waits.</summary>
internal sealed class Company(Office office)
{
    /// <summary>That of nobody: he can't become a friend.</summary>
    private const int NoId = 0;

    private readonly GenActions _actions = new(new Dice());
    private readonly OpponentSettings _settings = office.Settings.Opponents;

    /// <param name="accountId">The player who waits.</param>
    public ComputerOpponent For(int accountId, Contest contest) =>
        new(office, _actions, Introduce(office.Accounts.Read(accountId), contest), () => Strength(office.Accounts.Read(accountId), contest));

    /// <summary>Follows the player's results, so that everybody wins about half.</summary>
    private OpponentSettings.Strength Strength(MatchAccount account, Contest contest)
    {
        var mark = _settings.Mark.AtLeastFromBet
            .Where(rule => contest.Stake.Amount >= rule.Key)
            .Aggregate(account.OpponentMark, (mark, rule) => Math.Max(mark, rule.Value));
        var isMiddling = office.Chance.Next(50) >= Math.Abs(mark - 50);
        return _settings.Strengths[isMiddling ? OpponentSettings.Normal : mark < 50 ? OpponentSettings.Easy : OpponentSettings.Hard];
    }

    private Table Introduce(MatchAccount account, Contest contest)
    {
        // Nobody plays against his own face.
        var pictures = office.Settings.Avatars.Avatars.Select(avatar => AssetAddress.Of(avatar.Picture)).Where(picture => picture != account.Avatar).ToList();
        return new Table
        {
            [PlayerCustomPropertyNames.PlayerId] = NoId,
            [PlayerCustomPropertyNames.Name] = _settings.Names[office.Chance.Next(_settings.Names.Count)],
            [PlayerCustomPropertyNames.Avatar] = pictures[office.Chance.Next(pictures.Count)],
            [PlayerCustomPropertyNames.ChipsBalance] = contest.Stake.Amount * (10 + office.Chance.Next(30)),
            [PlayerCustomPropertyNames.PowerDiceBalance] = 3 + office.Chance.Next(10),
            [PlayerCustomPropertyNames.Bonuses] = Skins.Of(dice: 1 + office.Chance.Next(6), cup: 1 + office.Chance.Next(6)),
            [PlayerCustomPropertyNames.LadderStars] = Math.Max(0, account.Stars + office.Chance.Next(7) - 3),
            [PlayerCustomPropertyNames.Relations] = false,
            [PlayerCustomPropertyNames.RegisterDate] = $"{office.Timers.Today.AddDays(-office.Chance.Next(200)):yyyy-MM-dd}",
            [PlayerCustomPropertyNames.WinRate] = $"{42 + office.Chance.Next(16)}",
        };
    }
}
