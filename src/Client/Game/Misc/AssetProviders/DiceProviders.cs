using GameLogic;

namespace GameUI;

/// <summary>The dice that lie on every table.</summary>
public sealed class DefaultDiceProvider : IDiceSpriteProvider
{
    public DieSkin Skin { get; } = BuiltInSkins.Dice(BuiltInSkins.Default);
    public Sprite this[int index] => Skin.Faces.Sprites[index];
}

/// <summary>
/// One player's dice: his own ones from the first round that begins after they have come, until then those of the
/// table. So they never change within a turn.
/// </summary>
public class DiceProviderDispatcher : INamedDiceProvider
{
    private readonly RemoteDiceProvider _remote;
    private readonly DefaultDiceProvider _default;
    private IDiceSpriteProvider _current;
    private string? _name;

    public DiceProviderDispatcher(RemoteDiceProvider remote, DefaultDiceProvider builtIn, Signals signalBus)
    {
        (_remote, _default, _current) = (remote, builtIn, builtIn);
        signalBus.On<StateChangedSignal>(DispatchState);
    }

    public string? Name
    {
        get => _name;
        set
        {
            if (_name == value)
                return;
            _name = value;
            _remote.AssetName = value;
        }
    }

    public DieSkin Skin => _current.Skin;
    public Sprite this[int index] => _current[index];

    public void DispatchState(StateChangedSignal signal)
    {
        if (signal.State == GameModelState.WaitingForStart)
            ResetToDefault();
        else if (signal.State == GameModelState.StartRound)
            TrySwappingToRemote();
    }

    public void TrySwappingToRemote()
    {
        if (_remote.DidLoad)
            _current = _remote;
    }

    public void ResetToDefault() => _current = _default;
}

public sealed class LocalPlayerDiceProviderDispatcher(LocalPlayerRemoteDiceProvider remote, DefaultDiceProvider builtIn, Signals signalBus)
    : DiceProviderDispatcher(remote, builtIn, signalBus);

/// <summary>The dice of whoever plays now: what is on the table wears these.</summary>
public sealed class ActivePlayerDiceProvider(IGameModel model) : IDiceSpriteProvider
{
    public DieSkin Skin => model.GetActivePlayer().DiceProvider.Skin;
    public Sprite this[int index] => model.GetActivePlayer().DiceProvider[index];
}
