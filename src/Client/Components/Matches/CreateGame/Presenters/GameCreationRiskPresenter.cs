namespace Components.CreateGame;

public sealed class GameCreationRiskPresenter(Signals signals, RiskGameModel model, GameCreationScreen screen) : DisposablePresenter, IInitialize
{
    private IReadOnlyList<MultiplierButtonView> Buttons => screen.RiskModifiers.Multipliers;

    public void Initialize()
    {
        OnMultipliersReset();
        disposables.Add(model.Multipliers.Cleared.Subscribe(_ => OnMultipliersReset()));
        disposables.Add(model.Multipliers.Added.Subscribe(added => OnMultipliersAdded(added.Index, added.Item)));
        disposables.Add(model.MultiplierIndexReactive.Subscribe(_ => ShowSelection()));
        disposables.Add(model.PowerDiceReactive.Subscribe(SetPowerDice));
        disposables.Add(model.BetSwitcher.RewardsChanged.Subscribe(table => screen.RiskTables.UpdateTableRewardAt(table, model.BetSwitcher.Tables[table])));

        foreach (var (index, button) in Buttons.Index())
            button.MultiplierClicked += () => signals.Fire(new SelectMultiplierSignal(index));
        screen.RiskModifiers.OffPowerButton.PowerDiceClicked += SwitchPowerDice;
        screen.RiskModifiers.OnPowerButton.PowerDiceClicked += SwitchPowerDice;
    }

    private void SwitchPowerDice(PowerDiceSwitchType state) => signals.Fire(new SwitchPowerDiceSignal(state));

    /// <summary>Those for which there is no button aren't offered.</summary>
    private void OnMultipliersAdded(int index, Multiplier multiplier)
    {
        if (index >= Buttons.Count)
            return;
        Buttons[index].Node.Active = true;
        Buttons[index].UpdateView(multiplier.Coef, index == model.MultiplierIndex, multiplier.Extra);
        Buttons[index].UpdateScore(ScoreOf(multiplier));
    }

    private void OnMultipliersReset()
    {
        foreach (var button in Buttons)
            button.Node.Active = false;
    }

    private void ShowSelection()
    {
        foreach (var (button, (index, multiplier)) in Buttons.Zip(model.Multipliers.Index()))
            button.ChangeSelection(index == model.MultiplierIndex, multiplier.Extra);
    }

    private void SetPowerDice(bool isOn)
    {
        screen.RiskModifiers.OnPowerButton.UpdateView(isOn);
        screen.RiskModifiers.OffPowerButton.UpdateView(!isOn);
        foreach (var (button, multiplier) in Buttons.Zip(model.Multipliers))
            button.UpdateScore(ScoreOf(multiplier));
    }

    private int ScoreOf(Multiplier multiplier) => model.PowerDice ? multiplier.ScoreWithPowerDice : multiplier.ScoreWithoutPowerDice;
}
