using Protocol;
using Server.Matches;

namespace Server.Tests;

/// <summary>Judges nothing: writes down what the rooms tell, and lets a test act in a referee's place.</summary>
internal sealed class FakeReferees : IReferees
{
    public Office Office { get; private set; } = null!;

    public List<FakeReferee> All { get; } = [];

    public FakeReferees For(Office office)
    {
        Office = office;
        return this;
    }

    public MatchTerms Terms(Table asked, int seats, int accountId) => new(null, new Table
    {
        { "C0", asked["C0"] }, { "C1", asked["C1"] is true }, { "logicName", "dobrix" }, { "bank", 190 },
    });

    public IReferee Attend(IMatchRoom room)
    {
        var referee = new FakeReferee(room);
        All.Add(referee);
        return referee;
    }

    internal sealed class FakeReferee(IMatchRoom room) : IReferee
    {
        public IMatchRoom Room => room;

        public List<string> Heard { get; } = [];

        public bool TakesPlayers { get; set; } = true;

        public void Joined(IMatchSeat seat) => Heard.Add($"{seat.ActorNumber} joined");

        public void ReadyChanged(IMatchSeat seat) => Heard.Add($"{seat.ActorNumber} ready: {seat.IsReady}");

        public void Requested(IMatchSeat seat, byte eventCode, Table content) => Heard.Add($"{seat.ActorNumber} raised {eventCode} {content}");

        public void Dropped(IMatchSeat seat) => Heard.Add($"{seat.ActorNumber} dropped out");

        public bool IsPlaying => !TakesPlayers;

        public void Returned(IMatchSeat seat, bool isNew) => Heard.Add($"{seat.ActorNumber} returned");

        public void Left(IMatchSeat seat) => Heard.Add($"{seat.ActorNumber} left");
    }
}
