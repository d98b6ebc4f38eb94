namespace Components.Common;

/// <summary>
/// Pictures of rewards by their types. The first question loads the set; all wait for the same one. Each question may
/// have a limit, after which it ends cancelled; zero is none.
/// </summary>
public interface IIconsSpriteProvider
{
    /// <summary>For views that would rather stay empty than wait for ever.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    /// <returns>Null for a type that has no picture of its own.</returns>
    Task<Sprite?> GetIconMini(RewardType rewardType, CancellationToken token, TimeSpan cancelAfter = default);
    Task<Sprite?> GetIconBig(RewardType rewardType, CancellationToken token, TimeSpan cancelAfter = default);

    /// <summary>Hides the image until it has the picture.</summary>
    /// <returns>Whether it has one now.</returns>
    Task<bool> SetIconMini(Image image, RewardType rewardType, CancellationToken token, TimeSpan cancelAfter = default);
    Task<bool> SetIconBig(Image image, RewardType rewardType, CancellationToken token, TimeSpan cancelAfter = default);
}

/// <summary>A row of the set.</summary>
public sealed record TypedIconProvider
{
    public RewardType Type { get; init; }
    public Sprite? MiniIcon { get; init; }
    public Sprite? BigIcon { get; init; }
}

/// <summary>The set as the server has it. Of two rows for one type the first counts.</summary>
public sealed record LoadedScriptableIconsProvider(IReadOnlyList<TypedIconProvider> RewardReference)
{
    public Sprite? MiniIcon(RewardType type) => Find(type)?.MiniIcon;

    /// <summary>The small one where there is no big one.</summary>
    public Sprite? BigIcon(RewardType type) => Find(type) is { } row ? row.BigIcon ?? row.MiniIcon : null;

    private TypedIconProvider? Find(RewardType type) => RewardReference.FirstOrDefault(row => row.Type == type);
}

/// <summary>A set that can't be loaded leaves the questions of the moment without a picture; the next one tries again.</summary>
public sealed class IconsSpriteProvider(Clock clock) : RemoteAssetProvider<LoadedScriptableIconsProvider>, IIconsSpriteProvider, IDisposable
{
    private const string Address = "configuration/iconSprites";

    private TaskCompletionSource _loading = new();

    public Task<Sprite?> GetIconMini(RewardType rewardType, CancellationToken token, TimeSpan cancelAfter) =>
        Get(set => set.MiniIcon(rewardType), token, cancelAfter);

    public Task<Sprite?> GetIconBig(RewardType rewardType, CancellationToken token, TimeSpan cancelAfter) =>
        Get(set => set.BigIcon(rewardType), token, cancelAfter);

    public Task<bool> SetIconMini(Image image, RewardType rewardType, CancellationToken token, TimeSpan cancelAfter) =>
        Set(image, GetIconMini(rewardType, token, cancelAfter), token);

    public Task<bool> SetIconBig(Image image, RewardType rewardType, CancellationToken token, TimeSpan cancelAfter) =>
        Set(image, GetIconBig(rewardType, token, cancelAfter), token);

    public void Dispose()
    {
        Release();
        _loading.TrySetResult();
    }

    protected override void OnLoadSuccessful(LoadedScriptableIconsProvider result) => _loading.TrySetResult();
    protected override void OnLoadFailed() => _loading.TrySetResult();

    private async Task<Sprite?> Get(Func<LoadedScriptableIconsProvider, Sprite?> find, CancellationToken token, TimeSpan cancelAfter)
    {
        using var limit = cancelAfter > TimeSpan.Zero ? clock.Limit(cancelAfter.TotalSeconds, token) : Token.Link(token);
        if (!DidLoad && !InProgress)
        {
            Release();
            _loading = new TaskCompletionSource();
            AssetName = Address;
        }
        await _loading.Task.WaitAsync(limit.Token);
        return Result is { } set ? find(set) : null;
    }

    private static async Task<bool> Set(Image image, Task<Sprite?> coming, CancellationToken token)
    {
        // One that is there already is put in without a blink.
        if (!coming.IsCompletedSuccessfully)
            image.Shown = false;
        var icon = await coming;
        image.Shown = icon != null && !token.IsCancellationRequested;
        if (image.Shown)
            image.Sprite = icon;
        return image.Shown;
    }
}
