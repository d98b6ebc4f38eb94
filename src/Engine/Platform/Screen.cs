using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>What a window shows: a surface to draw on, and the moment in which the player sees it.</summary>
internal abstract class Screen : IDisposable
{
    /// <summary>A surface of this size in pixels, with unknown content; null if there is none at the moment.</summary>
    public abstract SKSurface? Begin(int width, int height);

    /// <summary>The surface still shows the last frame.</summary>
    public virtual bool IsKept => false;

    /// <summary>The window has another size, or the system may have forgotten what was in it.</summary>
    public virtual void Forget() { }

    /// <param name="painted">The parts that are new.</param>
    public abstract void Show(IReadOnlyList<SKRectI> painted);
    public abstract void Dispose();
}

/// <summary>Drawn by the graphics card.</summary>
internal sealed unsafe class GpuScreen : Screen
{
    private static readonly string[] _pretenders = ["llvmpipe", "softpipe", "SwiftShader", "Software Rasterizer", "GDI Generic"];

    private readonly SDL_Window* _window;
    private readonly SDL_GLContextState* _gl;
    private readonly GRContext _context;
    private SKSurface? _surface;
    private (int Width, int Height) _size;

    private GpuScreen(SDL_Window* window, SDL_GLContextState* gl, GRContext context)
    {
        _window = window;
        _gl = gl;
        _context = context;
    }

    /// <summary>False where there surely is none. Asking a driver that only plays one takes longer than all the rest of the start.</summary>
    public static bool IsThere => !OperatingSystem.IsLinux() || Directory.Exists("/dev/dri") || File.Exists("/dev/nvidiactl") || File.Exists("/dev/dxg");

    /// <summary>What the window must be made for.</summary>
    public static void Prepare()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1);
        if (!OperatingSystem.IsMacOS())
            return;
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 2);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
    }

    public static GpuScreen? Open(SDL_Window* window)
    {
        var gl = SDL_GL_CreateContext(window);
        if (gl == null)
            return null;
        SDL_GL_MakeCurrent(window, gl);
        if (IsPretended())
        {
            SDL_GL_DestroyContext(gl);
            return null;
        }
        // The loop keeps the time; waiting for the display as well would hold up the game behind it.
        SDL_GL_SetSwapInterval(0);
        // Asked for functions of EGL, some drivers answer with addresses that crash when they are called under GLX.
        using var functions = GRGlInterface.Create(name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
        if (functions != null && GRContext.CreateGl(functions) is { } context)
            return new GpuScreen(window, gl, context);
        SDL_GL_DestroyContext(gl);
        return null;
    }

    /// <summary>A driver that only plays a graphics card is several times slower than drawing in memory.</summary>
    private static bool IsPretended()
    {
        const uint renderer = 0x1F01;
        var read = (delegate* unmanaged[Cdecl]<uint, nint>)SDL_GL_GetProcAddress("glGetString");
        var name = read == null ? null : Marshal.PtrToStringUTF8(read(renderer));
        return name != null && _pretenders.Any(p => name.Contains(p, StringComparison.OrdinalIgnoreCase));
    }

    public override SKSurface? Begin(int width, int height)
    {
        if (_surface != null && _size == (width, height))
            return _surface;
        _surface?.Dispose();
        int stencil;
        SDL_GL_GetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, &stencil);
        const uint rgba8 = 0x8058;
        using var target = new GRBackendRenderTarget(width, height, 0, stencil, new GRGlFramebufferInfo(0, rgba8));
        _surface = SKSurface.Create(_context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        _size = (width, height);
        return _surface;
    }

    public override void Show(IReadOnlyList<SKRectI> painted)
    {
        _context.Flush();
        SDL_GL_SwapWindow(_window);
    }

    public override void Dispose()
    {
        _surface?.Dispose();
        _context.Dispose();
        SDL_GL_DestroyContext(_gl);
    }
}

/// <summary>Drawn by the processor, where there is no graphics card.</summary>
internal sealed unsafe class MemoryScreen(SDL_Window* window) : Screen
{
    private SKSurface? _surface;
    private nint _pixels;

    public override bool IsKept => _isKept;

    private bool _isKept;

    public override SKSurface? Begin(int width, int height)
    {
        var target = SDL_GetWindowSurface(window);
        // A window that opens maximised may still have the surface of its smaller self, which would be stretched.
        if (target != null && (target->w, target->h) != (width, height))
        {
            Forget();
            SDL_DestroyWindowSurface(window);
            target = SDL_GetWindowSurface(window);
        }
        _isKept = _surface != null && target != null && target->pixels == _pixels;
        if (_isKept)
            return _surface;
        _surface?.Dispose();
        _surface = null;
        if (target == null)
            return null;
        _pixels = target->pixels;
        var type = target->format switch
        {
            SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888 => SKColorType.Rgba8888,
            // Over slow lines, desktops elsewhere are often shown with 16 bits.
            SDL_PixelFormat.SDL_PIXELFORMAT_RGB565 => SKColorType.Rgb565,
            SDL_PixelFormat.SDL_PIXELFORMAT_XRGB2101010 or SDL_PixelFormat.SDL_PIXELFORMAT_ARGB2101010 => SKColorType.Bgr101010x,
            _ => SKColorType.Bgra8888,
        };
        return _surface = SKSurface.Create(new SKImageInfo(target->w, target->h, type, SKAlphaType.Premul), target->pixels, target->pitch);
    }

    public override void Forget()
    {
        _surface?.Dispose();
        _surface = null;
    }

    public override void Show(IReadOnlyList<SKRectI> painted)
    {
        _surface?.Canvas.Flush();
        var parts = stackalloc SDL_Rect[painted.Count];
        for (var i = 0; i < painted.Count; i++)
            parts[i] = new SDL_Rect { x = painted[i].Left, y = painted[i].Top, w = painted[i].Width, h = painted[i].Height };
        SDL_UpdateWindowSurfaceRects(window, parts, painted.Count);
    }

    public override void Dispose() => _surface?.Dispose();
}
