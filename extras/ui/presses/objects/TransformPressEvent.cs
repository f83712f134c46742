using Stage;

namespace zyv.core.input.transforms;

/// <summary>
/// What a press means to one object. Listen on the object's transform. The event doesn't climb: everything that the press went
/// down on gets one of its own, the innermost first.
/// </summary>
public abstract class TransformPressEvent(Press press, Transform transform) : PressEvent(press)
{
    public Transform Transform { get; } = transform ?? throw new ArgumentNullException("Transform can't be null.");
}
