/*
 * Events that SingleDragProcessor dispatches on the dragged object, when its press strays too far
 * and when that press ends.
 */
using Stage;
using zyv.core.input.transforms;

namespace zyv.core.input.drag;

public abstract class DragEvent(Press press, Transform transform) : TransformPressEvent(press, transform);

public sealed class DragStartedEvent(Press press, Transform transform) : DragEvent(press, transform);

public sealed class DragEndedEvent(Press press, Transform transform) : DragEvent(press, transform);
