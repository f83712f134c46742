/*
 * Holds the samples of one press while an interpreter writes them, and gives out a read-only press
 * over itself. Reading Up or Current of a press that hasn't ended calls updatePresses first, so
 * that the answer belongs to this frame. Once Up is set, both setters throw and Current stays at
 * Up.
 */
using zyv.core.util;

namespace zyv.core.input;

/// <summary>The side of a <see cref="Press"/> that its interpreter writes.</summary>
/// <param name="updatePresses">Makes the input manager sample, unless it has in this frame.</param>
public abstract class MutablePress(Action updatePresses, InputSample down)
{
    private InputSample current = down;
    private InputSample? up;

    public InputSample Down { get; } = down;

    public InputSample Current
    {
        get => Up ?? current;
        set
        {
            RefuseIfOver();
            current = value;
        }
    }

    public InputSample? Up
    {
        get
        {
            if (up is null)
                updatePresses();
            return up;
        }
        set
        {
            RefuseIfOver();
            up = value;
        }
    }

    private void RefuseIfOver()
    {
        // Tests the field, because reading Up would call updatePresses from within a write.
        if (up is not null)
            throw new InvalidOperationException("Press is over.");
    }
}

public sealed class MutableMousePress(Action updatePresses, InputSample down, MouseButton button) : MutablePress(updatePresses, down)
{
    public MouseButton Button { get; } = button;

    /// <summary>
    /// Made once, so the start, the end and the lasting entry of a press carry the same object.
    /// </summary>
    public MousePress ReadOnly => field ??= new MousePress(this);
}

public sealed class MutableTouchPress(Action updatePresses, InputSample down, int fingerID) : MutablePress(updatePresses, down)
{
    public int FingerID { get; } = fingerID;

    public TouchPress ReadOnly => field ??= new TouchPress(this);
}
