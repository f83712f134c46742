/*
 * Checks that the controller frees a CanvasGroup only when its count of open dialogs is back at
 * zero.
 */
using Stage.UI;
using zyv.core.match;
using static zyv.core.match.CanvasInteractionController;

namespace Tests.table.pointer;

public sealed class CanvasInteractionControllerTests : ClientTest
{
    [Test]
    public void A_canvas_rests_until_the_last_dialog_has_closed()
    {
        // Comes before there is a controller and must not count: the four steps then give 1, 2, 1,
        // 0.
        Increment();
        var canvas = Managers.Add<CanvasGroup>();
        Managers.Add<CanvasInteractionController>();
        bool After(Action step)
        {
            step();
            return canvas.Interactable;
        }

        Assert.That(new[] { After(Increment), After(Increment), After(Decrement), After(Decrement) }, Is.EqualTo(new[] { false, false, false, true }));
    }
}
