using Components.Lobby;
using Protocol.Lobby;

namespace Components.ShopRewards;

/// <summary>What the player was given and hasn't seen yet, the newest on top.</summary>
public sealed class UnifiedRewardsResponsesStackModel(ToldGifts gifts)
{
    private readonly List<(string Id, Protocol.Lobby.ShopRewards Rewards)> _successfulResponses = [];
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

    public bool Has(Predicate<Protocol.Lobby.ShopRewards> which) => _successfulResponses.Exists(gift => which(gift.Rewards));

    /// <summary>For the one who shows it now.</summary>
    public Protocol.Lobby.ShopRewards PopTopResponse()
    {
        (_shown, var rewards) = _successfulResponses[^1];
        _successfulResponses.RemoveAt(Count - 1);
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
        _successfulResponses.Add((id, rewards));
        AreUnseen.Value = true;
    }

    public void Clear()
    {
        foreach (var gift in _successfulResponses)
            gifts.Forget(gift.Id);
        _successfulResponses.Clear();
        AreUnseen.Value = false;
    }

    /// <summary>The player has seen it on a screen of its own.</summary>
    public void Close(Predicate<Protocol.Lobby.ShopRewards> which)
    {
        var index = _successfulResponses.FindIndex(gift => which(gift.Rewards));
        if (index < 0)
            return;
        gifts.Close(_successfulResponses[index].Id);
        _successfulResponses.RemoveAt(index);
        AreUnseen.Value = !IsEmpty;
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
