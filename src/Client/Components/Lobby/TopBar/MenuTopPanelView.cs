namespace Components.Lobby;

/// <summary>Back and settings, and between them what the player owns. Where something can be bought, its balance leads to the shop.</summary>
public sealed class MenuTopPanelView
{
    public required Node MainBar { get; init; }
    public required PushButton ButtonBack { get; init; }
    public required PushButton ButtonSettings { get; init; }
    public required Counter Chips { get; init; }
    public required Counter Gold { get; init; }
    public required Counter Dices { get; init; }

    /// <summary>There is a shop.</summary>
    public required bool CanBuy { get; init; }

    public SetTopBarSignal.Type BarType
    {
        set
        {
            MainBar.Active = value != SetTopBarSignal.Type.Hidden;
            SetBalanceAdderVisible(value is SetTopBarSignal.Type.Main or SetTopBarSignal.Type.SubMain);
        }
    }

    public int ChipsCount { set => Chips.Amount = value; }
    public int GoldCount { set => Gold.Amount = value; }
    public int DicesCount { set => Dices.Amount = value; }

    /// <inheritdoc cref="Counter.IsHeld"/>
    public bool AreBalancesHeld { set => Chips.IsHeld = Gold.IsHeld = Dices.IsHeld = value; }

    /// <summary>What was won elsewhere is counted when the player is back.</summary>
    public void CatchUp()
    {
        foreach (var counter in new[] { Chips, Gold, Dices })
            counter.CatchUp(0.2);
    }

    public void SetBalanceAdderVisible(bool visible) => Chips.CanBuy = Gold.CanBuy = Dices.CanBuy = visible && CanBuy;

    /// <summary>It stays where it is, and pales when there is nowhere to go back.</summary>
    public void SetButtonBackActive(bool active) => ButtonBack.Interactable = active;

    public void SetButtonSettingsActive(bool active) => ButtonSettings.Node.Active = active;
}
