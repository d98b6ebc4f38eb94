using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>How a window begins.</summary>
/// <param name="Size">Width and height on the desktop; without one, as the player left it last.</param>
/// <param name="Icon">Name of the picture shown in the task bar.</param>
public sealed record WindowSettings(string Title, (int Width, int Height)? Size = null, string? Icon = null);

/// <summary>
/// The window in which a game is played. It feeds the input, shows what is drawn, and turns the game's loop: fast
/// while something moves, and otherwise only when something happens, so that a waiting game costs next to nothing.
/// </summary>
public sealed unsafe partial class Window : IDisposable
{
    /// <summary>How often a game that nobody sees, or in which nothing moves, looks after itself.</summary>
    private const double IdleFrame = 0.1;

    /// <summary>For so long frames that need no time follow each other before the next picture.</summary>
    private const double Urgency = 0.008;

    private readonly WindowSettings _settings;
    private readonly Profile _profile;
    private readonly Log _log;
    private readonly FrameTimes _times;
    private readonly Housekeeping _housekeeping = new();
    private readonly SDL_Window* _window;
    private readonly Screen _screen;
    private readonly uint _wakeUp;
    private GameLoop _game = null!;
    private long _lastFrame;
    private int _isWoken;
    private bool _hasFocus = true;
    private bool _isHidden;
    private bool _wasDrawn;
    private bool _inFrame;
    private bool _hasIcon;
    private bool _isSeen;
    private float _displayRate;

