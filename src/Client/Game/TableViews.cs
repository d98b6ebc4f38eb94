using GameUI;

namespace Game;

/// <summary>What the scene has built, for those who bring it to life.</summary>
public sealed class TableViews
{
    public required TablePlaces Places { get; init; }
    public required GameInfoPanels Info { get; init; }
    public required DeskView Desk { get; init; }
    public required ThrowArea ThrowArea { get; init; }
    public required InfoTextsView Messages { get; init; }
    public required GameEventsReactionsView Reactions { get; init; }
    public required GameSettingsView Settings { get; init; }
    public required GameScreen Screen { get; init; }
}
