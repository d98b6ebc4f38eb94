using Components.Lobby;
using Protocol.Lobby;

namespace Components.ShopRewards;

/// <summary>What the player was given and hasn't seen yet, the newest on top.</summary>
public sealed class UnifiedRewardsResponsesStackModel(ToldGifts gifts)
{
    private readonly Stack<(string Id, Protocol.Lobby.ShopRewards Rewards)> _successfulResponses = new();
    private string _shown = "";

    /// <summary>
    /// True while a feature shows screens of its own around a purchase; what comes meanwhile waits. Whoever sets it sets it
    /// back whatever happens.
    /// </summary>
    public bool AutoShowSuppressed { get; set; }

    /// <summary>From the moment a gift is here until the player has closed the last popup. His balances grow then.</summary>
    public Live<bool> AreUnseen { get; } = new();

    public int Count => _successfulResponses.Count;

    public bool IsEmpty => Count == 0;

    public Protocol.Lobby.ShopRewards Top => _successfulResponses.Peek().Rewards;

    /// <summary>For the one who shows it now.</summary>
    public Protocol.Lobby.ShopRewards PopTopResponse()
    {
        (_shown, var rewards) = _successfulResponses.Pop();
        return rewards;
    }

    public void AddToStack(Protocol.Lobby.ShopRewards rewards)
    {
        if (!gifts.Take(out var id))
            return;
        if (Count == ToldGifts.Most)
        {
            gifts.Forget(id);
            return;
        }
        _successfulResponses.Push((id, rewards));
        AreUnseen.Value = true;
    }

    public void Clear()
    {
        while (_successfulResponses.TryPop(out var gift))
            gifts.Forget(gift.Id);
        AreUnseen.Value = false;
    }

    /// <summary>The player has seen what is shown.</summary>
    public void Close() => gifts.Close(_shown);

    /// <summary>It is gone. If he hasn't closed it, he is told of it again.</summary>
    public void EndShowing()
    {
        gifts.Forget(_shown);
        AreUnseen.Value = !IsEmpty;
    }
}
