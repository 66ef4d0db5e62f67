/*
 * Translates SDL key events into the engine's own key values, in two independent and stateless
 * steps. A key code goes first through a lookup table and then, if it is not there, through three
 * ranges of neighbouring codes; what matches neither becomes Key.Other. The modifier state is a
 * set of bits, which is translated flag by flag, so several modifiers can be held at once.
 */
using Engine.Input;
using SDL;

namespace Engine.Desktop;

/// <summary>Converts the window's keys, named after the player's keyboard layout, to those of the engine.</summary>
internal static class KeyNames
{
    /// <summary>
    /// Several codes may lead to the same key: left and right Shift both give Key.Shift, and the
    /// minus of the keypad counts as the ordinary one. The two Enter keys stay distinct. Entries
    /// are set by index, so a code that is listed twice would silently keep the later value instead
    /// of throwing.
    /// </summary>
    private static readonly Dictionary<SDL_Keycode, Key> Named = new()
    {
        [SDL_Keycode.SDLK_RETURN] = Key.Enter,
        [SDL_Keycode.SDLK_KP_ENTER] = Key.KeypadEnter,
        [SDL_Keycode.SDLK_ESCAPE] = Key.Escape,
        [SDL_Keycode.SDLK_BACKSPACE] = Key.Backspace,
        [SDL_Keycode.SDLK_DELETE] = Key.Delete,
        [SDL_Keycode.SDLK_TAB] = Key.Tab,
        [SDL_Keycode.SDLK_LEFT_TAB] = Key.Tab,
        [SDL_Keycode.SDLK_SPACE] = Key.Space,
        [SDL_Keycode.SDLK_LEFT] = Key.Left,
        [SDL_Keycode.SDLK_RIGHT] = Key.Right,
        [SDL_Keycode.SDLK_UP] = Key.Up,
        [SDL_Keycode.SDLK_DOWN] = Key.Down,
        [SDL_Keycode.SDLK_HOME] = Key.Home,
        [SDL_Keycode.SDLK_END] = Key.End,
        [SDL_Keycode.SDLK_PAGEUP] = Key.PageUp,
        [SDL_Keycode.SDLK_PAGEDOWN] = Key.PageDown,
        [SDL_Keycode.SDLK_INSERT] = Key.Insert,
        [SDL_Keycode.SDLK_LSHIFT] = Key.Shift,
        [SDL_Keycode.SDLK_RSHIFT] = Key.Shift,
        [SDL_Keycode.SDLK_LCTRL] = Key.Control,
        [SDL_Keycode.SDLK_RCTRL] = Key.Control,
        [SDL_Keycode.SDLK_LALT] = Key.Alt,
        [SDL_Keycode.SDLK_RALT] = Key.Alt,
        [SDL_Keycode.SDLK_LGUI] = Key.Command,
        [SDL_Keycode.SDLK_RGUI] = Key.Command,
        [SDL_Keycode.SDLK_CAPSLOCK] = Key.CapsLock,
        [SDL_Keycode.SDLK_MINUS] = Key.Minus,
        [SDL_Keycode.SDLK_KP_MINUS] = Key.Minus,
        [SDL_Keycode.SDLK_PLUS] = Key.Plus,
        [SDL_Keycode.SDLK_KP_PLUS] = Key.Plus,
        [SDL_Keycode.SDLK_COMMA] = Key.Comma,
        [SDL_Keycode.SDLK_PERIOD] = Key.Period,
        [SDL_Keycode.SDLK_SLASH] = Key.Slash,
        [SDL_Keycode.SDLK_KP_DIVIDE] = Key.Slash,
        [SDL_Keycode.SDLK_AC_BACK] = Key.Back,
    };

    public static Key ToKey(SDL_Keycode code)
    {
        if (Named.TryGetValue(code, out var key))
            return key;

        // The offset within an SDL range is added to the first engine key, so Key must list its
        // letters, digits and F1 to F12 without gaps and in the same order. For example, SDLK_C is
        // 2 above SDLK_A and gives Key.A + 2. Digits of the keypad have other codes and end as
        // Key.Other.
        return code switch
        {
            >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z => Key.A + (int)(code - SDL_Keycode.SDLK_A),
            >= SDL_Keycode.SDLK_0 and <= SDL_Keycode.SDLK_9 => Key.Digit0 + (int)(code - SDL_Keycode.SDLK_0),
            >= SDL_Keycode.SDLK_F1 and <= SDL_Keycode.SDLK_F12 => Key.F1 + (int)(code - SDL_Keycode.SDLK_F1),
            _ => Key.Other,
        };
    }

    public static KeyModifiers ToModifiers(SDL_Keymod held)
    {
        var modifiers = KeyModifiers.None;
        // The SDL mask holds the bits of both the left and the right key, so a nonzero result
        // means that at least one is down. Comparing with the whole mask would demand both.
        if ((held & SDL_Keymod.SDL_KMOD_SHIFT) != 0)
            modifiers |= KeyModifiers.Shift;
        if ((held & SDL_Keymod.SDL_KMOD_CTRL) != 0)
            modifiers |= KeyModifiers.Control;
        if ((held & SDL_Keymod.SDL_KMOD_ALT) != 0)
            modifiers |= KeyModifiers.Alt;
        if ((held & SDL_Keymod.SDL_KMOD_GUI) != 0)
            modifiers |= KeyModifiers.Command;
        return modifiers;
    }
}
