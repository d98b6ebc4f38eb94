using Protocol.Lobby;

namespace Components.Collection;

public enum CollectionCategoryType { Cup = 0, Dice = 1 }

public enum CollectionItemState
{
    /// <summary>Parts are still missing.</summary>
    Locked = 0,
    Unlocked = 1,

    /// <summary>The player throws with it.</summary>
    Selected = 2,
}

public enum RarityType { Default = 0, Common = 1, Rare = 2, Epic = 3, VIP = 4, Unique = 5 }

/// <summary>A die or a cup that can be collected.</summary>
public sealed class CollectionItem(CollectionEntry entry)
{
    public const string DefaultRarity = "default";

    public int Id => entry.Id;

    /// <summary>A text's key.</summary>
    public string Name => entry.Name;
    public string Rarity => entry.Rarity;
    public RarityType RarityType => (RarityType)entry.RarityType;
    public CollectionCategoryType CategoryType => (CollectionCategoryType)entry.Category;

    /// <summary>Addresses of its picture and its body.</summary>
    public string Preview => entry.Preview;
    public string ModelPreview => entry.Model;
    public int TotalProgress => entry.Parts;
    public int CurrentProgress => entry.PartsOwned;

    /// <summary>What finding its last part brings.</summary>
    public RewardType RewardType => entry.RewardType;
    public int RewardAmount => entry.RewardAmount;

    public Live<bool> IsSelected { get; } = new(entry.IsSelected);

    /// <summary>The player has it and hasn't looked at it yet.</summary>
    public Live<bool> IsRecent { get; } = new(entry.IsRecent);

    public bool IsOwned => CurrentProgress >= TotalProgress;

    public CollectionItemState State => IsSelected.Value ? CollectionItemState.Selected : IsOwned ? CollectionItemState.Unlocked : CollectionItemState.Locked;
}

/// <summary>All dice and cups of the game, in the order in which they are shown, and what the player looks at.</summary>
public sealed class CollectionModel
{
    public const int CountInRow = 3;

    /// <summary>What is owned comes first, and among it the rarest.</summary>
    private static readonly RarityType[] _ranks = [RarityType.Default, RarityType.Unique, RarityType.VIP, RarityType.Epic, RarityType.Rare, RarityType.Common];

    public IReadOnlyList<CollectionItem> CupItems { get; private set; } = [];
    public IReadOnlyList<CollectionItem> DiceItems { get; private set; } = [];
    public IReadOnlyList<CollectionItem> CurrentItems => CurrentCategory.Value == CollectionCategoryType.Dice ? DiceItems : CupItems;
    public IEnumerable<CollectionItem> AllItems => CupItems.Concat(DiceItems);

    /// <summary>Rows of the category that is shown. Told also when there are as many others.</summary>
    public Live<int> GroupCount { get; } = new();
    public Live<CollectionCategoryType> CurrentCategory { get; } = new();
    public Live<CollectionItem?> CurrentItemPreview { get; } = new();

    /// <summary>Of the item that was tapped last.</summary>
    public int CurrentItemPreviewId { get; set; }

    public void Replace(IEnumerable<CollectionItem> items)
    {
        var sorted = items.OrderBy(item => item.State == CollectionItemState.Locked)
            .ThenBy(item => Array.IndexOf(_ranks, item.RarityType) is var rank and >= 0 ? rank : _ranks.Length).ToLookup(item => item.CategoryType);
        (CupItems, DiceItems) = ([.. sorted[CollectionCategoryType.Cup]], [.. sorted[CollectionCategoryType.Dice]]);
        CountRows();
    }

    public void Show(CollectionCategoryType category)
    {
        CurrentCategory.Value = category;
        CountRows();
    }

    private void CountRows()
    {
        var rows = (CurrentItems.Count + CountInRow - 1) / CountInRow;
        if (GroupCount.Value == rows)
            GroupCount.Tell();
        else
            GroupCount.Value = rows;
    }
}
