namespace Components.Tutorials;

/// <summary>Names the things of a scene at which a tutorial may point. It stands on a node of its own, right below the scene's root.</summary>
/// <param name="things">Looked up when a tutorial asks: some are built later, or anew.</param>
public sealed class TutorialObjectsLinker(params IReadOnlyList<(string Name, Func<Node?> Thing)> things) : Component
{
    public const string Name = "TutorialObjects";

    /// <summary>A host of the screen's own, who gives way to the one that speaks.</summary>
    public const string Host = "Host";

    public Node? FindObjectByName(string name) => things.FirstOrDefault(thing => thing.Name == name).Thing?.Invoke();
}

public static class TutorialObjects
{
    public static void LetTutorialsPointAt(this Node root, params IReadOnlyList<(string Name, Func<Node?> Thing)> things) =>
        root.Child(TutorialObjectsLinker.Name).Add(new TutorialObjectsLinker(things));

    /// <summary>A path of names down from a node. One that leads nowhere is passed over.</summary>
    public static Node GetObjectInHierarchy(this Node root, string path)
    {
        var at = root;
        foreach (var name in path.Split('/'))
            at = at.Children.FirstOrDefault(child => child.Name == name) ?? at;
        return at;
    }
}

/// <summary>Finds what tutorials may point at in the scenes below the overlay.</summary>
public sealed class SceneLinkingInteractionSystem(Scenes scenes)
{
    /// <summary>Null where the scene isn't loaded, or offers nothing.</summary>
    public TutorialObjectsLinker? FindLinkerInLoadedScene(string linkerName, string sceneName) =>
        scenes.Root(sceneName)?.Children.Where(child => child.Name == linkerName).Select(child => child.Get<TutorialObjectsLinker>()).FirstOrDefault(linker => linker != null);
}
