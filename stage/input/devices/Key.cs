namespace Stage.Input;

/// <summary>Keys by what is printed on them, so that a shortcut is where the player looks for it.</summary>
public enum Key
{
    None,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Digit0, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    Enter, Escape, Backspace, Tab, Space, Delete, Insert,
    Home, End, PageUp, PageDown, Left, Right, Up, Down,
    Minus, Plus, Equals, Comma, Period, Slash, Backslash, Semicolon, Apostrophe, LeftBracket, RightBracket, Grave,
    Shift, Control, Alt, Command, CapsLock, PrintScreen, Pause, Menu,

    /// <summary>Any other key: it can be pressed, but not told from the others.</summary>
    Other,
}
