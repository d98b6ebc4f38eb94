using System.Diagnostics.CodeAnalysis;

namespace Components.Common;

/// <summary>Everything that can be shown without the server, by name. All loaders ask here first.</summary>
public sealed class BuiltInAssetRegistry : Component
{
    private static readonly PerGame<BuiltInAssetRegistry?> _instance = new(_ => null);

    public static BuiltInAssetRegistry Instance => _instance.Value
        ?? throw new InvalidOperationException("There are no built-in assets before the root scene is loaded.");

    /// <summary>Names are compared exactly, and a thing of another type counts as absent.</summary>
    public bool TryGettingObject<T>(string name, [NotNullWhen(true)] out T? obj) => GameLoop.Current.Catalogue.BuiltIn(name, out obj);

    protected override void Wake()
    {
        if (_instance.Value is { Node.IsDestroyed: false })
            throw new InvalidOperationException("Instance is already assigned");
        _instance.Value = this;
    }
}
