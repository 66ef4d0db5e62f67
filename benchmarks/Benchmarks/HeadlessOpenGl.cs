/*
 * Draws frames into an offscreen Skia surface through an OpenGL context that EGL makes without a
 * window. TryCreate goes through display, configuration and context in that order, makes the
 * context current and hands its functions to Skia; a step that reports failure, or a missing
 * library, ends in null. A frame is drawn on the canvas from Begin and finished by End. The
 * instance owns Skia's context and the surface made from it, and frees both in Dispose.
 */
using System.Runtime.InteropServices;
using Engine;
using Engine.Desktop;
using Engine.Drawing;
using SkiaSharp;

namespace Benchmarks;

/// <summary>Draws frames through OpenGL without a window, where the machine offers EGL.</summary>
internal sealed partial class HeadlessOpenGl : IFrameSurface, IDisposable
{
    private const string Egl = "libEGL.so.1";
    private const int SurfacelessPlatform = 0x31DD;
    private const int OpenGlApi = 0x30A2;

    private readonly GRContext context;
    private readonly SKSurface surface;

    /// <summary>
    /// The surface takes the size App.Screen has at this moment and keeps it, so the screen must be
    /// sized before.
    /// </summary>
    private HeadlessOpenGl(GRContext context)
    {
        this.context = context;
        surface = CreateSurface(new SKImageInfo(App.Screen.Width, App.Screen.Height));
    }

    public static bool HasCard => GraphicsCard.IsBehindOpenGL(GetProcAddress, out _);

    /// <summary>Gives null on a machine without it.</summary>
    public static HeadlessOpenGl? TryCreate()
    {
        try
        {
            var display = GetPlatformDisplay(SurfacelessPlatform, 0, 0);
            int[] configWanted = [0x3033, 0, 0x3040, 8, 0x3038];
            int[] contextWanted = [0x3098, 3, 0x30FB, 2, 0x3038];
            // The chain stops at the first failure, and its order counts: a display must be
            // initialized before a configuration can be chosen. EGL can succeed and still match
            // nothing, hence the look at count.
            if (!Initialize(display, out _, out _) || !BindApi(OpenGlApi) || !ChooseConfig(display, configWanted, out var config, 1, out var count) || count == 0)
                return null;

            var native = CreateContext(display, config, 0, contextWanted);
            // Neither a draw nor a read surface is bound, as Skia draws into a target of its own.
            // The context becomes current for the calling thread only, so drawing has to stay on
            // it.
            if (native == 0 || !MakeCurrent(display, 0, 0, native))
                return null;

            // Names of EGL's own functions get 0, so Skia finds only those of OpenGL.
            using var functions = GRGlInterface.Create(name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : GetProcAddress(name));
            return functions is null ? null : new HeadlessOpenGl(GRContext.CreateGl(functions));
        }
        catch (DllNotFoundException)
        {
            return null;
        }
    }

    public SKCanvas Begin() => surface.Canvas;

    /// <summary>
    /// Waits for the card to finish, so a timed frame holds the drawing itself and not just its
    /// submission.
    /// </summary>
    public void End() => context.Flush(submit: true, synchronous: true);

    public SKSurface CreateSurface(SKImageInfo info) => SKSurface.Create(context, budgeted: true, info.WithColorType(SKColorType.Rgba8888));

    public void FreeIdle(TimeSpan rest) => context.PurgeUnusedResources((long)rest.TotalMilliseconds);

    public SKImage Snapshot() => surface.Snapshot();

    public void Dispose()
    {
        // The surface lives in the context and so has to go first.
        surface.Dispose();
        context.Dispose();
    }

    [LibraryImport(Egl, EntryPoint = "eglGetPlatformDisplay")]
    private static partial nint GetPlatformDisplay(int platform, nint nativeDisplay, nint attributes);

    [LibraryImport(Egl, EntryPoint = "eglInitialize")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool Initialize(nint display, out int major, out int minor);

    [LibraryImport(Egl, EntryPoint = "eglBindAPI")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool BindApi(int api);

    [LibraryImport(Egl, EntryPoint = "eglChooseConfig")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool ChooseConfig(nint display, int[] attributes, out nint config, int room, out int count);

    [LibraryImport(Egl, EntryPoint = "eglCreateContext")]
    private static partial nint CreateContext(nint display, nint config, nint shared, int[] attributes);

    [LibraryImport(Egl, EntryPoint = "eglMakeCurrent")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool MakeCurrent(nint display, nint draw, nint read, nint context);

    [LibraryImport(Egl, EntryPoint = "eglGetProcAddress", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint GetProcAddress(string name);
}
