/*
 * Checks that Escape presses the form's close button exactly once, unless the field holds text.
 * The case's wording selects what happens before the key.
 */
using ravirorade.menus.prompts;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using zyv.core.ui.prompt.prompts;

namespace Tests;

public sealed class EscapeFromEmptyFormTests : PromptSceneTest
{
    [TestCase("in the empty field", 1)]
    [TestCase("in the field, with something written", 0)]
    [TestCase("on the way back", 1)]
    public void Escape_leads_back_once_unless_something_is_written(string place, int pressed)
    {
        Show(new AddFriendPrompt(), ModalScopes.Find().Modal);
        Settle();
        var (field, back, presses) = (Control<TextField>(), (Button)Control("close"), 0);
        back.onClick.Add(() => presses++);
        if (place.Contains("written"))
            Host.Type("Bo");
        else if (place.Contains("back"))
            Press(Key.Up);
        // The field must be in editing without any click, and the Up key must have left it in the
        // last case.
        Assert.That(field.IsEditing, Is.EqualTo(!place.Contains("back")));

        Host.Press(Key.Escape);
        Assert.That(presses, Is.EqualTo(pressed));
    }
}
