namespace GameLogic.Commands;

/// <summary>Takes over what the table shows of a player: the look of his things, his power dice and his place in the tournament.</summary>
public sealed class UpdatePlayerProperties(IGameModel gameModel) : RunnableCommand<(int ActorNumber, Table? Properties)>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Game;

    public void Run(int actorNumber, Table? properties) => Run((actorNumber, properties));

    /// <summary>For somebody who has just come.</summary>
    public void RunOnConnect(int actorNumber, Table? properties) => Run(actorNumber, properties);

    protected override ExecutionResult Execute((int ActorNumber, Table? Properties) changed)
    {
        if (changed.Properties is not { } properties)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        try
        {
            var player = gameModel.GetPlayer(changed.ActorNumber);
            if (properties.ContainsKey(PlayerCustomPropertyNames.Bonuses))
                DressUp(player, properties.Get<Table>(PlayerCustomPropertyNames.Bonuses));
            player.Balance = properties.SafeExtract(PlayerCustomPropertyNames.PowerDiceBalance, player.Balance);
            player.TournamentRank = properties.SafeExtract(PlayerCustomPropertyNames.TournamentRank, player.TournamentRank);
        }
        catch (ProtocolException error)
        {
            Debug.LogExceptionForReport(new Exception("UpdatePlayerProperties failure: ", error));
        }
        return ExecutionResult.Success;
    }

    private static void DressUp(IPlayer player, Table things)
    {
        player.DiceProvider.Name = things.Get<string>(PlayerCustomPropertyNames.BonusDice);
        player.CupProvider.Name = things.Get<string>(PlayerCustomPropertyNames.BonusCup);
    }
}
