/*
 * Checks three tooltip sources on one toggle, comparing the text and version of each after every
 * change. Only one frame runs, before the first check, so later changes must show as soon as they
 * are read.
 */
using Stage;
using Stage.UI;
using zyv.core.ui.tooltips;

namespace Tests.ui.tooltips;

public sealed class TooltipSourcesTests : StageTest
{
    [Test]
    public void Sources_follow_their_control_each_in_its_own_way()
    {
        var (group, toggle) = (new CanvasGroup(), new Toggle { IsOn = true });
        var control = new SceneObject("Control")
        {
            group, toggle,
            new SelectableStringTooltipSource { tooltipString = "allowed", disabledTooltipString = "forbidden" },
            new InteractableButtonTooltipSource { TooltipString = "usable", disabledTooltipString = "unusable" },
            new ToggleActiveTooltipSource { TooltipString = "on", DisabledTooltipString = "off" },
        }.EnterScene();
        List<ITooltipSource> sources = [];
        control.GetAll(sources);
        Host.RunFrames();
        Assert.That(Texts(), Is.EqualTo("allowed 1, usable 2, on 2"));

        // The group affects only the second source; the first looks at the toggle's own
        // Interactable, the third at IsOn.
        group.Interactable = false;
        toggle.IsOn = false;
        Assert.That(Texts(), Is.EqualTo("allowed 1, unusable 2, off 3"));

        toggle.Interactable = false;
        // Read twice to show that reading alone does not raise a version.
        Assert.That((Texts(), Texts()), Is.EqualTo(("forbidden 2, unusable 2, off 3", "forbidden 2, unusable 2, off 3")));

        string Texts() => string.Join(", ", sources.Select(source => $"{source.Data} {source.Version}"));
    }
}
