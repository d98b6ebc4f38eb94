using GameLogic;

namespace GameUI;

/// <summary>The dice that lie on every table.</summary>
public sealed class DefaultDiceProvider : IDiceSpriteProvider
{
    public DieSkin Skin { get; } = BuiltInSkins.Dice(BuiltInSkins.Default);
    public Sprite this[int index] => Skin.Faces.Sprites[index];
}

/// <summary>One player's dice.</summary>
public class DiceProviderDispatcher(RemoteDiceProvider remote, DefaultDiceProvider builtIn, Signals signalBus)
    : SkinDispatcher<IDiceSpriteProvider>(builtIn, signalBus), INamedDiceProvider
{
    public string? Name { get => remote.AssetName; set => remote.AssetName = value; }

    public DieSkin Skin => Current.Skin;
    public Sprite this[int index] => Current[index];

    protected override IDiceSpriteProvider? Remote => remote.DidLoad ? remote : null;
}

public sealed class LocalPlayerDiceProviderDispatcher(LocalPlayerRemoteDiceProvider remote, DefaultDiceProvider builtIn, Signals signalBus)
    : DiceProviderDispatcher(remote, builtIn, signalBus);

/// <summary>The dice of whoever plays now: what is on the table wears these.</summary>
public sealed class ActivePlayerDiceProvider(IGameModel model) : IDiceSpriteProvider
{
    public DieSkin Skin => model.GetActivePlayer().DiceProvider.Skin;
    public Sprite this[int index] => model.GetActivePlayer().DiceProvider[index];
}
