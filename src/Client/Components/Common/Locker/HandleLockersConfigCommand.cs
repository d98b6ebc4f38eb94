using System.Text.Json.Serialization;

namespace Components.Common;

/// <summary>Takes over the levels that the server has set.</summary>
public sealed class HandleLockersConfigCommand(GetResponseCommand getResponse, IFeatureLockLevels levels) : HandleResponseCommandRunnable(getResponse)
{
    protected override byte GetResponseCode() => NetworkCodes.Master.LockersSettings;
    protected override GetResponseCommand.ResponseType GetResponseType() => GetResponseCommand.ResponseType.OpCustom;

    protected override void Handle(Table response)
    {
        if (!response.ContainsKey(0))
            return;
        foreach (var feature in JsonSerialization.FromJson<LockersConfigData>(response.Get<string>(0)).Features)
            levels.GetFeature(feature.FeatureType).UnlockLevel = feature.UnlockLevel;
    }

    private sealed record LockersConfigData([property: JsonPropertyName("features"), JsonRequired] FeatureData[] Features);

    private sealed record FeatureData(
        [property: JsonPropertyName("featureType")] FeatureType FeatureType,
        [property: JsonPropertyName("unlockLevel")] int UnlockLevel);
}
