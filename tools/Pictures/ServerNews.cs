using System.Text.Json;
using Components.Common;
using Core;
using Protocol;
using Protocol.Messages;
using Server.Settings;

namespace Pictures;

/// <summary>What the server tells on the way into the lobby, from its own settings.</summary>
internal static class ServerNews
{
    public static void Tell(Studio studio)
    {
        var settings = ServerSettings.Read(SettingsFolder.Default);
        var content = new Table
        {
            { 0, JsonSerializer.Serialize(settings.Tables.Risk) },
            { 1, JsonSerializer.Serialize(settings.Tables.Duel) },
            { 3, AssetFolder.Address },
            { 4, JsonSerializer.Serialize(settings.Chests.FreeRewards) },
            { 6, settings.Leagues.Leagues.Select(league => JsonSerializer.Serialize(league)).ToArray() },
            { 7, Array.Empty<string>() },
        };
        studio.Run(() =>
        {
            studio.Get<ServerResponseCache>().EventReceived(new ServerEvent(NetworkCodes.Master.RiskAndDuelSetup, content));
            foreach (var feature in settings.Features.Features)
                studio.Get<IFeatureLockLevels>().GetFeature(feature.FeatureType).UnlockLevel = feature.UnlockLevel;
        });
    }
}
