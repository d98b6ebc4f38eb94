namespace Components.CreateGame;

/// <summary>The screen on which a match is chosen: duels or risk games, and the tables of each.</summary>
public sealed class GameCreationScreen
{
    private const double FadeDuration = 0.16;

    private Tween? _innerTween;

    public required TablesView RiskTables { get; init; }
    public required TablesView DuelTables { get; init; }
    public required GameCreationTabsView Tabs { get; init; }
    public required PlayerLeagueBannerView LeagueBanner { get; init; }
    public required RiskGameModifiersView RiskModifiers { get; init; }
    public required ChestsMiniPopupView ChestsInfoPopup { get; init; }

    /// <summary>Takes the next press, wherever it comes, while the chests are shown.</summary>
    public required Button ChestsShade { get; init; }
    public required GameModeRulesView GameModeRulesView { get; init; }
    public required PushButton OpenInfoButton { get; init; }
    public required PushButton CloseInfoButton { get; init; }
    public required Group RiskGroup { get; init; }
    public required Group DuelGroup { get; init; }
    public required Group FullscreenGroup { get; init; }

    /// <param name="world">Where they point to, in the window.</param>
    public void ShowChests(IReadOnlyList<DuelChestReward> chests, Vector2 world)
    {
        ChestsInfoPopup.SetupChests(chests);
        ChestsInfoPopup.HideAndShowAtPosition(world);
        ChestsShade.Node.Active = true;
    }

    public void HideChests()
    {
        ChestsInfoPopup.Hide();
        ChestsShade.Node.Active = false;
    }

    /// <summary>Hides one game's content at once and fades in the other's.</summary>
    public void SwitchTween(SelectedGameType type)
    {
        _innerTween?.Stop();
        foreach (var group in new[] { RiskGroup, DuelGroup })
        {
            var isChosen = group == (type switch { SelectedGameType.Risk => RiskGroup, SelectedGameType.Duel => DuelGroup, _ => null });
            group.TakesInput = group.Interactable = isChosen;
            if (isChosen)
                _innerTween = group.FadeTo(1, FadeDuration);
            else
                group.Alpha = 0;
        }
    }

    /// <summary>The button that opens the rules gives way to the one that closes them.</summary>
    public void SetTopBarButton(bool isRulesShown) => (OpenInfoButton.Node.Active, CloseInfoButton.Node.Active) = (!isRulesShown, isRulesShown);

    public void SetMainScreenActive(bool isActive) => FullscreenGroup.SetAlphaAndRaycast(isActive ? 1 : 0);
}
