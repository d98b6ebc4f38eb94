namespace Components.CreateGame;

/// <summary>Builds the card for each kind of table.</summary>
public static class TablesProvider
{
    public enum TableType
    {
        Duel = 0,

        /// <summary>For players to whom the leagues aren't open yet.</summary>
        DuelLeagueless = 1,
        Risk = 2,
    }

    public static AbstractTableView GetTable(TableType tableType, Node node) => tableType switch
    {
        TableType.Duel => node.Add<DuelTableView>(),
        TableType.DuelLeagueless => node.Add<DuelLeaguelessTableView>(),
        TableType.Risk => node.Add<RiskTableView>(),
        _ => throw new ArgumentOutOfRangeException(nameof(tableType)),
    };
}
