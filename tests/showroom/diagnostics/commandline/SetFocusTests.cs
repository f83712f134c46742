/*
 * Checks that SetFocus makes its target the event system's selection and clears it again; the
 * event system has to enter the scene first, because the selection is read from its current
 * instance.
 */
using Stage;
using Stage.Events;
using Stage.UI;
using Tricks.Diagnostics;

namespace Tests;

public sealed class SetFocusTests : DiagnosticsTest
{
    [Test]
    public void The_focus_can_be_set_and_taken_away()
    {
        new SceneObject("Events") { new EventSystem(), new PlainInputModule() }.EnterScene();
        var focus = new SetFocus { Target = new SceneObject("Target") { new Button() } };
        Screen.Add(focus.Target);
        Screen.Add(new SceneObject("Focus") { focus });
        focus.Focus();
        Assert.That(EventSystem.Current!.Selected, Is.SameAs(focus.Target));
        focus.UnFocus();
        Assert.That(EventSystem.Current.Selected, Is.Null);
    }
}
