namespace Tests;

/// <summary>Types into whichever window has the focus on a virtual display.</summary>
internal sealed class RealKeyboard(VirtualDisplay display)
{
    /// <param name="key">As the display calls it, such as "Return".</param>
    public void Press(string key) => Run("key", key);

    public void Type(string text) => Run("type", text);

    private void Run(params string[] arguments)
    {
        using var process = display.Start("xdotool", arguments);
        process.WaitForExit();
    }
}
