using System.Text.Json;
using Protocol;
using Server.Settings;

namespace Server.Lobby.Requests;

/// <summary>The settings that the client's screens are built from, and where it finds pictures.</summary>
internal sealed class RiskAndDuelSetup(ServerSettings settings) : ILobbyRequest
{
    private readonly string _risk = JsonSerializer.Serialize(settings.Tables.Risk, SettingsJson.Default.RiskTables);
    private readonly string _duel = JsonSerializer.Serialize(settings.Tables.Duel, SettingsJson.Default.DuelTables);
    private readonly string _chests = JsonSerializer.Serialize(new ChestSettings.KindList(settings.Chests.Settings), SettingsJson.Default.KindList);
    private readonly string _freeRewards = JsonSerializer.Serialize(settings.Chests.FreeRewards, SettingsJson.Default.FreeRewardList);
    private readonly string _invitation = JsonSerializer.Serialize(settings.Chests.Invitation, SettingsJson.Default.Reward);
    private readonly string[] _leagues = [.. settings.Leagues.Leagues.Select(league => JsonSerializer.Serialize(league, SettingsJson.Default.League))];
    private readonly string[] _vipLevels = [.. settings.Vip.Levels.Select(level => JsonSerializer.Serialize(level, SettingsJson.Default.Level))];

    public byte Code => NetworkCodes.Master.RiskAndDuelSetup;

    public Table Answer(Session session, Table content)
    {
        session.Raise(Code, new Table
        {
            { 0, _risk },
            { 1, _duel },
            { 2, _chests },
            { 3, AssetAddress.Base },
            { 4, _freeRewards },
            { 5, _invitation },
            { 6, _leagues },
            { 7, _vipLevels },
        });
        return new Table();
    }
}
