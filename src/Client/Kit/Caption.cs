namespace Kit;

/// <summary>Keeps a label on a term, whatever the language becomes.</summary>
public sealed class Caption : Component
{
    private string _key = "";
    private object?[] _args = [];
    private IDisposable? _language;

    /// <summary>The term's key; an empty one leaves the label alone.</summary>
    public string Key
    {
        get => _key;
        set
        {
            _key = value;
            Write();
        }
    }

    public void Say(string key, params object?[] args)
    {
        _args = args;
        Key = key;
    }

    protected override void Wake() => _language = GameLoop.Current.Terms.Language.Subscribe(_ => Write());
    protected override void Destroyed() => _language?.Dispose();

    private void Write()
    {
        if (_key.Length > 0 && Node?.Get<Label>() is { } label)
            label.Text = GameLoop.Current.Terms.Text(_key, _args);
    }
}

public static class Writing
{
    /// <summary>A text by its key; it follows the language.</summary>
    public static Label Term(this Node node, string key, TextStyle style, Fit fit = Fit.Line)
    {
        var label = node.Label("", style, fit);
        node.Add<Caption>().Key = key;
        return label;
    }

    /// <summary>Changes the term that this label shows.</summary>
    public static void Say(this Label label, string key, params object?[] args) =>
        (label.Node.Get<Caption>() ?? label.Node.Add<Caption>()).Say(key, args);

    /// <summary>Shows a text that is no term: a name, a number, a code.</summary>
    public static void Write(this Label label, string text)
    {
        if (label.Node.Get<Caption>() is { } caption)
            caption.Key = "";
        label.Plain = text;
    }
}
