/*
 * Checks that the enter key submits, and so clears, the field only while a keyboard is visible on
 * the screen. With a hardware keyboard the text stays, even though clearOnSubmit is set in both
 * cases.
 */
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using zyv.core.input;

namespace Tests.ui.widgets.fields;

public sealed class MobileKeyboardInputFieldTests : WidgetTest
{
    [TestCase(true, "selected, sent hello, deselected", "")]
    [TestCase(false, "selected, deselected", "hello")]
    public void Only_a_keyboard_on_the_screen_sends_and_empties_the_field(bool isOnScreen, string happened, string left)
    {
        Host.Screen.IsKeyboardVisible = isOnScreen;
        var field = new MobileKeyboardInputField { Label = new Label(), clearOnSubmit = true };
        field.onSelected.Add(() => Happened.Add("selected"));
        field.onKeyboardSubmit.Add(() => Happened.Add($"sent {field.Text}"));
        field.onDeselected.Add(() => Happened.Add("deselected"));
        Screen.Add(new SceneObject { Place.Centre(300, 50), new HitArea(), field, new SceneObject { field.Label } });

        Host.Click(field);
        Host.Type("hello");
        Host.Press(Key.Enter);
        // A click near the corner of the screen, away from the field, which brings the deselection
        // if enter has not already done so.
        Host.Click(Vector2.One);

        Assert.That((TakeHappened(), field.Text), Is.EqualTo((happened, left)));
    }
}
