namespace GameLogic;

/// <summary>What the server decides; the client only follows.</summary>
public interface ISyncableGameModel
{
    int ActivePlayerNumber { get; set; }
    GameModelState State { get; set; }

    /// <summary>Seconds left in the turn.</summary>
    int TurnTimer { get; set; }

    /// <summary>In the order in which the dice fell.</summary>
    LiveList<Die> CurrentRoll { get; }
    Desk Desk { get; }

    /// <summary>The local player under his own number, else the opponent.</summary>
    IPlayer GetPlayer(int actorNumber);
    IPlayer Opponent { get; }
}

/// <summary>What only this client keeps.</summary>
public interface IClientSideModel
{
    int LocalPlayerActorNumber { get; set; }
    bool IsTimerRunning { get; set; }

    /// <summary>The throw is being shown.</summary>
    bool IsRolling { get; set; }
    CollectButtonState IsCollectInteractive { get; set; }
    PowerDiceButtonState IsUnDobrixInteractive { get; set; }
    PowerDiceButtonState IsDoublePointsInteractive { get; set; }
    PowerDiceButtonState IsAdditionalRollInteractive { get; set; }
    GameMessage ActiveMessage { get; set; }
    DieInteractionAction LastDiceAction { get; set; }
    EndingAction EndingAction { get; set; }

    /// <summary>The request behind <see cref="EndingAction"/>.</summary>
    SentRequest EndingRequest { get; set; }

    /// <summary>What the player did before the connection broke may be done once more.</summary>
    bool ShouldRerunLostCommands { get; set; }

    /// <summary>The dice as they lay when the server's picture of the match arrived.</summary>
    List<Die> StashedPick { get; set; }
}

public interface IGameModel : ISyncableGameModel, IClientSideModel;

/// <summary>One match as this client sees it. Whoever changes it changes what is on the table.</summary>
public sealed class GameModel : IGameModel
{
    /// <summary>One object for all changes: read it at once.</summary>
    private readonly StateChangedSignal _stateChangedSignal = new();

    public GameModel(LocalPlayer localPlayer, Player opponent, Signals signalBus)
    {
        LocalPlayer = localPlayer;
        Opponent = opponent;
        // The first to hear of each state, before anything on the table.
        StateReactive.Subscribe(state =>
        {
            _stateChangedSignal.State = state;
            signalBus.Fire(_stateChangedSignal);
        });
    }

    public IPlayer LocalPlayer { get; }
    public IPlayer Opponent { get; }
    public Desk Desk { get; } = new();
    public LiveList<Die> Dice { get; } = new();
    public LiveList<Die> CurrentRoll => Dice;

    public Live<GameModelState> StateReactive { get; } = new();
    public Live<int> ActivePlayerNumberReactive { get; } = new();
    public Live<int> TurnTimerReactive { get; } = new();
    public Live<bool> IsTimerRunningReactive { get; } = new();
    public Live<bool> IsRollingReactive { get; } = new();
    public Live<GameMessage> ActiveMessageReactive { get; } = new();
    public Live<CollectButtonState> IsCollectInteractiveReactive { get; } = new();
    public Live<PowerDiceButtonState> IsUnDobrixInteractiveReactive { get; } = new();
    public Live<PowerDiceButtonState> IsDoublePointsInteractiveReactive { get; } = new();
    public Live<PowerDiceButtonState> IsAdditionalRollInteractiveReactive { get; } = new();

    public GameModelState State
    {
        get => StateReactive.Value;
        set
        {
            PreviousState = State;
            StateReactive.Value = value;
        }
    }

    /// <summary>The state before it was last written, an equal one too.</summary>
    public GameModelState PreviousState { get; private set; }

    public int ActivePlayerNumber { get => ActivePlayerNumberReactive.Value; set => ActivePlayerNumberReactive.Value = value; }
    public int TurnTimer { get => TurnTimerReactive.Value; set => TurnTimerReactive.Value = value; }
    public bool IsTimerRunning { get => IsTimerRunningReactive.Value; set => IsTimerRunningReactive.Value = value; }
    public bool IsRolling { get => IsRollingReactive.Value; set => IsRollingReactive.Value = value; }
    public GameMessage ActiveMessage { get => ActiveMessageReactive.Value; set => ActiveMessageReactive.Value = value; }
    public CollectButtonState IsCollectInteractive { get => IsCollectInteractiveReactive.Value; set => IsCollectInteractiveReactive.Value = value; }
    public PowerDiceButtonState IsUnDobrixInteractive { get => IsUnDobrixInteractiveReactive.Value; set => IsUnDobrixInteractiveReactive.Value = value; }
    public PowerDiceButtonState IsDoublePointsInteractive { get => IsDoublePointsInteractiveReactive.Value; set => IsDoublePointsInteractiveReactive.Value = value; }
    public PowerDiceButtonState IsAdditionalRollInteractive { get => IsAdditionalRollInteractiveReactive.Value; set => IsAdditionalRollInteractiveReactive.Value = value; }

    /// <summary>Another seat than in the last match gives the turn to the other one, though its number may be the same.</summary>
    public int LocalPlayerActorNumber
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            ActivePlayerNumberReactive.Tell();
        }
    }

    public DieInteractionAction LastDiceAction { get; set; } = new();
    public EndingAction EndingAction { get; set; }
    public SentRequest EndingRequest { get; set; }
    public bool ShouldRerunLostCommands { get; set; }
    public List<Die> StashedPick { get; set; } = [];

    public IPlayer GetPlayer(int actorNumber) => actorNumber == LocalPlayerActorNumber ? LocalPlayer : Opponent;
}
