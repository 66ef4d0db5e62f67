/*
 * Pushes made-up SDL events into the real queue and checks what InputPump turns them into. Pump
 * reads the queue, and a step of the runtime's loop then makes the input visible to the game, so
 * both calls are needed before a check. The sound test works in the same way, with SDL's disk
 * driver writing to a file in place of a loudspeaker.
 */
using System.Numerics;
using Engine.Audio;
using Engine.Input;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop.Tests;

public sealed unsafe class InputPumpTests
{
    [OpenGLFact]
    public void What_the_window_reports_arrives_in_pixels_counted_upwards()
    {
        Assert.True(SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO), SDL_GetError());
        using var window = Window.Open("test", 640, 480);
        using var runtime = new Runtime();
        var pump = new InputPump(window, runtime, new DesktopPlatform(window));
        pump.TakeOverWindow();

        // SDL counts mouse buttons from 1 and its right button is 3, while the engine's right
        // button is 1, as checked below.
        Push(new SDL_Event { button = new SDL_MouseButtonEvent { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 3, down = true, x = 10f, y = 20f } });
        Push(new SDL_Event { wheel = new SDL_MouseWheelEvent { type = SDL_EventType.SDL_EVENT_MOUSE_WHEEL, y = 1f } });
        Push(new SDL_Event { key = new SDL_KeyboardEvent { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = SDL_Keycode.SDLK_Z, mod = SDL_Keymod.SDL_KMOD_LCTRL, down = true } });
        pump.Pump();
        runtime.Loop.Step(0.01);

        var input = runtime.Input;
        // SDL counts y downwards from the top, the engine upwards: 480 - 20 = 460. The density
        // turns window units into pixels.
        Assert.Equal(new Vector2(10f, 460f) * window.PixelDensity, input.MousePosition);
        Assert.True(input.WasButtonPressed(1));
        Assert.Equal(1f, input.Wheel.Y);
        Assert.True(input.WasKeyPressed(Key.Z));
        Assert.Equal(KeyModifiers.Control, input.Modifiers);

        // No release is pushed for the key or the button, so the loss of focus alone has to let
        // them go.
        Push(new SDL_Event { window = new SDL_WindowEvent { type = SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST } });
        pump.Pump();
        runtime.Loop.Step(0.01);
        Assert.False(input.IsKeyDown(Key.Z) || input.IsAnyButtonDown || runtime.Lifecycle.HasFocus);
    }

    [OpenGLFact]
    public void Each_quick_click_counts_once()
    {
        Assert.True(SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO), SDL_GetError());
        using var window = Window.Open("test", 640, 480);
        using var runtime = new Runtime();
        var pump = new InputPump(window, runtime, new DesktopPlatform(window));

        // A click that the window manager repeats, and the second click of a hasty player.
        Click(1000, 1000);
        // Pressed 4 ms after the last release, this one is dropped as a repeat. The next comes 56
        // ms after it and counts.
        Click(1004, 1004);
        Click(1060, 1060);

        // Taps on a touchpad, which reports the end of each only with the next one.
        Click(2000, 2120);
        // Pressed in the very millisecond of the last release, yet held for 120 ms, so a missing
        // gap alone must not drop a click.
        Click(2120, 2240);
        Click(2240, 2420);

        pump.Pump();
        var presses = 0;
        // WasButtonPressed answers once for a step, however many clicks it holds, so quick clicks
        // must be spread over steps. Two clicks and three taps make five.
        for (var i = 0; i < 10; i++)
        {
            runtime.Loop.Step(0.01);
            presses += runtime.Input.WasButtonPressed(0) ? 1 : 0;
        }

        Assert.Equal(5, presses);

        static void Click(ulong pressed, ulong released)
        {
            Push(Button(down: true, pressed));
            Push(Button(down: false, released));
        }

        // SDL stamps events in nanoseconds, so 1004 ms becomes 1,004,000,000.
        static SDL_Event Button(bool down, ulong milliseconds) => new()
        {
            button = new SDL_MouseButtonEvent
            {
                type = down ? SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN : SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP,
                timestamp = milliseconds * 1_000_000,
                button = 1,
                down = down,
            },
        };
    }

    [OpenGLFact]
    public void A_loudspeaker_that_is_plugged_in_later_is_heard_and_given_back_while_nothing_sounds()
    {
        var speaker = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "disk"u8);
        // The folder in this path does not exist, so the device cannot be opened at first.
        SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, Path.Combine(speaker, "missing"));
        Assert.True(SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO), SDL_GetError());
        using var window = Window.Open("test", 640, 480);
        using var runtime = new Runtime();
        using (var sound = new SoundDevice(runtime.Audio) { LongestSilence = 0 })
        {
            Assert.False(runtime.Audio.HasDevice);

            // The hint must name a usable file before the pump handles the event and opens the
            // device.
            SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, speaker);
            Push(new SDL_Event { adevice = new SDL_AudioDeviceEvent { type = SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED } });
            new InputPump(window, runtime, new DesktopPlatform(window), sound).Pump();

            Assert.True(IsHeard());

            // Nothing plays, so the device is given back. The file is deleted afterwards, and only
            // an open device would write it anew.
            sound.RestWhileSilent();
            File.Delete(speaker);
            var source = new SceneObject("music").AddComponent<AudioSource>();
            source.Clip = new AudioClip(new float[AudioClip.Rate]);
            source.Play();
            runtime.Loop.Step(0.1);
            // The source moves on by the whole step although no device is open.
            Assert.Equal((false, 0.1), (File.Exists(speaker), Math.Round(source.Time, 3)));

            // A source is playing now, so the same call opens the device again.
            sound.RestWhileSilent();
            Assert.True(IsHeard());

            // The driver writes in its own time, so the file is polled for up to 20 seconds.
            bool IsHeard() => SpinWait.SpinUntil(() => new FileInfo(speaker) is { Exists: true, Length: > 0 }, TimeSpan.FromSeconds(20));
        }

        File.Delete(speaker);
    }

    /// <summary>
    /// SDL copies the event into its queue, so the address of a parameter is enough.
    /// </summary>
    private static void Push(SDL_Event e) => Assert.True(SDL_PushEvent(&e), SDL_GetError());
}
