namespace Components.Common;

/// <summary>Loads the body of a die or a cup, by a name such as "DiceModel/dice_02".</summary>
public sealed class CollectionPreviewItemProvider : RemoteAssetInstantiator
{
    /// <summary>Its node has a <see cref="Showcase"/> and stands nowhere yet.</summary>
    public event Action<Node>? OnLoaded;

    public event Action? OnFailed;

    protected override void OnLoadSuccessful(Node result) => OnLoaded?.Invoke(result);
    protected override void OnLoadFailed() => OnFailed?.Invoke();
}

/// <summary>A die as a body.</summary>
public sealed class DieModel : BlueprintView
{
    protected override void Build(Blueprint blueprint)
    {
        Node.Fill();
        Node.Add(new Showcase { Model = GameLoop.Current.Dice[blueprint.Value("die", 101)].Model.Value });
    }
}

/// <summary>A cup as a body.</summary>
public sealed class CupModel : BlueprintView
{
    protected override void Build(Blueprint blueprint)
    {
        Node.Fill();
        Node.Add(new Showcase
        {
            Model = Model.Cup(blueprint.Picture("outside")!, Colour.Of(blueprint.Value("rim", "#FFC93C")), Colour.Of(blueprint.Value("inside", "#4A1C16"))),
        });
    }
}
