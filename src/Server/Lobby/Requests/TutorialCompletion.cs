using Protocol;
using Server.Accounts;
using Server.Loop;
using Server.Settings;

namespace Server.Lobby.Requests;

/// <summary>The player has finished the first lesson. He may say so again after a lost answer, or when he took it once more: the gift comes once.</summary>
internal sealed class TutorialCompletion(AccountBook accounts, EventSettings events, ServerLoop loop) : ILobbyRequest
{
    public byte Code => NetworkCodes.Master.TutorialCompletion;

    public Table Answer(Session session, Table content)
    {
        if (accounts.Get(session.PlayerId).DidTutorial)
            return new Table();
        var gift = events.ScriptedMatch.Rewards;
        accounts.Change(session.PlayerId, player => gift.Aggregate(player with { DidTutorial = true }, (one, reward) => one.With(reward)));
        // The answer goes first.
        loop.After(TimeSpan.Zero, () => session.Raise(NetworkCodes.Master.ShopRewards, Contents(gift)));
        return new Table();
    }

    private static Table Contents(IReadOnlyList<Reward> gift) => new()
    {
        { 0, true },
        { 1, gift.Select(reward => new Table { { 0, $"rewards/{reward.Type}" }, { 1, $"rewards/{reward.Type}" }, { 2, reward.Value }, { 3, (int)reward.Type } }).ToArray() },
        { 2, Array.Empty<Table>() },
    };
}
