/*
 * Checks that a control which cannot be used when it enters the scene stays unselected, and is
 * selected within one frame of becoming interactable.
 */
using marro.match.hud;
using Stage;
using Stage.UI;
using Tests.ui.widgets;

namespace Tests.ui.navigation;

public sealed class SetSelectedOnEnableTests : WidgetTest
{
    [Test]
    public void A_control_is_selected_as_soon_as_it_can_be_used()
    {
        var button = new Button { Interactable = false };
        Screen.Add(new SceneObject { button, new SetSelectedOnEnable() });
        Host.RunFrames(3);
        Assert.That(button.IsSelected, Is.False);

        button.Interactable = true;
        Host.RunFrames();

        Assert.That(button.IsSelected);
    }
}
