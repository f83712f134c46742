using Stage;

namespace zyv.core.input;

/// <summary>The start or the end of a press.</summary>
public readonly record struct PressAction(bool Down, Press Press);

/// <summary>Makes presses of one kind of device. It samples once in each frame, and can be read only after that.</summary>
public abstract class PressInterpreter<T> where T : Press
{
    private readonly List<PressAction> actions = [];
    private readonly Dictionary<int, T> lasting = [];
    private int lastSampleFrame = -1;

    /// <summary>What started and ended in this frame, in order.</summary>
    public IReadOnlyList<PressAction> Actions => OfThisFrame(actions);

    /// <summary>By the number of their button or finger.</summary>
    public IReadOnlyDictionary<int, T> ActivePresses => OfThisFrame(lasting);

    /// <summary>Appends the presses that last.</summary>
    public void Sample(List<Press> outList)
    {
        if (lastSampleFrame == Clock.FrameNumber)
            throw new InvalidOperationException("Already sampled this frame!");

        lastSampleFrame = Clock.FrameNumber;
        actions.Clear();
        lasting.Clear();
        Interpret(actions, lasting);
        foreach (var press in lasting.Values)
            outList.Add(press);
    }

    /// <summary>Fills both, which come empty.</summary>
    protected abstract void Interpret(List<PressAction> actions, Dictionary<int, T> lasting);

    protected TResult OfThisFrame<TResult>(TResult result) =>
        lastSampleFrame == Clock.FrameNumber ? result : throw new InvalidOperationException("You have not sampled this frame!");
}
