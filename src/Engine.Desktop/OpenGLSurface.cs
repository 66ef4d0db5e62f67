/*
 * Gives the engine a Skia canvas that draws through OpenGL straight into the window. The pixel
 * format is chosen first, then the window is created, then TryCreate sets up the OpenGL context
 * and Skia's context on top of it, or returns null with everything it made released again. For a
 * frame, Begin hands out the canvas and End sends the drawing to the window. The Skia surface is
 * kept between frames and replaced when the screen size changes.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Draws with OpenGL into the back buffer of the window.</summary>
internal sealed unsafe class OpenGLSurface : IWindowSurface
{
    /// <summary>
    /// Requested for the window in ChooseFormat and reported to Skia in Begin; the two must agree,
    /// because Skia relies on the reported stencil bits.
    /// </summary>
    private const int StencilBits = 8;
    private const uint Rgba8 = 0x8058;

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* openGL;
    private readonly GRGlInterface functions;
    private readonly GRContext context;
    /// <summary>
    /// Made and replaced together with the surface, which draws into it. Begin relies on it being
    /// set whenever the surface is.
    /// </summary>
    private GRBackendRenderTarget? target;
    private SKSurface? surface;

    private OpenGLSurface(SDL_Window* window, SDL_GLContextState* openGL, GRGlInterface functions, GRContext context)
    {
        this.window = window;
        this.openGL = openGL;
        this.functions = functions;
        this.context = context;
    }

    /// <summary>Must be called before the window is created.</summary>
    public static void ChooseFormat()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 2);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, StencilBits);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1);
    }

    /// <param name="window">A window that was created for OpenGL.</param>
    /// <param name="evenWithoutCard">Whether to use OpenGL even if it draws without a graphics card.</param>
    public static OpenGLSurface? TryCreate(SDL_Window* window, bool evenWithoutCard)
    {
        var openGL = SDL_GL_CreateContext(window);
        if (openGL is null)
            return null;

        // With evenWithoutCard the check is skipped altogether. Otherwise it needs the context
        // created above, which must be destroyed again if the answer is no.
        if (!evenWithoutCard && !GraphicsCard.IsBehindOpenGL(name => SDL_GL_GetProcAddress(name), out var renderer))
        {
            Log.Info($"There is no graphics card behind OpenGL, only {renderer}");
            SDL_GL_DestroyContext(openGL);
            return null;
        }

        // On X11, the drawing library crashes if it gets the functions of EGL, which belong to another windowing system.
        var functions = GRGlInterface.Create(name =>
            name.StartsWith("egl", StringComparison.Ordinal) ? IntPtr.Zero : SDL_GL_GetProcAddress(name));
        var context = functions is null ? null : GRContext.CreateGl(functions);
        if (context is null)
        {
            // Either step may have failed, so the functions may or may not exist here. The OpenGL
            // context goes last, after what was built on it.
            functions?.Dispose();
            SDL_GL_DestroyContext(openGL);
            return null;
        }

        // Makes buffer swaps wait for the screen's refresh. It applies to the current context,
        // which SDL_GL_CreateContext has just set.
        SDL_GL_SetSwapInterval(1);
        return new OpenGLSurface(window, openGL, functions!, context);
    }

    public SKCanvas? Begin()
    {
        var screen = App.Screen;
        // If Skia could not create a surface last time, it is still null, so the next frame tries
        // again. Until then the caller gets no canvas.
        if (surface is null || target!.Width != screen.Width || target.Height != screen.Height)
        {
            surface?.Dispose();
            target?.Dispose();
            // Framebuffer 0 is the window's own. OpenGL counts its rows from the bottom, hence the
            // origin in the next line; with another one the picture would be upside down.
            target = new GRBackendRenderTarget(screen.Width, screen.Height, 0, StencilBits, new GRGlFramebufferInfo(0, Rgba8));
            surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        }

        return surface?.Canvas;
    }

    public void End()
    {
        // Skia collects drawing commands, so they must reach OpenGL before the buffers are
        // swapped, or the frame would appear without them.
        context.Flush();
        SDL_GL_SwapWindow(window);
    }

    /// <summary>
    /// If the graphics card cannot provide the surface, for example because of its size, one in
    /// main memory takes its place, in the colour type that was asked for.
    /// </summary>
    public SKSurface CreateSurface(SKImageInfo info) =>
        SKSurface.Create(context, true, info.WithColorType(SKColorType.Rgba8888)) ?? SKSurface.Create(info);

    public void FreeIdle(TimeSpan rest) => context.PurgeUnusedResources((long)rest.TotalMilliseconds);

    /// <summary>
    /// Needs a surface from an earlier Begin. The pixels are copied to main memory, so the result
    /// stays usable after the surface is replaced or disposed.
    /// </summary>
    public SKImage Snapshot()
    {
        using var picture = surface!.Snapshot();
        return picture.ToRasterImage(ensurePixelData: true);
    }

    /// <summary>
    /// After a swap the back buffer need not hold the last frame any more, so the stage is marked
    /// for drawing instead of swapping again.
    /// </summary>
    public void ShowAgain() => App.Stage.MarkChanged();

    public void Dispose()
    {
        // The surface and its target go while Skia's context still works, and the OpenGL context
        // goes last, because releasing Skia's resources needs it. The window itself is left to its
        // owner.
        surface?.Dispose();
        target?.Dispose();
        // Textures that outlive the window must not access the graphics card any more.
        context.AbandonContext(releaseResources: true);
        context.Dispose();
        functions.Dispose();
        SDL_GL_DestroyContext(openGL);
    }
}
