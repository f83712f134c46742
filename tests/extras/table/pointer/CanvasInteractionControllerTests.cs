using Stage.UI;
using zyv.core.match;

namespace Tests.table.pointer;

public sealed class CanvasInteractionControllerTests : ClientTest
{
    [Test]
    public void A_canvas_rests_until_the_last_dialog_has_closed()
    {
        CanvasInteractionController.Increment();
        var canvas = Managers.Add<CanvasGroup>();
        Managers.Add<CanvasInteractionController>();
        string After(params Action[] steps) => string.Join(" ", steps.Select(step =>
        {
            step();
            return canvas.Interactable;
        }));

        Assert.That(
            After(CanvasInteractionController.Increment, CanvasInteractionController.Increment, CanvasInteractionController.Decrement, CanvasInteractionController.Decrement),
            Is.EqualTo("False False False True"));
    }
}
