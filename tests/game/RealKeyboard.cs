namespace Tests;

/// <summary>Types into whichever window has the focus on a virtual display.</summary>
internal sealed class RealKeyboard(VirtualDisplay display)
{
    /// <param name="key">As the display calls it, such as "Return".</param>
    public void Press(string key) => display.Run("xdotool", "key", key);

    public void Type(string text) => display.Run("xdotool", "type", text);
}
