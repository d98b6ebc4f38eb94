namespace GameUI;

/// <summary>The cup that stands on every table.</summary>
public sealed class DefaultCupProvider : ICupProvider
{
    public CupData CupData { get; } = BuiltInSkins.Cup(BuiltInSkins.Default);
}

/// <summary>One player's cup.</summary>
public class CupProviderDispatcher(RemoteCupProvider remote, DefaultCupProvider builtIn, Signals signalBus)
    : SkinDispatcher<ICupProvider>(builtIn, signalBus), INamedCupProvider
{
    public string? Name { set => remote.AssetName = value; }

    public CupData CupData => Current.CupData;

    protected override ICupProvider? Remote => remote.DidLoad ? remote : null;
}

public sealed class LocalPlayerCupProviderDispatcher(LocalPlayerRemoteCupProvider remote, DefaultCupProvider builtIn, Signals signalBus)
    : CupProviderDispatcher(remote, builtIn, signalBus);
