using Protocol.Lobby;
using Server.Accounts;
using Server.Loop;
using Server.Settings;

namespace Server.Lobby.Requests;

/// <summary>The gift for the first lesson. It comes once, though a player may say more than once that he has finished.</summary>
internal sealed class TutorialCompletion(AccountBook accounts, EventSettings events, ServerLoop loop) : LobbyRequest<LessonFinished>
{
    protected override void Hear(Session session, LessonFinished asked)
    {
        if (accounts.Get(session.PlayerId).DidTutorial)
            return;
        var gift = events.ScriptedMatch.Rewards;
        accounts.Change(session.PlayerId, player => gift.Aggregate(player with { DidTutorial = true }, (one, reward) => one.With(reward)));
        // The answer goes first.
        loop.After(TimeSpan.Zero, () => session.Tell(new ShopRewards(true, [.. gift.Select(Shown)], [])));
    }

    private static PurchasedItem Shown(Reward reward) => new($"rewards/{reward.Type}", $"rewards/{reward.Type}", reward.Value, reward.Type);
}
