using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

// Where the window stands on the desktop, and how large. All sizes here are the desktop's units, not pixels.
public sealed unsafe partial class Window
{
    private const int Least = 200;

    private static readonly (int Width, int Height) _usual = (540, 960);

    private readonly record struct Place(int? X, int? Y, int Width, int Height, bool IsMaximized);

    private string PlaceFile => Path.Combine(_profile.Folder, Profile.Place);

    /// <summary>As the player left it, if that part of the desktop is still there; else the usual size, or what fits.</summary>
    private Place FindPlace()
    {
        SDL_Rect room;
        if (_settings.Size is { } size)
            return new Place(null, null, Math.Max(Least, size.Width), Math.Max(Least, size.Height), false);
        if (ReadPlace() is { } place)
        {
            var title = new SDL_Point { x = place.X!.Value + place.Width / 2, y = place.Y!.Value + 10 };
            return SDL_GetDisplayUsableBounds(SDL_GetDisplayForPoint(&title), &room)
                && title.x >= room.x && title.x < room.x + room.w && title.y >= room.y && title.y < room.y + room.h
                ? place : place with { X = null, Y = null };
        }
        // On some desktops a unit is a pixel however fine the display; there the scale says how large things should be.
        var scale = OperatingSystem.IsMacOS() ? 1 : Math.Max(1, SDL_GetDisplayContentScale(SDL_GetPrimaryDisplay()));
        var (width, height) = (_usual.Width * scale, _usual.Height * scale);
        if (SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &room))
        {
            const float titleBar = 40;
            var fits = Math.Min(1, Math.Min(room.w / width, (room.h - titleBar * scale) / height));
            (width, height) = (width * fits, height * fits);
        }
        return new Place(null, null, Math.Max(Least, (int)width), Math.Max(Least, (int)height), false);
    }

    private SDL_Window* Open(Place place, out Screen screen)
    {
        var flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        if (place.IsMaximized)
            flags |= SDL_WindowFlags.SDL_WINDOW_MAXIMIZED;
        SDL_Window* window = null;
        GpuScreen? gpu = null;
        if (GpuScreen.IsThere)
        {
            // The system loads one library at a time, and those of a graphics card take long: what the first screens need comes before them.
            using var first = new SKPaint();
            GpuScreen.Prepare();
            window = SDL_CreateWindow(_settings.Title, place.Width, place.Height, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        }
        if (window != null)
        {
            Arrange(window, place);
            gpu = GpuScreen.Open(window);
        }
        screen = gpu!;
        if (gpu == null)
        {
            _log.Warning($"There is no graphics card to draw with, so the processor does it. {SDL_GetError()}");
            if (window != null)
                SDL_DestroyWindow(window);
            // Left to itself, SDL would show the picture through the same missing card.
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
            window = SDL_CreateWindow(_settings.Title, place.Width, place.Height, flags);
            if (window == null)
                throw new PlatformException($"No window can be opened here: {SDL_GetError()}.");
            Arrange(window, place);
            screen = new MemoryScreen(window);
        }
        return window;
    }

    private static void Arrange(SDL_Window* window, Place place)
    {
        SDL_SetWindowMinimumSize(window, Least, Least);
        if (place is { X: { } x, Y: { } y })
            SDL_SetWindowPosition(window, x, y);
    }

    private void Resize()
    {
        _screen.Forget();
        int width, height;
        if (!SDL_GetWindowSizeInPixels(_window, &width, &height))
            return;
        var pixels = (Width: width, Height: height);
        if (new Vector2(width, height) != _game.View.Pixels)
            _game.Run(() => _game.View.Resize(pixels.Width, pixels.Height));
    }

    /// <summary>How many pictures a second the display shows on which the window stands; most that don't tell show sixty.</summary>
    private float FindDisplayRate()
    {
        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(_window));
        return mode != null && mode->refresh_rate >= 30 ? mode->refresh_rate : 60;
    }

    /// <summary>Five numbers; anything else counts as none.</summary>
    private Place? ReadPlace()
    {
        try
        {
            var words = File.Exists(PlaceFile) ? File.ReadAllText(PlaceFile).Split() : [];
            var numbers = words.Select(w => int.TryParse(w, out var number) ? number : (int?)null).ToArray();
            return numbers is [{ } x, { } y, >= Least and { } width, >= Least and { } height, { } maximized]
                ? new Place(x, y, width, height, maximized == 1) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    private void KeepPlace()
    {
        var flags = SDL_GetWindowFlags(_window);
        int x, y, width, height;
        if (flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_MINIMIZED) || !SDL_GetWindowPosition(_window, &x, &y) || !SDL_GetWindowSize(_window, &width, &height))
            return;
        var place = new Place(x, y, width, height, flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED));
        // A maximised window comes back maximised, above the size it had before.
        if (place.IsMaximized)
            place = (ReadPlace() ?? new Place(x, y, _usual.Width, _usual.Height, true)) with { IsMaximized = true };
        try
        {
            File.WriteAllText(PlaceFile, $"{place.X} {place.Y} {place.Width} {place.Height} {(place.IsMaximized ? 1 : 0)}");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            _log.WarnOnce($"The window's place is not kept: {error.Message}");
        }
    }

    /// <summary>Draws the icon for the task bar. It is not needed to begin, so it waits until the game is on screen.</summary>
    private void ShowIcon()
    {
        _hasIcon = true;
        if (_settings.Icon == null || _game.Pictures.Find(_settings.Icon) is not { } picture)
            return;
        const int side = 128;
        using var bitmap = new SKBitmap(new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using var drawn = SKSurface.Create(new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Premul));
        var scale = side / Math.Max(picture.Size.X, picture.Size.Y);
        var size = new SKSize(picture.Size.X * scale, picture.Size.Y * scale);
        drawn.Canvas.Translate((side - size.Width) / 2, (side - size.Height) / 2);
        picture.Paint(drawn.Canvas, size);
        drawn.ReadPixels(bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes, 0, 0);
        var surface = SDL_CreateSurfaceFrom(side, side, SDL_PIXELFORMAT_RGBA32, bitmap.GetPixels(), bitmap.RowBytes);
        SDL_SetWindowIcon(_window, surface);
        SDL_DestroySurface(surface);
    }
}
