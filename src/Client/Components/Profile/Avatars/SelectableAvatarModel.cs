namespace Components.Profile;

public interface ISelectableAvatarModel
{
    int Id { get; set; }

    /// <summary>Address of its picture.</summary>
    string Url { get; set; }

    /// <summary>The player hasn't had it for long.</summary>
    bool IsRecent { get; set; }

    /// <summary>The player wears it.</summary>
    bool IsSelected { get; set; }
}

public sealed class SelectableAvatarModel : ISelectableAvatarModel
{
    private readonly Live<bool> _isRecent = new();
    private readonly Live<bool> _isSelected = new();

    public int Id { get; set; }
    public string Url { get; set; } = "";
    public bool IsRecent { get => _isRecent.Value; set => _isRecent.Value = value; }
    public bool IsSelected { get => _isSelected.Value; set => _isSelected.Value = value; }

    public ILive<bool> IsRecentReactive => _isRecent;
    public ILive<bool> IsSelectedReactive => _isSelected;
}

public interface ISelectableAvatarCollectionModel
{
    /// <summary>Rows of the list.</summary>
    int GroupCount { get; set; }
    LiveList<ISelectableAvatarModel> Collection { get; }
}

/// <summary>The avatars among which the player can choose, in the server's order.</summary>
public sealed class SelectableAvatarCollectionModel : ISelectableAvatarCollectionModel
{
    public const int CountInRow = 3;

    private readonly Live<int> _itemsCount = new();

    public int GroupCount { get => _itemsCount.Value; set => _itemsCount.Value = value; }
    public LiveList<ISelectableAvatarModel> Collection { get; } = new();
    public ILive<int> ItemsCountReactive => _itemsCount;
}
