/*
 * Runs a fade command on a canvas group and checks its alpha right after the start and again after
 * two seconds, when the fade is over.
 */
using Stage;
using Stage.UI;
using zyv.core.commands;
using zyv.core.ui.zelu.commands;
using static zyv.core.ui.zelu.commands.FadeCanvasGroup;

namespace Tests.ui.widgets.fading;

public sealed class FadeCanvasGroupTests : WidgetTest
{
    [TestCase(FadeTypes.TransparentToOpaque, 1, 0, 1)]
    [TestCase(FadeTypes.OpaqueToTransparent, 1, 1, 0)]
    [TestCase(FadeTypes.OpaqueToTransparent, 0, 0, 0)]
    public void A_fade_goes_the_whole_way(FadeTypes type, float seconds, float first, float last)
    {
        var group = Screen.Add(new SceneObject()).Add(new CanvasGroup { Alpha = 0.75f });
        CommandUtil.Execute(new FadeCanvasGroup(group, type, seconds));
        // The group starts at 0.75, so this shows that the fade sets its first value at once; with
        // zero seconds that is already the last one.
        Assert.That(group.Alpha, Is.EqualTo(first));
        Host.RunSeconds(2);
        Assert.That(group.Alpha, Is.EqualTo(last));
    }
}
