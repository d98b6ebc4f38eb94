using Protocol;
using Server.Matches.Computer;

namespace Server.Matches;

/// <inheritdoc/>
public sealed class Referees(Office office) : IReferees
{
    private readonly Company _company = new(office);

    public MatchTerms Terms(Table asked, int seats, int accountId) => new RoomTerms(office).Of(asked, seats, accountId);

    public IReferee Attend(IMatchRoom room) => new Referee(office, _company, room);
}
