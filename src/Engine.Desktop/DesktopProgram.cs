using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Opens the window, runs the program in it and closes both in order.</summary>
public static class DesktopProgram
{
    private const int Failed = 1;

    /// <returns>The exit code of the process.</returns>
    public static int Run(DesktopOptions options, Action start)
    {
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"u8);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            Console.Error.WriteLine($"{options.Title} needs a screen, and this machine offers none: {SDL_GetError()}");
            return Failed;
        }

        try
        {
            using var window = Window.Open(options.Title, options.Width, options.Height);
            return Run(options, window, start);
        }
        catch (WindowException e)
        {
            Console.Error.WriteLine($"{options.Title} cannot open a window: {e.Message}");
            return Failed;
        }
        finally
        {
            SDL_Quit();
        }
    }

    private static int Run(DesktopOptions options, Window window, Action start)
    {
        var platform = new DesktopPlatform(window);
        using var runtime = new Runtime(options.Runtime with { Platform = platform });
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, EndInOrder);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, EndInOrder);
        using var sound = SoundDevice.TryOpen(runtime.Audio);
        var input = new InputPump(window, runtime, platform);
        var frames = new FrameDriver(window, runtime, input, platform);

        runtime.Stage.Surface = window.Surface;
        window.SetIcon(options.IconPath);
        input.TakeOverWindow();
        start();
        if (options.PictureWhenReady is not { } picture)
        {
            frames.Run();
            return 0;
        }

        var isSaved = false;
        runtime.Lifecycle.Ready += () => _ = SavePicture();
        if (runtime.Lifecycle.IsReady)
            _ = SavePicture();
        frames.Run();
        return isSaved ? 0 : Failed;

        async Task SavePicture()
        {
            try
            {
                // What opens with the first screen has come to rest by then.
                await runtime.Loop.RealSeconds(0.5);
                window.SavePicture(picture);
                isSaved = true;
            }
            catch (Exception e)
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
