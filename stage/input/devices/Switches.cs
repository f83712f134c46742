namespace Stage.Input;

/// <summary>Keys or buttons by number: which are down, and which went down or up in this frame. A quick tap does both.</summary>
internal sealed class Switches(int count)
{
    private readonly bool[] held = new bool[count];
    private readonly bool[] pressed = new bool[count];
    private readonly bool[] released = new bool[count];
    private bool hasNews;

    public bool IsAnyHeld => held.Contains(true);

    public bool WasAnyPressed => hasNews && pressed.Contains(true);

    public bool IsHeld(int number) => held[number];

    public bool WasPressed(int number) => pressed[number];

    public bool WasReleased(int number) => released[number];

    /// <summary>Numbers beyond the known ones are passed over: devices have any number of buttons.</summary>
    public void Press(int number)
    {
        if ((uint)number < count)
            held[number] = pressed[number] = hasNews = true;
    }

    public void Release(int number)
    {
        if ((uint)number >= count || !held[number])
            return;
        held[number] = false;
        released[number] = hasNews = true;
    }

    public void BeginFrame()
    {
        if (!hasNews)
            return;
        Array.Clear(pressed);
        Array.Clear(released);
        hasNews = false;
    }

    public void Reset()
    {
        BeginFrame();
        Array.Clear(held);
    }
}
