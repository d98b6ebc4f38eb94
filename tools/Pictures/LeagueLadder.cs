using System.Text.Json;
using Components.Common;
using Core;
using Protocol;
using Protocol.Messages;
using Server.Settings;

namespace Pictures;

/// <summary>The leagues as the server's settings have them.</summary>
internal static class LeagueLadder
{
    public static void Set(Studio studio)
    {
        var leagues = ServerSettings.Read(SettingsFolder.Default).Leagues.Leagues;
        string[] texts = [.. leagues.Select(league => JsonSerializer.Serialize(league))];
        studio.Run(() => studio.Get<ServerResponseCache>().EventReceived(new ServerEvent(
            NetworkCodes.Master.RiskAndDuelSetup, new Table { { 3, AssetFolder.Address }, { 4, """{"Rewards":[]}""" }, { 6, texts }, { 7, Array.Empty<string>() } })));
    }
}
