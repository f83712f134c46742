using System.Diagnostics;
using System.Runtime.InteropServices;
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
    private const uint RendererName = 0x1F01;

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* gl;
    private readonly GRGlInterface functions;
    private readonly GRContext context;
    private GRBackendRenderTarget? target;
    private SKSurface? surface;
    private long? lastPictureBegun;

    private GraphicsSurface(SDL_Window* window, SDL_GLContextState* gl, GRGlInterface functions, GRContext context, string renderer)
    {
        this.window = window;
        this.gl = gl;
        this.functions = functions;
        this.context = context;
        Name = $"OpenGL on {renderer} ({SDL_GetCurrentVideoDriver()})";
    }

    public string Name { get; }

    /// <summary>Of the card's memory, for textures and the like.</summary>
    public long BytesKept
    {
        get
        {
            context.GetResourceCacheUsage(out _, out var bytes);
            return bytes;
        }
    }

    /// <summary>To call before the window is made, which needs the flag that is returned.</summary>
    public static SDL_WindowFlags Ask()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, StencilBits);
        return SDL_WindowFlags.SDL_WINDOW_OPENGL;
    }

    /// <summary>None when the driver can't do what painting needs, or isn't wanted.</summary>
    /// <param name="refusal">Why not, unless SDL's error says it.</param>
    public static GraphicsSurface? Open(SDL_Window* window, PainterChoice choice, out string? refusal)
    {
        refusal = null;
        var gl = SDL_GL_CreateContext(window);
        if (gl is null)
            return null;

        var renderer = ReadRenderer();
        // The interface must not look for EGL itself: it finds nothing there and gives up.
        var functions = choice.Takes(renderer) ? GRGlInterface.Create(static name => name.StartsWith("egl") ? 0 : SDL_GL_GetProcAddress(name)) : null;
        if (functions is null || GRContext.CreateGl(functions) is not { } context)
        {
            refusal = choice.Takes(renderer) ? $"{renderer} lacks what painting needs" : $"{renderer} is no graphics card";
            functions?.Dispose();
            SDL_GL_DestroyContext(gl);
            return null;
        }
        SDL_GL_SetSwapInterval(1);
        return new GraphicsSurface(window, gl, functions, context, renderer);
    }

    public void Show(Recording recording, bool isLost)
    {
        var (width, height) = (recording.Tiles.Size.Width, recording.Tiles.Size.Height);
        if (target is null || target.Width != width || target.Height != height)
        {
            // While an edge is dragged no rest may come, and each size leaves textures that fit no other.
            Rest();
            MakeTarget(width, height);
        }
        lastPictureBegun = Stopwatch.GetTimestamp();
        surface!.Canvas.Clear(SKColors.Black);
        surface.Canvas.DrawPicture(recording.Picture);
        context.Flush();
        if (!SDL_GL_SwapWindow(window))
            throw new InvalidOperationException($"The window takes no picture: {SDL_GetError()}");
    }

    /// <summary>What the last picture has used stays: the next one will look much the same.</summary>
    public void Rest()
    {
        if (lastPictureBegun is not { } begun)
            return;
        lastPictureBegun = null;
        context.PurgeUnusedResources((long)Stopwatch.GetElapsedTime(begun).TotalMilliseconds + 1);
    }

    public void WaitForVerticalSync(bool waits) => SDL_GL_SetSwapInterval(waits ? 1 : 0);

    private static string ReadRenderer()
    {
        var getString = (delegate* unmanaged<uint, nint>)SDL_GL_GetProcAddress("glGetString");
        return (getString is null ? null : Marshal.PtrToStringUTF8(getString(RendererName))) ?? "a nameless driver";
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