    /// <summary>Opens the window, still without a game, so that both can be made at the same time.</summary>
    /// <param name="profile">Where the window's place is kept.</param>
    /// <exception cref="PlatformException">There is no screen; its text tells the player what to do.</exception>
    public Window(WindowSettings settings, Profile profile, Log log)
    {
        (_settings, _profile, _log, _times) = (settings, profile, log, new FrameTimes(log));
        // The program ends on signals by itself, and a touch must not come a second time as a mouse.
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"u8);
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        // The click that brings the window to the front presses what it hits, too.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        SDL_SetAppMetadata(settings.Title, null, settings.Title.ToLowerInvariant());
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO | SDL_InitFlags.SDL_INIT_EVENTS))
            throw new PlatformException($"No window can be opened here: {SDL_GetError()}. The game needs a desktop with a screen.");
        SDL_EnableScreenSaver();
        _window = Open(FindPlace(), out _screen);
        _displayRate = FindDisplayRate();
        _wakeUp = SDL_RegisterEvents(1);
    }

    /// <summary>
    /// Belongs before the first thread and the first process. Where the desktop has no message bus, another program would be
    /// started to look for one, and the window would wait until all that was started in the same moment has ended.
    /// </summary>
    public static void Prepare()
    {
        Housekeeping.Begin();
        if (OperatingSystem.IsLinux() && !File.Exists($"{Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR")}/bus"))
            _ = SetVariable("DBUS_SESSION_BUS_ADDRESS", "disabled:", isForced: 0);
    }

    /// <summary>The language that the player's system prefers, in two letters.</summary>
    public static string? SystemLanguage()
    {
        using var locales = SDL_GetPreferredLocales();
        return locales is { Count: > 0 } ? Marshal.PtrToStringUTF8((nint)locales[0].language) : null;
    }

    /// <summary>Plays until the player closes the window or the game quits.</summary>
    public void Run(GameLoop game)
    {
        _game = game;
        game.Woken += WakeUp;
        using var opener = game.App.Opened.Subscribe(address =>
        {
            if (!SDL_OpenURL(address.AbsoluteUri))
                _log.Warning($"The system can't show a page or mail: {SDL_GetError()}");
        });
        using var copier = game.App.Copied.Subscribe(text =>
        {
            if (!SDL_SetClipboardText(text))
                _log.Warning($"The system takes nothing into its clipboard: {SDL_GetError()}");
        });
        using var caller = game.App.Calls.Subscribe(_ =>
        {
            if (!_hasFocus)
                SDL_FlashWindow(_window, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);
        });
        using var follower = game.App.Links.Subscribe(_ =>
        {
            // A maximised window would be made small by it.
            if (SDL_GetWindowFlags(_window).HasFlag(SDL_WindowFlags.SDL_WINDOW_MINIMIZED))
                SDL_RestoreWindow(_window);
            SDL_RaiseWindow(_window);
        });
        var self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&Watch, GCHandle.ToIntPtr(self));
        Resize();
        SDL_ShowWindow(_window);
        _lastFrame = Stopwatch.GetTimestamp();
        while (!game.App.IsQuitting)
        {
            Step();
            WaitForEvents();
        }
        KeepPlace();
        SDL_HideWindow(_window);
        SDL_RemoveEventWatch(&Watch, GCHandle.ToIntPtr(self));
        self.Free();
        game.Woken -= WakeUp;
    }

    /// <summary>Tells the player why there is no game: in a window of the system's if it can, and always on the console.</summary>
    public static void Complain(string title, string text)
    {
        Console.Error.WriteLine(text);
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);
    }

    /// <summary>The game must have ended: the graphics card holds its pictures.</summary>
    public void Dispose()
    {
        _screen.Dispose();
        SDL_DestroyWindow(_window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO | SDL_InitFlags.SDL_INIT_EVENTS);
    }

    /// <summary>More frames than the display shows would be drawn for nobody.</summary>
    private double FrameLength => 1 / Math.Min(_game.App.FrameRate, _displayRate);

    private double SinceLastFrame => Stopwatch.GetElapsedTime(_lastFrame).TotalSeconds;

    /// <summary>One frame of the game, and its picture if it looks different.</summary>
    private void Step()
    {
        if (_inFrame)
            return;
        _inFrame = true;
        try
        {
            var passed = SinceLastFrame;
            _lastFrame = Stopwatch.GetTimestamp();
            _game.Frame(passed);
            while (_game.IsUrgent && SinceLastFrame < Urgency)
                _game.Frame(0);
            _wasDrawn = _game.Stage.NeedsDrawing && !_isHidden && !_game.App.IsPaused;
            if (_wasDrawn)
                _game.Run(Draw);
            else if (!_hasIcon && _game.IsStill)
                _game.Run(ShowIcon);
            _times.Add(SinceLastFrame, isMoving: !_game.IsStill);
            if (_game.IsStill)
                _housekeeping.Rest();
        }
        finally
        {
            _inFrame = false;
        }
    }

    private void Draw()
    {
        if (_screen.Begin((int)_game.View.Pixels.X, (int)_game.View.Pixels.Y) is not { } surface)
            return;
        _game.Renderer.Draw(surface, _screen.IsKept);
        _screen.Show(_game.Renderer.Painted);
        if (_isSeen)
            return;
        _isSeen = true;
        _log.Info($"On screen after {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds:0} ms");
    }

    /// <summary>Handles events until it is time for the next frame. In a still game any event ends the wait.</summary>
    private void WaitForEvents()
    {
        SDL_Event e;
        var isStill = _game.IsStill && (!_wasDrawn || !_hasFocus) || _isHidden || _game.App.IsPaused;
        var length = isStill ? Math.Clamp(_game.Clock.NextDue - _game.Clock.Now, 0.001, IdleFrame) : FrameLength;
        if (_isHidden || _game.App.IsPaused)
            length = IdleFrame;
        while (SDL_PollEvent(&e))
            Handle(e);
        for (var left = length - SinceLastFrame; left > 0.0005 && !_game.App.IsQuitting && !_game.IsUrgent; left = length - SinceLastFrame)
        {
            if (!SDL_WaitEventTimeout(&e, Math.Max(1, (int)(left * 1000))))
                continue;
            Handle(e);
            while (SDL_PollEvent(&e))
                Handle(e);
            // At once, but never faster than frames are made otherwise.
            if (isStill)
                length = Math.Min(length, FrameLength);
        }
        Volatile.Write(ref _isWoken, 0);
    }

    /// <summary>Work from other threads has arrived: a waiting loop takes it up at once.</summary>
    private void WakeUp()
    {
        if (Interlocked.Exchange(ref _isWoken, 1) != 0)
            return;
        SDL_Event e = default;
        e.type = _wakeUp;
        SDL_PushEvent(&e);
    }

    /// <summary>While the player drags an edge of the window, some systems keep the loop waiting and call only this.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Watch(nint self, SDL_Event* e)
    {
        if (e->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && e->window.data1 != 0 && GCHandle.FromIntPtr(self).Target is Window window)
        {
            window.Resize();
            window.Step();
        }
        return true;
    }

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int isForced);
}

/// <summary>The machine lacks something the game can't do without, told in words for the player.</summary>
public sealed class PlatformException(string message) : Exception(message);
