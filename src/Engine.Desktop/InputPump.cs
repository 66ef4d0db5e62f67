using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Passes the window's events on to the runtime. This is the only place where window units become pixels and y turns upwards.</summary>
internal sealed unsafe class InputPump(Window window, Runtime runtime, DesktopPlatform platform, SoundDevice? sound = null)
{
    private const double NanosecondsPerSecond = 1e9;

    /// <summary>The time in nanoseconds within which a second click must be a false one, because no finger is that fast.</summary>
    private const ulong LongestEcho = 15_000_000;

    private (byte Button, Vector2 Place, ulong Pressed, ulong Released) lastClick;

    public void TakeOverWindow()
    {
        var (width, height) = window.PixelSize;
        runtime.Screen.Resize(width, height);
        runtime.Screen.Dpi = window.Dpi;
    }

    public void Pump()
    {
        SDL_Event next;
        while (SDL_PollEvent(&next))
            Handle(next);
    }

    private void Handle(in SDL_Event e)
    {
        var input = runtime.Input;
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                platform.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
            case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED:
                window.FollowScreen();
                TakeOverWindow();
                runtime.Stage.MarkChanged();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                window.Surface.ShowAgain();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                // The window is asked for its present state, because it may lose and gain the focus several times while it opens.
                runtime.Lifecycle.SetFocus(window.HasFocus);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                runtime.Lifecycle.SetPaused(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
            case SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                window.IsMaximized = e.Type == SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED;
                runtime.Lifecycle.SetPaused(false);
                window.Surface.ShowAgain();
                break;
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED when !e.adevice.recording:
                sound?.TryOpen();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                // Without this, the element last under the pointer would stay highlighted.
                input.FeedMouse(new Vector2(-1f, -1f));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                input.FeedMouse(ToPixels(e.motion.x, e.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                input.FeedMouse(ToPixels(e.button.x, e.button.y));
                if (!IsEcho(e.button))
                    input.FeedButton(ToButton(e.button.button), e.button.down, e.button.timestamp / NanosecondsPerSecond);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                input.FeedWheel(new Vector2(e.wheel.x, e.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
            case SDL_EventType.SDL_EVENT_KEY_UP:
                input.FeedKey(KeyNames.ToKey(e.key.key), e.key.down, KeyNames.ToModifiers(e.key.mod), e.key.repeat);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                if (e.text.GetText() is { Length: > 0 } typed)
                    input.FeedText(typed);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                var composition = e.edit.GetText() ?? "";
                input.FeedComposition(composition, ToTextIndex(composition, e.edit.start));
                break;
        }
    }

    /// <summary>
    /// Whether a click is a false repetition. Some window managers check a click before they pass it on, and report
    /// a very short one twice. After a stall all clicks arrive at once, but those at different places are real. A
    /// touchpad reports the end of a tap only with the next one, so a press right after a longer click is real, too.
    /// </summary>
    private bool IsEcho(in SDL_MouseButtonEvent e)
    {
        if (!e.down)
        {
            lastClick.Released = e.timestamp;
            return false;
        }

        var place = new Vector2(e.x, e.y);
        var isEcho = e.button == lastClick.Button && place == lastClick.Place
            && e.timestamp < lastClick.Released + LongestEcho && lastClick.Released < lastClick.Pressed + LongestEcho;
        lastClick = (e.button, place, e.timestamp, e.timestamp);
        return isEcho;
    }

    private static int ToButton(byte number) => number switch
    {
        1 => 0,
        2 => 2,
        3 => 1,
        _ => number - 1,
    };

    /// <summary>Converts a position counted in whole characters, as the window reports it, to an index of UTF-16 units.</summary>
    private static int ToTextIndex(string text, int characters)
    {
        var index = 0;
        for (; characters > 0 && index < text.Length; characters--)
            index += char.IsSurrogatePair(text, index) ? 2 : 1;
        return characters < 0 ? text.Length : index;
    }

    private Vector2 ToPixels(float x, float y)
    {
        var density = window.PixelDensity;
        return new Vector2(x * density, runtime.Screen.Height - y * density);
    }
}
