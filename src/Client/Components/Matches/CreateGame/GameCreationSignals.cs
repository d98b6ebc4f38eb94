namespace Components.CreateGame;

public enum PowerDiceSwitchType { Off = 0, On = 1 }

public sealed record SelectGameCreationTabSignal(SelectedGameType Type);

public sealed record SelectNewBetWithTypeSignal(int Index, SelectedGameType GameType);

public sealed record SelectMultiplierSignal(int Index);

public sealed record SwitchPowerDiceSignal(PowerDiceSwitchType State);

public sealed class SetGameModeRulesSignal;

public sealed class CloseAllInfoSignal;

public sealed class ShowRankingInfoSignal;

public sealed class ShowTopRanksInfoSignal;
