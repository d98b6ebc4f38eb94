using GameLogic;

namespace GameUI;

/// <summary>The cup that stands on every table.</summary>
public sealed class DefaultCupProvider : ICupProvider
{
    public CupData CupData { get; } = BuiltInSkins.Cup(BuiltInSkins.Default);
}

/// <summary>One player's cup, which changes as his dice do.</summary>
/// <seealso cref="DiceProviderDispatcher"/>
public class CupProviderDispatcher : INamedCupProvider
{
    private readonly RemoteCupProvider _remote;
    private readonly DefaultCupProvider _default;
    private ICupProvider _current;
    private string? _name;

    public CupProviderDispatcher(RemoteCupProvider remote, DefaultCupProvider builtIn, Signals signalBus)
    {
        (_remote, _default, _current) = (remote, builtIn, builtIn);
        signalBus.On<StateChangedSignal>(DispatchState);
    }

    public string? Name
    {
        set
        {
            if (_name == value)
                return;
            _name = value;
            _remote.AssetName = value;
        }
    }

    public CupData CupData => _current.CupData;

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

public sealed class LocalPlayerCupProviderDispatcher(LocalPlayerRemoteCupProvider remote, DefaultCupProvider builtIn, Signals signalBus)
    : CupProviderDispatcher(remote, builtIn, signalBus);
