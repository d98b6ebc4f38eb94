using static Protocol.PlayerCustomPropertyNames;

namespace Components.FindOpponent;

/// <summary>Writes what a player shows of himself.</summary>
public sealed class SetPlayerDataCommand
    : RunnableCommand<(IIntermediatePlayerInfo Player, string? Name, string? AvatarUrl, int PowerDiceBalance, string? CupPreviewAddress)>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.GameSearch;

    public void Run(IIntermediatePlayerInfo player, string? name, string? avatarUrl, int powerDiceBalance, string? cupPreviewAddress)
    {
        player.Statistics.Clear();
        Run((player, name, avatarUrl, powerDiceBalance, cupPreviewAddress));
    }

    /// <param name="properties">What isn't there stays as it is.</param>
    public void Run(IIntermediatePlayerInfo player, Table properties)
    {
        Run((player,
            properties.SafeExtract(Name, player.Name),
            properties.SafeExtract(Avatar, player.AvatarUrl),
            properties.SafeExtract(PowerDiceBalance, player.PowerDiceBalance),
            (properties[Bonuses] as Table).SafeExtract(BonusCupPreview, player.CupPreviewAddress)));
        player.DiceName = (properties[Bonuses] as Table).SafeExtract(BonusDice, player.DiceName);
        if (!properties.ContainsKey(RegisterDate) && !properties.ContainsKey(WinRate))
            return;
        player.Statistics.Clear();
        foreach (var key in new[] { RegisterDate, WinRate })
            player.Statistics.Add(new Stat(key, properties.SafeExtract(key, "")));
    }

    protected override ExecutionResult Execute(
        (IIntermediatePlayerInfo Player, string? Name, string? AvatarUrl, int PowerDiceBalance, string? CupPreviewAddress) told)
    {
        (told.Player.Name, told.Player.AvatarUrl) = (told.Name, told.AvatarUrl);
        (told.Player.PowerDiceBalance, told.Player.CupPreviewAddress) = (told.PowerDiceBalance, told.CupPreviewAddress);
        return ExecutionResult.Success;
    }
}

/// <summary>Turns a player's stars of the season into his league and rank.</summary>
public sealed class SetPlayerLeagueInfoCommand(LadderSystem ladderSystem) : RunnableCommand<(IIntermediatePlayerInfo Player, int LadderStars)>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    protected override ExecutionResult Execute((IIntermediatePlayerInfo Player, int LadderStars) told)
    {
        var (league, _, rank) = ladderSystem.GetStanding(told.LadderStars);
        (told.Player.LeagueId, told.Player.Rank) = (league.Id, rank);
        return ExecutionResult.Success;
    }
}
