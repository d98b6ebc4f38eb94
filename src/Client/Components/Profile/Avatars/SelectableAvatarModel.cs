namespace Components.Profile;

/// <param name="url">Address of its picture.</param>
public sealed class SelectableAvatarModel(int id, string url, bool isSelected, bool isRecent)
{
    public int Id => id;
    public string Url => url;

    /// <summary>The player wears it.</summary>
    public Live<bool> IsSelected { get; } = new(isSelected);

    /// <summary>The player hasn't had it for long.</summary>
    public Live<bool> IsRecent { get; } = new(isRecent);
}

/// <summary>The avatars among which the player can choose, in the server's order.</summary>
public sealed class SelectableAvatarCollectionModel
{
    public const int CountInRow = 3;

    /// <summary>Rows of the list.</summary>
    public Live<int> GroupCount { get; } = new();
    public LiveList<SelectableAvatarModel> Collection { get; } = new();
}
