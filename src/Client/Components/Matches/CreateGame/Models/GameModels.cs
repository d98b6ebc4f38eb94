namespace Components.CreateGame;

public interface IGameCreationModel
{
    BetSwitcher BetSwitcher { get; }
}

public sealed class DuelGameModel : IGameCreationModel
{
    public BetSwitcher BetSwitcher { get; } = new();

    /// <summary>The winner's share of both stakes.</summary>
    public float Rate { get; set; } = 0.1f;
}

public enum PowerDiceAvailability { AlwaysOff = 0, AlwaysOn = 1, Custom = 2 }

public sealed class RiskGameModel : IGameCreationModel
{
    public BetSwitcher BetSwitcher { get; } = new();
    public LiveList<Multiplier> Multipliers { get; } = new();

    /// <summary>The one that is selected; the room is made with it.</summary>
    public Live<int> MultiplierIndexReactive { get; } = new();

    public int MultiplierIndex
    {
        get => MultiplierIndexReactive.Value;
        set => MultiplierIndexReactive.Value = value;
    }

    /// <summary>The match is played with power dice.</summary>
    public Live<bool> PowerDiceReactive { get; } = new();

    public bool PowerDice
    {
        get => PowerDiceReactive.Value;
        set => PowerDiceReactive.Value = value;
    }

    public PowerDiceAvailability PowerDiceAvailability { get; set; } = PowerDiceAvailability.Custom;
    public float Rate { get; set; } = 0.1f;
}

public static class GameModelExtensions
{
    public static int GetCurrentBet(this IGameCreationModel model) => model.BetSwitcher.Current.Bet;
    public static int GetCurrentLevel(this IGameCreationModel model) => model.BetSwitcher.Current.Level;
    public static Multiplier GetCurrentMultiplier(this RiskGameModel model) => model.Multipliers[model.MultiplierIndex];
}
