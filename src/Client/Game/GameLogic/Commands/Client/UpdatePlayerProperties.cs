namespace GameLogic.Commands;

/// <summary>Takes over what the table shows of a player: the look of his things, his power dice and his place in the tournament.</summary>
public sealed class UpdatePlayerProperties : GameCommand
{
    private int _actorNumber;
    private Table? _properties;

    public void Run(int actorNumber, Table? properties)
    {
        (_actorNumber, _properties) = (actorNumber, properties);
        Run();
    }

    /// <summary>For somebody who has just come.</summary>
    public void RunOnConnect(int actorNumber, Table? properties) => Run(actorNumber, properties);

    public override ExecutionResult Execute()
    {
        if (_properties is not { } properties)
            return Fail();
        try
        {
            var player = gameModel.GetPlayer(_actorNumber);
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
