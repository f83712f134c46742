using SDL;
using SkiaSharp;
using Stage.Drawing;
using static SDL.SDL3;

namespace Stage.Desktop;

/// <summary>Paints on the graphics card. Only worth it where there is one: OpenGL in software costs more than it gives.</summary>
internal sealed unsafe class GraphicsSurface : IWindowSurface
{
    private const int StencilBits = 8;
    private const uint Rgba8 = 0x8058;

    private readonly Window window;
    private readonly SDL_GLContextState* gl;
    private readonly GRGlInterface functions;
    private readonly GRContext context;
    private GRBackendRenderTarget? target;
    private SKSurface? surface;

    private GraphicsSurface(Window window, SDL_GLContextState* gl, GRGlInterface functions, GRContext context)
    {
        this.window = window;
        this.gl = gl;
        this.functions = functions;
        this.context = context;
    }

    /// <summary>The environment variable STAGE_PAINTER has the last word: a way out for whoever has a faulty driver.</summary>
    public static bool IsWorthIt => Environment.GetEnvironmentVariable("STAGE_PAINTER") switch
    {
        "graphics" => true,
        "processor" => false,
        _ => !OperatingSystem.IsLinux() || (Directory.Exists("/dev/dri") && Directory.EnumerateFiles("/dev/dri", "renderD*").Any()),
    };

    public string Name { get; } = $"OpenGL ({SDL_GetCurrentVideoDriver()})";

    /// <summary>To call before the window is made.</summary>
    public static void Ask()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, StencilBits);
    }

    /// <summary>None when the driver can't do what painting needs.</summary>
    public static GraphicsSurface? Open(Window window)
    {
        var gl = SDL_GL_CreateContext(window.Handle);
        if (gl is null)
            return null;

        // The interface must not look for EGL itself: it finds nothing there and gives up.
        var functions = GRGlInterface.Create(static name => name.StartsWith("egl") ? 0 : SDL_GL_GetProcAddress(name));
        var context = functions is null ? null : GRContext.CreateGl(functions);
        if (context is null)
        {
            functions?.Dispose();
            SDL_GL_DestroyContext(gl);
            return null;
        }
        SDL_GL_SetSwapInterval(1);
        return new GraphicsSurface(window, gl, functions!, context);
    }

    public void Show(Recording recording, bool isLost)
    {
        var (width, height) = (recording.Tiles.Size.Width, recording.Tiles.Size.Height);
        if (target is null || target.Width != width || target.Height != height)
            MakeTarget(width, height);
        surface!.Canvas.Clear(SKColors.Black);
        surface.Canvas.DrawPicture(recording.Picture);
        context.Flush();
        SDL_GL_SwapWindow(window.Handle);
    }

    private void MakeTarget(int width, int height)
    {
        surface?.Dispose();
        target?.Dispose();
        target = new GRBackendRenderTarget(width, height, 0, StencilBits, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
            ?? throw new InvalidOperationException($"The graphics card gives no surface of {width} x {height} pixels.");
    }

    public void Dispose()
    {
        surface?.Dispose();
        target?.Dispose();
        context.Dispose();
        functions.Dispose();
        SDL_GL_DestroyContext(gl);
    }
}
