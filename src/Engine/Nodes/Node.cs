namespace Engine;

/// <summary>
/// A rectangle in its parent, with children in drawing order and components that give it looks and behaviour.
/// A node built outside the tree sleeps; it wakes, with all below it, when it is put under a node that is awake.
/// </summary>
public sealed partial class Node
{
    private static long _born;

    private readonly List<Node> _children = [];
    private readonly List<Component> _components = [];
    private bool _active = true;

    public Node(string name) => Name = name;

    public string Name { get; set; }
    public Node? Parent { get; private set; }
    public IReadOnlyList<Node> Children => _children;
    public IReadOnlyList<Component> Components => _components;
    public bool IsDestroyed { get; private set; }

    /// <summary>The tree this node stands in; null before it is put there.</summary>
    public Stage? Stage { get; private set; }

    /// <summary>Components of an awake node have their services and know their neighbours.</summary>
    public bool IsAwake { get; private set; }

    /// <summary>Age in the order of creation; updates run in this order.</summary>
    internal long Born { get; } = Interlocked.Increment(ref _born);

    /// <summary>Its own switch. An inactive node is not started, updated, laid out, hit or drawn.</summary>
    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value || IsDestroyed)
                return;
            _active = value;
            Parent?.Layout?.Mark();
            Redraw();
            if (IsAwake && (Parent == null ? Stage != null : Parent.ActiveInTree))
                SwitchTree(value);
        }
    }

    /// <summary>Whether it and all above it are active.</summary>
    public bool ActiveInTree => _active && !IsDestroyed && (Parent == null ? Stage != null : Parent.ActiveInTree);

    /// <summary>Whether anything on this node could be seen: nothing above it is off, hidden or wholly faded.</summary>
    public bool IsSeen
    {
        get
        {
            for (var at = this; at != null; at = at.Parent)
                if (!at._active || at.Group is { Enabled: true, Alpha: 0 } || at.Get<Canvas>() is { Shown: false })
                    return false;
            return Stage != null;
        }
    }

    /// <summary>Place among its siblings; later ones are drawn on top. Out-of-range values mean the nearest end.</summary>
    public int Index
    {
        get => Parent?._children.IndexOf(this) ?? 0;
        set
        {
            if (Parent == null)
                return;
            var siblings = Parent._children;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Parent.Layout?.Mark();
            Redraw();
        }
    }

    /// <summary>The group that fades or shuts off this node and all below it, if it has one of its own.</summary>
    public Group? Group { get; internal set; }

    /// <summary>Whether a press on its rectangle stops here. On for controls, scroll areas and tints; off for pictures.</summary>
    public bool Hit { get; set; }

    /// <summary>A layout group above leaves this node where it is and gives it no room.</summary>
    public bool IgnoresLayout { get; set; }

    internal LayoutGroup? Layout { get; set; }
    internal Clip? Clip { get; set; }
    internal Container? Services { get; set; }

    /// <summary>Makes a child, the last one, on top of its siblings.</summary>
    public Node Child(string name)
    {
        var child = new Node(name);
        child.SetParent(this, keepPlace: false);
        return child;
    }

    public T Add<T>() where T : Component, new() => Add(new T());

    public T Add<T>(T component) where T : Component
    {
        component.Join(this);
        if (IsDestroyed)
        {
            // Late code may finish its call on what is gone; nothing of it comes to life.
            component.RunDestroyed();
            return component;
        }
        _components.Add(component);
        if (IsAwake)
        {
            FindServices()?.Inject(component);
            component.RunWake();
            if (ActiveInTree)
                component.RunOn();
        }
        Redraw();
        return component;
    }

    /// <summary>The first component of this kind on this node.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in _components)
            if (component is T found)
                return found;
        return null;
    }

    /// <summary>Like <see cref="Get{T}"/>, for a component that the scene's builder is known to have put there.</summary>
    public T Need<T>() where T : class => Get<T>() ?? throw new InvalidOperationException($"'{Path}' has no {typeof(T).Name}.");

    /// <summary>The nearest component of this kind, on this node or above.</summary>
    public T? Above<T>() where T : class
    {
        for (var at = this; at != null; at = at.Parent)
            if (at.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>All components of this kind on this node and below, parents first.</summary>
    public IEnumerable<T> Below<T>() where T : class
    {
        foreach (var component in _components.ToArray())
            if (component is T found)
                yield return found;
        foreach (var child in _children.ToArray())
            foreach (var found in child.Below<T>())
                yield return found;
    }

    /// <summary>A node below this one: by a path of names, or by one name that is looked for at any depth.</summary>
    public Node? Find(string path)
    {
        var names = path.Split('/');
        var at = FindAnywhere(names[0]);
        for (var i = 1; at != null && i < names.Length; i++)
            at = at._children.Find(c => c.Name == names[i]) ?? at.FindAnywhere(names[i]);
        return at;
    }

    public string Path => Parent == null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>Sends a word to all components on this node and below that listen.</summary>
    public void Tell(string message)
    {
        foreach (var listener in Below<IHear>().ToArray())
            listener.Hear(message);
    }

    /// <summary>Ends this node and all below it: off, out of the tree, its work cancelled and its tweens stopped.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        var wasOn = IsAwake && ActiveInTree;
        IsDestroyed = true;
        if (wasOn)
            SwitchTree(false);
        MarkDestroyed();
        Parent?._children.Remove(this);
        Parent?.Layout?.Mark();
        Stage?.Remove(this);
        Redraw();
    }

    /// <param name="parent">Null puts the node aside, asleep or awake as it is, without a tree.</param>
    /// <param name="keepPlace">Keeps place, size, angle and scale on screen; otherwise anchors, place and scale as they are written.</param>
    public void SetParent(Node? parent, bool keepPlace)
    {
        if (IsDestroyed || parent == Parent)
            return;
        for (var at = parent; at != null; at = at.Parent)
            if (at == this)
                throw new InvalidOperationException($"'{Path}' can't be put below itself.");
        if (parent is { IsDestroyed: true })
        {
            Destroy();
            return;
        }
        var was = IsAwake && ActiveInTree;
        var place = keepPlace ? ReadPlace() : default;
        Parent?._children.Remove(this);
        Parent?.Layout?.Mark();
        Redraw();
        Parent = parent;
        parent?._children.Add(this);
        EnterStage(parent?.Stage);
        InvalidateSize();
        if (keepPlace)
            WritePlace(place);
        parent?.Layout?.Mark();
        Redraw();
        if (!IsAwake && parent is { IsAwake: true })
            Awaken();
        else if (IsAwake && was != ActiveInTree)
            SwitchTree(!was);
    }

    /// <summary>Gives all components from here down their services, wakes them, and turns on those that are active.</summary>
    internal void Awaken()
    {
        if (FindServices() is { } services)
            InjectTree(services);
        WakeTree();
        if (ActiveInTree)
            SwitchTree(true);
    }

    internal void EnterStage(Stage? stage)
    {
        if (Stage == stage)
            return;
        Stage = stage;
        foreach (var child in _children)
            child.EnterStage(stage);
    }

    internal void Redraw() => Stage?.Changed();

    private Container? FindServices()
    {
        for (var at = this; at != null; at = at.Parent)
            if (at.Services != null)
                return at.Services;
        return null;
    }

    private Node? FindAnywhere(string name)
    {
        foreach (var child in _children)
            if (child.Name == name)
                return child;
        foreach (var child in _children)
            if (child.FindAnywhere(name) is { } found)
                return found;
        return null;
    }

    private void InjectTree(Container services)
    {
        if (IsAwake)
            return;
        services = Services ?? services;
        foreach (var component in _components.ToArray())
            services.Inject(component);
        foreach (var child in _children.ToArray())
            child.InjectTree(services);
    }

    private void WakeTree()
    {
        if (IsAwake)
            return;
        IsAwake = true;
        foreach (var component in _components.ToArray())
            component.RunWake();
        foreach (var child in _children.ToArray())
            child.WakeTree();
    }

    private void SwitchTree(bool on)
    {
        foreach (var component in _components.ToArray())
        {
            // A component may have switched the tree back meanwhile; then there is nothing left to pass on.
            if (ActiveInTree != on)
                return;
            if (on)
                component.RunOn();
            else
                component.RunOff();
        }
        foreach (var child in _children.ToArray())
            if (child._active && ActiveInTree == on)
                child.SwitchTree(on);
        if (on)
            Layout?.Mark();
    }

    private void MarkDestroyed()
    {
        IsDestroyed = true;
        foreach (var child in _children.ToArray())
            child.MarkDestroyed();
        foreach (var component in _components.ToArray())
            component.RunDestroyed();
    }
}
