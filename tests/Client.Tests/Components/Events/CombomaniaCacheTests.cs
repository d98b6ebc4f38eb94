/*
 * Checks the short text in which the last seen state of the event is kept: that it is written and
 * read back alike, and when the screen may start from it and animate to the present state.
 */
using Components.Events.Combomania;
using Protocol.Lobby;

namespace Client.Tests.Components.Events;

public sealed class CombomaniaCacheTests
{
    /// <summary>
    /// 57 is the event, 3 the points, 10 the points required and 1 the level.
    /// </summary>
    private const string Seen = "57:3:10:1:0:11:00";

    [Fact]
    public void What_was_seen_is_kept_as_a_text()
    {
        Assert.Equal(Seen, CombomaniaCache.Of(57, State(1, 3, 10), secondStageVisited: false).ToString());
        Assert.Equal(Seen, CombomaniaCache.Read(Seen).ToString());
        Assert.Equal([CombomaniaRewardState.Claimed, CombomaniaRewardState.NotReached, CombomaniaRewardState.NotReached], new[] { 0, 1, 2 }.Select(CombomaniaCache.Read(Seen).StateOf));
    }

    /// <summary>
    /// The same level leads on if the points haven't fallen and the requirement is unchanged; a
    /// higher level does whatever its points, as with 0 of 20. Another event's text or a broken one
    /// leads nowhere, without an exception.
    /// </summary>
    [Theory]
    [InlineData(Seen, 1, 5, 10, true)]
    [InlineData(Seen, 1, 2, 10, false)]
    [InlineData(Seen, 1, 3, 12, false)]
    [InlineData(Seen, 0, 9, 10, false)]
    [InlineData(Seen, 2, 0, 20, true)]
    [InlineData("56:3:10:1:0:11:00", 1, 5, 10, false)]
    [InlineData("57:3:10", 1, 5, 10, false)]
    [InlineData("57:3:many:1:0:11", 1, 5, 10, false)]
    [InlineData("57:3:10:1:0:1", 1, 5, 10, false)]
    [InlineData("", 1, 5, 10, false)]
    public void The_screen_begins_with_it_where_it_leads_to_the_present_state(string text, int level, int points, int required, bool leads) =>
        Assert.Equal(leads, CombomaniaCache.Read(text).LeadsTo(57, State(level, points, required)));

    private static CombomaniaState State(int level, int points, int required) =>
        new(level, points, required, [new CombomaniaLevel([], true), new CombomaniaLevel([], false)], "", CombomaniaSecondStageStatus.NotAllowed, false);
}
