namespace Components.CreateGame;

public enum SelectedGameType { None = -1, Risk = 0, Duel = 1 }

/// <summary>Which kind of match the player chooses among.</summary>
public sealed class GameCreationTabModel
{
    public Live<SelectedGameType> SelectedTabReactive { get; } = new();

    public SelectedGameType SelectedTab
    {
        get => SelectedTabReactive.Value;
        set => SelectedTabReactive.Value = value;
    }
}

/// <summary>Whether the panel with the rules is open.</summary>
public sealed class GameModeRules
{
    public Live<bool> IsShown { get; } = new();
}

/// <summary>Both carousels are filled and their tables chosen. A tutorial waits for that.</summary>
public sealed class ChooseTableModel
{
    public Live<bool> TablesSet { get; } = new();
}
