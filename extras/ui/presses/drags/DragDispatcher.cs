using Stage;
using zyv.core.input.transforms;
using zyv.core.util;

namespace zyv.core.input.drag;

public interface IDragConfig
{
    /// <summary>A press that strays by more pixels is a drag.</summary>
    float DragSlop { get; }
}

/// <summary>Tells objects with colliders, and those above them, when a drag starts and ends. In between they follow the press itself.</summary>
public sealed class DragDispatcher : PressDispatcher, IDragConfig
{
    [Authored]
    internal float dragSlopInches = 0.3f;

    public float DragSlop => dragSlopInches * ScreenResolution.DPI;

    public static DragDispatcher Find() => Finder.FindOrThrow<DragDispatcher>();

    protected override PressProcessors[] MakeProcessors() => [new(target => new SingleDragProcessor(target, this))];
}
