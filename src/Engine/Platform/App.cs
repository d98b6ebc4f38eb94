using System.Reflection;

namespace Engine;

/// <summary>The program around the game: what it is called, where it runs, and the ways in which it pauses and ends.</summary>
public sealed class App(Prefs prefs, Log log)
{
    private readonly Subject<bool> _pauses = new();
    private readonly Subject<Unit> _quits = new();
    private readonly Subject<Uri> _opened = new();
    private readonly Subject<string> _copied = new();
    private readonly Subject<string> _links = new();
    private readonly Subject<Unit> _calls = new();

    public string Name { get; set; } = "";
    public string Version { get; set; } = typeof(App).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion.Split('+')[0] ?? "1.0.0";

    /// <summary>The language the player's system prefers, as its two letters: "en", "ru".</summary>
    public string Language { get; set; } = "en";

    /// <summary>The most frames drawn in a second.</summary>
    public int FrameRate { get; set; } = 60;

    /// <summary>Minimised. The game runs on, unseen.</summary>
    public bool IsPaused { get; private set; }
    public bool IsQuitting { get; private set; }

    /// <summary>True when pausing, false when resuming. Losing the focus is neither.</summary>
    public Observable<bool> Pauses => _pauses;

    /// <summary>Told once, before anything is taken down.</summary>
    public Observable<Unit> Quits => _quits;

    /// <summary>Pages and mails for the player's browser or mail program. The window hands them over.</summary>
    public Observable<Uri> Opened => _opened;

    /// <summary>Shows a page or writes a mail outside the game. Other kinds of addresses are refused: they could start programs.</summary>
    public bool Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("https" or "http" or "mailto"))
        {
            log.Warning("An address that is neither a web page nor a mail was not opened.");
            return false;
        }
        _opened.OnNext(uri);
        return true;
    }

    /// <summary>Texts for the player's clipboard. The window hands them over.</summary>
    public Observable<string> Copied => _copied;

    public void Copy(string text) => _copied.OnNext(text);

    /// <summary>Addresses of the game's own kind that the player has followed while it runs.</summary>
    public Observable<string> Links => _links;

    /// <summary>Whether a link is for this player, and not for one in another window.</summary>
    public Func<string, bool> Wants { get; set; } = _ => false;

    /// <returns>False when it isn't for him.</returns>
    public bool Follow(string link)
    {
        if (!Wants(link))
            return false;
        _links.OnNext(link);
        return true;
    }

    /// <summary>Something in the game waits for the player, who may be looking elsewhere.</summary>
    public Observable<Unit> Calls => _calls;

    public void AskAttention() => _calls.OnNext(Unit.Default);

    /// <summary>The window closes after this frame.</summary>
    public void Quit() => IsQuitting = true;

    /// <summary>The window says when it is minimised and when it is restored.</summary>
    public void Pause(bool pause)
    {
        if (IsPaused == pause)
            return;
        IsPaused = pause;
        _pauses.OnNext(pause);
        if (pause)
            prefs.Save();
    }

    internal void End()
    {
        IsQuitting = true;
        _quits.OnNext(Unit.Default);
        prefs.Save();
    }
}
