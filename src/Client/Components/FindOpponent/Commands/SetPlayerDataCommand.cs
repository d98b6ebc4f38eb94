using static Protocol.PlayerCustomPropertyNames;

namespace Components.FindOpponent;

/// <summary>Writes what a player shows of himself.</summary>
public sealed class SetPlayerDataCommand : RunnableCommand
{

    private IIntermediatePlayerInfo _player = null!;
    private string? _name;
    private string? _avatarUrl;
    private string? _cupPreviewAddress;
    private int _powerDiceBalance;

    public override ExecutionContext GetAllowedContext() => ExecutionContext.GameSearch;

    public void Run(IIntermediatePlayerInfo player, string? name, string? avatarUrl, int powerDiceBalance, string? cupPreviewAddress)
    {
        player.Statistics.Clear();
        Write(player, name, avatarUrl, powerDiceBalance, cupPreviewAddress);
    }

    /// <param name="properties">What isn't there stays as it is.</param>
    public void Run(IIntermediatePlayerInfo player, Table properties)
    {
        Write(player,
            properties.SafeExtract(Name, player.Name),
            properties.SafeExtract(Avatar, player.AvatarUrl),
            properties.SafeExtract(PowerDiceBalance, player.PowerDiceBalance),
            (properties[Bonuses] as Table).SafeExtract(BonusCupPreview, player.CupPreviewAddress));
        if (!properties.ContainsKey(RegisterDate) && !properties.ContainsKey(WinRate))
            return;
        player.Statistics.Clear();
        foreach (var key in new[] { RegisterDate, WinRate })
            player.Statistics.Add(new Stat(key, properties.SafeExtract(key, "")));
    }

    public override ExecutionResult Execute()
    {
        (_player.Name, _player.AvatarUrl, _player.PowerDiceBalance, _player.CupPreviewAddress) = (_name, _avatarUrl, _powerDiceBalance, _cupPreviewAddress);
        return ExecutionResult.Success;
    }

    private void Write(IIntermediatePlayerInfo player, string? name, string? avatarUrl, int powerDiceBalance, string? cupPreviewAddress)
    {
        (_player, _name, _avatarUrl, _powerDiceBalance, _cupPreviewAddress) = (player, name, avatarUrl, powerDiceBalance, cupPreviewAddress);
        Run();
    }
}

/// <summary>Turns a player's stars of the season into his league and rank.</summary>
public sealed class SetPlayerLeagueInfoCommand(LadderSystem ladderSystem) : RunnableCommand
{
    private IIntermediatePlayerInfo _player = null!;
    private int _ladderStars;

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public void Run(IIntermediatePlayerInfo player, int ladderStars)
    {
        (_player, _ladderStars) = (player, ladderStars);
        Run();
    }

    public override ExecutionResult Execute()
    {
        var (league, _, rank) = ladderSystem.GetStanding(_ladderStars);
        (_player.LeagueId, _player.Rank) = (league.Id, rank);
        return ExecutionResult.Success;
    }
}
