using ravirorade.match.input;
using Stage;
using Stage.Animation;

namespace tricks.match;

/// <summary>Keeps an animator's flag "Drag" on while any card is dragged.</summary>
public sealed class DragHintRenderer : Component, IEveryFrame
{
    private const string Drag = "Drag";

    [Authored]
    public Animator hintAnimator = null!;

    void IEveryFrame.EveryFrame()
    {
        var isDragging = DraggableCard.CurrentlyDraggedCard is not null;
        if (hintAnimator.GetBool(Drag) != isDragging)
            hintAnimator.SetBool(Drag, isDragging);
    }
}
