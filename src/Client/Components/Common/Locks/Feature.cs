namespace Components.Common;

/// <param name="Animate">Show how it opens; only ever with <paramref name="Unlocked"/>.</param>
public readonly record struct FeatureUnlockData(bool Unlocked, bool Animate);

/// <summary>One feature with the level that opens it.</summary>
public sealed class Feature(FeatureType type)
{
    private readonly Live<int> _unlockLevel = new();
    private readonly Subject<FeatureUnlockData> _unlocks = new();

    public FeatureType Type => type;

    public int UnlockLevel
    {
        get => _unlockLevel.Value;
        set => _unlockLevel.Value = value;
    }

    public ILive<int> UnlockLevelReactive => _unlockLevel;

    /// <summary>Whether it is open, each time somebody has looked.</summary>
    public Observable<FeatureUnlockData> UnlockObservable => _unlocks;

    public void TriggerUnlock(FeatureUnlockData data) => _unlocks.OnNext(data);
}
