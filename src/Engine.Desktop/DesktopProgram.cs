using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Opens the window, runs the program in it, and closes both in the right order.</summary>
public static class DesktopProgram
{
    private const int Failed = 1;

    /// <returns>The exit code of the process.</returns>
    public static int Run(DesktopOptions options, Action start)
    {
        // Drawing the icon takes a while, so this starts before the screen is set up.
        var drawing = options.IconPath is { } path ? Task.Run(() => Icon.TryLoad(path)) : Task.FromResult<Icon?>(null);
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"u8);
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);

        // A click that activates the window also counts in the game, as in other programs with buttons.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);

        // X11 is preferred, because some Wayland desktops draw no frame around a window, which would lack its title and close button.
        if (OperatingSystem.IsLinux())
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11,wayland"u8);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            return Refuse(options, $"It needs a screen, and this machine offers none: {SDL_GetError()}");

        try
        {
            using var icon = drawing.GetAwaiter().GetResult();
            using var splash = icon is null ? null : new Splash(options.Title, icon);
            using var window = Window.Open(options.Title, options.Width, options.Height);
            if (icon is not null)
                window.SetIcon(icon);
            var platform = new DesktopPlatform(window);
            TaskScheduler.UnobservedTaskException += (_, e) => Log.Exception(e.Exception, "Work in the background failed");
            while (true)
            {
                var exitCode = Run(options, window, platform, splash, start);
                if (!platform.TakeRestart())
                    return exitCode;
            }
        }
        catch (WindowException e)
        {
            return Refuse(options, $"It cannot open a window: {e.Message}");
        }
        finally
        {
            SDL_Quit();
        }
    }

    /// <summary>Tells the player why the program cannot start: on the console, and in a message box for those who see no console.</summary>
    /// <returns>The exit code of the process.</returns>
    public static unsafe int Refuse(DesktopOptions options, string reason)
    {
        var title = $"{options.Title} cannot start";
        Console.Error.WriteLine($"{title}. {reason}");
        if (options.PictureWhenReady is null)
            SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, reason, null);
        return Failed;
    }

    private static int Run(DesktopOptions options, Window window, DesktopPlatform platform, Splash? splash, Action start)
    {
        using var runtime = new Runtime(options.Runtime with { Platform = platform });
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, EndInOrder);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, EndInOrder);
        using var sound = new SoundDevice(runtime.Audio);
        var input = new InputPump(window, runtime, platform, sound);
        var frames = new FrameDriver(runtime, () => window.RefreshRate);
        using var resize = new LiveResize(() =>
        {
            input.TakeOverWindow();
            frames.Step();
        });
        runtime.Stage.Surface = window.Surface;
        window.Restore(runtime.Settings);
        input.TakeOverWindow();
        try
        {
            start();
        }
        catch (Exception e)
        {
            Log.Exception(e, $"{options.Title} cannot start");
            return Refuse(options, e.Message);
        }

        _ = ShowWithFirstPicture();
        if (options.Claim is { } claim)
            claim.Called = () => runtime.Loop.Post(() => BringToFront(claim));
        var hasStarted = false;
        if (options.PictureWhenReady is not null)
            _ = SavePictureWhenReady(options.PictureWhenReady);
        frames.Run(
            () =>
            {
                input.Pump();
                sound.RestWhileSilent();
            },
            () => platform.IsQuitting);
        window.Remember(runtime.Settings);
        return hasStarted || options.PictureWhenReady is null ? 0 : Failed;

        // The window opens only when there is something to draw, because an empty window would look broken.
        async Task ShowWithFirstPicture()
        {
            await runtime.Loop.Until(() => runtime.Stage.Cameras.Count > 0);
            window.Show();
            input.TakeOverWindow();
            await runtime.Loop.EndOfFrame();
            splash?.Dispose();
        }

        // A program that is closing does not answer: the second one then waits for its end and opens a window of its own.
        void BringToFront(FolderClaim claim)
        {
            if (!platform.IsQuitting && claim.Answer())
                window.BringToFront();
        }

        async Task SavePictureWhenReady(string path)
        {
            try
            {
                await runtime.Loop.Until(() => runtime.Lifecycle.IsReady || runtime.Lifecycle.HasFailedToStart);
                // After this time, the animations that open the first screen have ended.
                await runtime.Loop.RealSeconds(0.5);
                window.SavePicture(path);
                hasStarted = !runtime.Lifecycle.HasFailedToStart;
            }
            catch (Exception e) when (e is not OperationCanceledException)
            {
                Log.Exception(e, "The picture could not be saved");
            }

            platform.Quit();
        }

        void EndInOrder(PosixSignalContext signal)
        {
            signal.Cancel = true;
            platform.Quit();
        }
    }
}
