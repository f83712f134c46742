using SDL;
using Stage.Input;
using static SDL.SDL_Keycode;

namespace Stage.Desktop;

/// <summary>The system's key codes in the engine's words. Both keys of a pair are one, and so are those of the number block.</summary>
internal static class Keys
{
    public static Key Of(SDL_Keycode code) => code switch
    {
        >= SDLK_A and <= SDLK_Z => Key.A + (int)(code - SDLK_A),
        >= SDLK_0 and <= SDLK_9 => Key.Digit0 + (int)(code - SDLK_0),
        >= SDLK_F1 and <= SDLK_F12 => Key.F1 + (int)(code - SDLK_F1),
        >= SDLK_KP_1 and <= SDLK_KP_9 => Key.Digit1 + (int)(code - SDLK_KP_1),
        SDLK_KP_0 => Key.Digit0,
        SDLK_RETURN or SDLK_KP_ENTER => Key.Enter,
        SDLK_ESCAPE => Key.Escape,
        SDLK_BACKSPACE => Key.Backspace,
        SDLK_TAB or SDLK_LEFT_TAB => Key.Tab,
        SDLK_SPACE => Key.Space,
        SDLK_DELETE => Key.Delete,
        SDLK_INSERT => Key.Insert,
        SDLK_HOME => Key.Home,
        SDLK_END => Key.End,
        SDLK_PAGEUP => Key.PageUp,
        SDLK_PAGEDOWN => Key.PageDown,
        SDLK_LEFT => Key.Left,
        SDLK_RIGHT => Key.Right,
        SDLK_UP => Key.Up,
        SDLK_DOWN => Key.Down,
        SDLK_MINUS or SDLK_KP_MINUS => Key.Minus,
        SDLK_PLUS or SDLK_KP_PLUS => Key.Plus,
        SDLK_EQUALS => Key.Equals,
        SDLK_COMMA => Key.Comma,
        SDLK_PERIOD or SDLK_KP_PERIOD => Key.Period,
        SDLK_SLASH or SDLK_KP_DIVIDE => Key.Slash,
        SDLK_BACKSLASH => Key.Backslash,
        SDLK_SEMICOLON => Key.Semicolon,
        SDLK_APOSTROPHE => Key.Apostrophe,
        SDLK_LEFTBRACKET => Key.LeftBracket,
        SDLK_RIGHTBRACKET => Key.RightBracket,
        SDLK_GRAVE => Key.Grave,
        SDLK_LSHIFT or SDLK_RSHIFT => Key.Shift,
        SDLK_LCTRL or SDLK_RCTRL => Key.Control,
        SDLK_LALT or SDLK_RALT => Key.Alt,
        SDLK_LGUI or SDLK_RGUI => Key.Command,
        SDLK_CAPSLOCK => Key.CapsLock,
        SDLK_PRINTSCREEN => Key.PrintScreen,
        SDLK_PAUSE => Key.Pause,
        SDLK_APPLICATION or SDLK_MENU => Key.Menu,
        _ => Key.Other,
    };

    /// <summary>F11 and Alt+Enter belong to the window: a button that has the focus must not take them for a press.</summary>
    public static bool SwitchesFullScreen(in SDL_KeyboardEvent press) =>
        Of(press.key) == Key.F11 || (Of(press.key) == Key.Enter && (press.mod & SDL_Keymod.SDL_KMOD_ALT) != 0);

    /// <summary>One Shift going up says nothing while the other is still down.</summary>
    public static bool IsTwinHeld(in SDL_KeyboardEvent release) => 0 != (release.mod & Of(release.key) switch
    {
        Key.Shift => SDL_Keymod.SDL_KMOD_SHIFT,
        Key.Control => SDL_Keymod.SDL_KMOD_CTRL,
        Key.Alt => SDL_Keymod.SDL_KMOD_ALT,
        Key.Command => SDL_Keymod.SDL_KMOD_GUI,
        _ => SDL_Keymod.SDL_KMOD_NONE,
    });
}
