using Stage;
using zyv.core.input.transforms;

namespace zyv.core.input.click;

public sealed class DownEvent(Press press, Transform transform) : TransformPressEvent(press, transform);

/// <summary>Goes to the object on which the press went down, wherever it came up.</summary>
public class UpEvent(Press press, Transform transform) : TransformPressEvent(press, transform);

/// <summary>The end of a press that was short and stayed in place.</summary>
public sealed class ClickedEvent(Press press, Transform transform, int consecutive) : UpEvent(press, transform)
{
    /// <summary>1 for a single click, 2 for the second of a double click, and so on.</summary>
    public int Consecutive { get; } = consecutive;
}

public abstract class LongPressEvent(Press press, Transform transform) : TransformPressEvent(press, transform);

public sealed class LongPressStartedEvent(Press press, Transform transform) : LongPressEvent(press, transform);

/// <summary>The press has strayed, or is about to come up.</summary>
public sealed class LongPressEndedEvent(Press press, Transform transform) : LongPressEvent(press, transform);
