namespace Engine;

/// <summary>The whole tree of a game: all scenes' roots, and the lists of components that want to be called in a frame.</summary>
public sealed class Stage(Log log)
{
    private readonly List<Node> _roots = [];
    private readonly List<Component> _starting = [];
    private readonly List<Component> _frameComponents = [];
    private readonly List<Component> _joining = [];
    private readonly List<LayoutGroup> _layouts = [];
    private readonly List<ScrollView> _scrolls = [];
    private readonly List<Canvas> _canvases = [];
    private bool _sorted = true;
    private long _shown;

    /// <summary>Something on screen may look different from the last drawn frame.</summary>
    public bool NeedsDrawing { get; private set; } = true;

    public IReadOnlyList<Node> Roots => _roots;

    /// <summary>All canvases of the tree, the lowest first: by layer, then by when they were last shown, then by place in the tree.</summary>
    public IReadOnlyList<Canvas> Canvases
    {
        get
        {
            if (!_sorted)
            {
                var sorted = _canvases.OrderBy(c => c.Layer).ThenBy(c => c.ShownAt).ToArray();
                _canvases.Clear();
                _canvases.AddRange(sorted);
                _sorted = true;
            }
            return _canvases;
        }
    }

    public void Changed() => NeedsDrawing = true;
    public void Drawn() => NeedsDrawing = false;

    internal View? View { get; set; }

    /// <summary>True while a scroll view still moves by itself.</summary>
    internal bool IsScrolling => _scrolls.Exists(s => s.IsOn && s.IsMoving);

    internal void Add(Node root)
    {
        _roots.Add(root);
        root.EnterStage(this);
    }

    internal void Remove(Node node)
    {
        _roots.Remove(node);
        Changed();
    }

    internal void TurnedOn(Component component)
    {
        if (!component.IsStarted)
            _starting.Add(component);
        if (!component.IsListed && component is IUpdate or ILateUpdate)
        {
            component.IsListed = true;
            _joining.Add(component);
        }
        switch (component)
        {
            case ScrollView scroll when !_scrolls.Contains(scroll):
                _scrolls.Add(scroll);
                break;
            case Canvas canvas:
                if (!_canvases.Contains(canvas))
                    _canvases.Add(canvas);
                canvas.ShownAt = ++_shown;
                _sorted = false;
                break;
        }
        Changed();
    }

    internal void Raise(Canvas canvas)
    {
        canvas.ShownAt = ++_shown;
        _sorted = false;
        Changed();
    }

    internal void Reorder() => _sorted = false;

    internal void Mark(LayoutGroup layout) => _layouts.Add(layout);

    internal void RunStarts()
    {
        if (_starting.Count == 0)
            return;
        var starting = _starting.ToArray();
        _starting.Clear();
        foreach (var component in starting)
            if (component.IsOn)
                component.RunStart();
    }

    internal void RunUpdates()
    {
        foreach (var component in _joining)
        {
            // Updates run in the order in which the nodes were made.
            var at = _frameComponents.FindLastIndex(c => c.Node.Born <= component.Node.Born) + 1;
            _frameComponents.Insert(at, component);
        }
        _joining.Clear();
        for (var i = 0; i < _frameComponents.Count; i++)
        {
            var component = _frameComponents[i];
            if (!component.IsOn)
            {
                component.IsListed = false;
                _frameComponents.RemoveAt(i--);
            }
            else if (component is IUpdate update && component.IsStarted)
            {
                try
                {
                    update.Update();
                }
                catch (Exception error)
                {
                    log.Error($"Failed: {component.GetType().Name}.Update of '{component.Node.Path}'", error);
                }
            }
        }
    }

    internal void RunLateUpdates(float step)
    {
        for (var i = 0; i < _scrolls.Count; i++)
        {
            if (_scrolls[i].Node.IsDestroyed)
                _scrolls.RemoveAt(i--);
            else if (_scrolls[i].IsOn)
                _scrolls[i].Advance(step);
        }
        for (var i = 0; i < _frameComponents.Count; i++)
            if (_frameComponents[i] is ILateUpdate late && _frameComponents[i] is { IsOn: true, IsStarted: true })
                try
                {
                    late.LateUpdate();
                }
                catch (Exception error)
                {
                    log.Error($"Failed: {late.GetType().Name}.LateUpdate", error);
                }
    }

    /// <summary>Lays out what is marked, parents before children, until nothing is marked any more.</summary>
    internal void RunLayouts()
    {
        // Layouts that never agree go on in the next frame instead of stopping this one.
        for (var round = 0; _layouts.Count > 0 && round < 8; round++)
        {
            var marked = _layouts.OrderBy(l => Depth(l.Node)).ToArray();
            _layouts.Clear();
            foreach (var layout in marked)
                try
                {
                    layout.LayNow();
                }
                catch (Exception error)
                {
                    log.Error($"Failed: {layout.GetType().Name} of '{layout.Node.Path}'", error);
                }
        }
        _canvases.RemoveAll(c => c.Node.IsDestroyed);
    }

    private static int Depth(Node node) => node.Parent == null ? 0 : 1 + Depth(node.Parent);
}
