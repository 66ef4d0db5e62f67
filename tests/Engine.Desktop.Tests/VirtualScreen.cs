using System.Diagnostics;
using static SDL.SDL3;

namespace Engine.Desktop.Tests;

/// <summary>Gives the tests of this process a screen of their own where the machine has none.</summary>
internal static class VirtualScreen
{
    private static readonly Lazy<string?> Problem = new(Prepare);

    /// <summary>Null when windows can be drawn with OpenGL, else the reason why not.</summary>
    public static string? WhyThereIsNoOpenGL => Problem.Value;

    private static string? Prepare()
    {
        if (OperatingSystem.IsLinux()
            && Environment.GetEnvironmentVariable("DISPLAY") is null or ""
            && Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is null or ""
            && StartXvfb() is { } problem)
        {
            return problem;
        }

        if (!SDL_Init(SDL.SDL_InitFlags.SDL_INIT_VIDEO))
            return $"there is no screen ({SDL_GetError()})";

        try
        {
            using var window = Window.Open("test", 320, 320, anyOpenGL: true);
            return window.Surface is OpenGLSurface ? null : "the screen has no OpenGL";
        }
        catch (WindowException e)
        {
            return $"no window can be opened ({e.Message})";
        }
        finally
        {
            SDL_Quit();
        }
    }

    private static string? StartXvfb()
    {
        try
        {
            var screen = Process.Start(new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 1280x960x24 -nolisten tcp")
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            })!;
            AppDomain.CurrentDomain.ProcessExit += (_, _) => screen.Kill();
            if (screen.StandardOutput.ReadLine() is not { Length: > 0 } number)
                return "the virtual screen did not start";

            // The windowing library asks the process itself, not the runtime's copy of its variables.
            _ = SDL_setenv_unsafe("DISPLAY", ":" + number, 1);
            return null;
        }
        catch (System.ComponentModel.Win32Exception)
        {
            return "there is no screen, and Xvfb is not installed";
        }
    }
}
