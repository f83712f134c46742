/*
 * Checks that a control is switched on and off by the verdicts of the validators beside it, which
 * need to agree for All, while one is enough for Any.
 */
using Stage;
using Stage.UI;
using zyv.core.ui;

namespace Tests.ui.widgets.controls;

public sealed class SelectableValidatorTests : WidgetTest
{
    [TestCase(ActiveType.All, "no no, yes no, yes yes", "off, off, on")]
    [TestCase(ActiveType.Any, "no no, yes no, yes yes, no no", "off, on, on, off")]
    public void A_control_follows_its_validators_in_every_frame(ActiveType type, string verdicts, string states)
    {
        var (button, first, second) = (new Button(), new Verdict(), new Verdict());
        Screen.Add(new SceneObject { button, first, second, new SelectableValidator { type = type } });

        // Select is lazy: the frames run only when Join reads the sequence below, one verdict
        // after another. Reading it twice would run them twice.
        var seen = verdicts.Split(", ").Select(verdict =>
        {
            (first.IsValid, second.IsValid) = (verdict.StartsWith("yes"), verdict.EndsWith("yes"));
            // The verdict has changed between frames, so the validator needs frames to see it.
            Host.RunFrames(2);
            return button.Interactable ? "on" : "off";
        });

        Assert.That(string.Join(", ", seen), Is.EqualTo(states));
    }

    private sealed class Verdict : Component, ISelectableValidator
    {
        public bool IsValid { get; set; }

        public bool Validate() => IsValid;
    }
}
