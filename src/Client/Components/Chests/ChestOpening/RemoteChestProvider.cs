namespace Components.ChestOpening;

/// <summary>Loads the look of one chest. What can't be had within a moment gives way to the gift chest, which is always there.</summary>
public sealed class RemoteChestProvider : RemoteAssetInstantiator
{
    public const string DefaultAssetName = "ChestPrefab/free";

    private const double Patience = 3;

    public event Action<ChestBoxView>? OnLoaded;

    /// <param name="chest">Its kind.</param>
    public void Load(string chest)
    {
        AssetName = $"ChestPrefab/{chest}";
        if (!DidLoad)
            GameLoop.Current.Clock.After(Patience, () =>
            {
                if (InProgress)
                    AssetName = DefaultAssetName;
            });
    }

    protected override void OnLoadSuccessful(Node result) => OnLoaded?.Invoke(result.Need<ChestBoxView>());
    protected override void OnLoadFailed() => AssetName = DefaultAssetName;
}
