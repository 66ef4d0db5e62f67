/*
 * Restores a window from settings that put it far off the screen, and checks that it lands on the
 * primary display in a size fitted to the present scale. It then feeds window events through the
 * input pump and checks what the window remembers.
 */
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop.Tests;

public sealed unsafe class WindowTests
{
    [OpenGLFact]
    public void A_window_comes_back_as_it_was_on_a_screen_that_exists()
    {
        Assert.True(SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO), SDL_GetError());
        using var runtime = new Runtime();
        using var window = Window.Open("test", 640, 480);
        var scale = SDL_GetDisplayContentScale(SDL_GetPrimaryDisplay());
        runtime.Settings.Set("Window.Left", 9000);
        runtime.Settings.Set("Window.Top", -9000);
        runtime.Settings.Set("Window.Width", 800);
        runtime.Settings.Set("Window.Height", 700);
        // The size was saved at twice the present scale, so 800 by 700 must come back as 400 by
        // 350.
        runtime.Settings.Set("Window.Scale", 2 * scale);

        window.Restore(runtime.Settings);
        window.Show();
        // The window system may move and resize later than asked; measuring without this wait
        // could read old values.
        SDL_SyncWindow(window.Handle);

        SDL_Rect area, screen;
        SDL_GetWindowPosition(window.Handle, &area.x, &area.y);
        SDL_GetWindowSize(window.Handle, &area.w, &area.h);
        SDL_GetDisplayBounds(SDL_GetPrimaryDisplay(), &screen);
        Assert.Equal((400, 350), (area.w, area.h));
        Assert.InRange(area.x, screen.x, screen.x + screen.w - area.w);
        Assert.InRange(area.y, screen.y, screen.y + screen.h - area.h);

        // Closed from the taskbar, a maximised window keeps its size from before.
        foreach (var type in new[] { SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED, SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED })
        {
            var e = new SDL_Event { window = new SDL_WindowEvent { type = type } };
            SDL_PushEvent(&e);
        }

        new InputPump(window, runtime, new DesktopPlatform(window)).Pump();
        window.Remember(runtime.Settings);
        // The minimising that came last must not wipe out the maximised state. The left edge is
        // the measured one, no longer the 9000 stored above.
        Assert.Equal((1, 800, area.x), (runtime.Settings.GetInt("Window.IsMaximized"), runtime.Settings.GetInt("Window.Width"), runtime.Settings.GetInt("Window.Left")));
    }
}
