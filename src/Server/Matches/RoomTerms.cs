using Protocol;
using Protocol.Matches;
using Server.Settings;
using static Protocol.NetworkCodes.RoomCreation;

namespace Server.Matches;

/// <summary>Checks what a client asks of a new room, and completes its properties from the settings.</summary>
internal sealed class RoomTerms(Office office)
{
    private const string BadRoom = "BAD_ROOM";

    private static readonly MatchTerms _levelTooLow = new(NetworkCodes.CustomErrors.LEVEL_TOO_LOW, Table.Empty);

    private readonly MatchSettings _matches = office.Settings.Matches;
    private readonly TableSettings _tables = office.Settings.Tables;
    private readonly FeatureLevels _features = office.Settings.Features;

    public MatchTerms Of(Table asked, int seats, int accountId)
    {
        if (!asked.TryGet(Bet, out int bet))
            return new MatchTerms(BadRoom, Table.Empty);
        var tournament = asked[Tournament] as string is { Length: > 0 } id ? id : null;
        var terms = (tournament, seats) switch
        {
            (not null, 1) => OfTournament(tournament, bet, accountId),
            (null, 1) => OfRisk(asked, bet, accountId),
            (null, 2) => OfDuel(asked, bet, accountId),
            _ => null,
        };
        if (terms is null)
            return new MatchTerms(BadRoom, Table.Empty);
        if (terms.Refusal is null && !CanPay(accountId, terms, bet))
            return new MatchTerms(NetworkCodes.CustomErrors.NOT_ENOUGH_MONEY, Table.Empty);
        return terms;
    }

    private MatchTerms? OfDuel(Table asked, int bet, int accountId)
    {
        if (_tables.Duel.Tables.FirstOrDefault(table => table.Bet == bet) is not { } table)
            return null;
        var level = office.Accounts.Read(accountId).Level;
        if (level < table.Level)
            return _levelTooLow;
        var terms = Complete(
            new Table { [Bet] = bet, [VsFriend] = asked[VsFriend] is true },
            _matches.Duel,
            (int)(bet * 2 * _tables.Duel.Rate),
            goal: 0);
        // The one who joins may have it though the other one hasn't.
        if (bet > 0 && office.Events.CombomaniaAt() is { } running)
            terms[RoomCustomPropertyNames.ActiveEvent] = running;
        return new MatchTerms(null, terms);
    }

    private MatchTerms? OfRisk(Table asked, int bet, int accountId)
    {
        var coefficient = asked[Coefficient] as float? ?? 1;
        var (index, multiplier) = _tables.Risk.Multipliers.Index().FirstOrDefault(one => one.Item.Coef == coefficient);
        if (multiplier is null || _tables.Risk.Tables.FirstOrDefault(table => table.Bet == bet) is not { } table)
            return null;
        var level = office.Accounts.Read(accountId).Level;
        if (level < table.Level || !_features.IsOpen(FeatureType.RiskGame, level) || !_features.IsOpen(RiskTables.LockOf(index), level))
            return _levelTooLow;
        var hasPowerDice = asked[UsePowerDice] as bool? ?? true;
        return new MatchTerms(null, Complete(
            new Table { [Bet] = bet, [UsePowerDice] = hasPowerDice, [Coefficient] = coefficient },
            _matches.Risk,
            (int)(bet * multiplier.Coef),
            hasPowerDice ? multiplier.ScoreWithPowerDice : multiplier.ScoreWithoutPowerDice));
    }

    private MatchTerms? OfTournament(string tournament, int bet, int accountId)
    {
        if (office.Tournaments.Find(tournament) is not { } stake)
            return new MatchTerms(NetworkCodes.CustomErrors.GAME_NOT_STARTED, Table.Empty);
        if (stake.Amount != bet)
            return null;
        if (!_features.IsOpen(FeatureType.Tournaments, office.Accounts.Read(accountId).Level))
            return _levelTooLow;
        var terms = Complete(new Table { [Bet] = bet, [Tournament] = tournament }, _matches.Tournament, bank: 0, goal: 0);
        terms[Currency] = (int)stake.Currency;
        terms[StandingsLine.Property] = office.Tournaments.Standing(tournament, accountId, 0).AsProperty();
        return new MatchTerms(null, terms);
    }

    private static Table Complete(Table terms, MatchSettings.Mode mode, int bank, int goal)
    {
        terms[LogicName] = NetworkCodes.GameName;
        terms[Bank] = bank;
        terms[Goal] = goal;
        terms[MaxRounds] = mode.MaxRounds;
        terms[ActionTimeout] = mode.ActionTimeout;
        if (!mode.PowerDice)
            terms[UsePowerDice] = false;
        return terms;
    }

    private bool CanPay(int accountId, MatchTerms terms, int bet)
    {
        var account = office.Accounts.Read(accountId);
        return bet <= (terms.Properties[Currency] is (int)RewardType.PowerDice ? account.PowerDice : account.Chips);
    }
}
