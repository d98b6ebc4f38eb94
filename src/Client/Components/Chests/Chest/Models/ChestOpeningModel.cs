using Components.ShopRewards;

namespace Components.Chest;

public enum ChestOpeningState
{
    /// <summary>Its chest isn't there yet.</summary>
    Start = 0,
    Dropping = 1,
    WaitingForTap = 2,
    Opening = 3,
    ShowingPrizes = 4,
    End = 5,
}

/// <summary>A chest that the server has opened: all of it is in the player's account already.</summary>
/// <param name="Id">By which the server knows it, see <see cref="ToldGifts"/>.</param>
public sealed record OpenedChest(string Id, string Name, IReadOnlyList<PrizeCardModel> Prizes);

/// <summary>What the opening scene shows.</summary>
public sealed class ChestOpeningModel(ToldGifts gifts)
{
    private readonly Queue<OpenedChest> _waiting = [];
    private string _id = "";

    /// <summary>The kind of the chest that is shown, in small letters; empty for none.</summary>
    public Live<string> ChestName { get; } = new("");
    public Live<ChestOpeningState> ChestOpeningState { get; } = new();

    /// <summary>The card that was dealt last; -1 before the first.</summary>
    public Live<int> CurrentPrizeIndex { get; } = new(-1);
    public IReadOnlyList<PrizeCardModel> Prizes { get; private set; } = [];

    /// <summary>A press of the back key. The scene answers whether it was meant for the chest.</summary>
    public Func<bool>? PressBack { get; set; }

    public bool IsShown => ChestName.Value.Length > 0;

    /// <summary>One is shown, or waits until it can be.</summary>
    public bool IsDue => IsShown || _waiting.Count > 0;

    /// <summary>The lobby's home lies below and takes taps again afterwards.</summary>
    public bool ReturnsToLobby { get; set; }

    /// <summary>It comes when those before it have been looked at.</summary>
    public void Add(OpenedChest chest)
    {
        if (_waiting.Count < ToldGifts.Most)
            _waiting.Enqueue(chest);
        else
            gifts.Forget(chest.Id);
    }

    /// <returns>False when there is none.</returns>
    public bool ShowNext()
    {
        // The same kind of chest twice is two chests.
        ChestName.Value = "";
        ChestOpeningState.Value = Chest.ChestOpeningState.Start;
        CurrentPrizeIndex.Value = -1;
        gifts.Forget(_id);
        _id = "";
        if (!_waiting.TryDequeue(out var chest))
            return false;
        (_id, Prizes) = (chest.Id, chest.Prizes);
        ChestName.Value = chest.Name;
        return true;
    }

    /// <summary>The player has looked at all that was in it.</summary>
    public void Close() => gifts.Close(_id);

    /// <summary>Something else takes the screen. What was in them is the player's all the same, and he sees it at his next visit.</summary>
    public void Clear()
    {
        foreach (var chest in _waiting)
            gifts.Forget(chest.Id);
        _waiting.Clear();
        ShowNext();
    }
}
