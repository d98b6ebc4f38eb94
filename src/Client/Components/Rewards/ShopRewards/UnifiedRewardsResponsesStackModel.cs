namespace Components.ShopRewards;

/// <summary>What the player was given and hasn't seen yet, the newest on top.</summary>
public sealed class UnifiedRewardsResponsesStackModel
{
    private readonly Stack<Protocol.Lobby.ShopRewards> _successfulResponses = new();

    /// <summary>
    /// True while a feature shows screens of its own around a purchase; what comes meanwhile waits. Whoever sets it sets it
    /// back whatever happens.
    /// </summary>
    public bool AutoShowSuppressed { get; set; }

    /// <summary>From the moment a gift is here until the player has closed the last popup. His balances grow then.</summary>
    public Live<bool> AreUnseen { get; } = new();

    public bool IsEmpty => _successfulResponses.Count == 0;

    public Protocol.Lobby.ShopRewards PopTopResponse() => _successfulResponses.Pop();

    public void AddToStack(Protocol.Lobby.ShopRewards rewards)
    {
        _successfulResponses.Push(rewards);
        AreUnseen.Value = true;
    }

    /// <summary>A popup is gone.</summary>
    public void EndShowing() => AreUnseen.Value = !IsEmpty;
}
