/*
 * Selects a row in a scrolled list and checks where the list comes to rest, depending on the kind
 * of input to which the scrolling is limited. The list's own following is switched off, so that a
 * movement can be put down to the component on the row.
 */
using ravirorade.menus;
using Stage;
using Stage.UI;
using Tests.ui.contexts;
using zyv.core.input.compositeModule;

namespace Tests.older;

public sealed class VornContinueAutoScrollOnSelectTests : ContextTest
{
    private const int Rows = 11;

    [TestCase(InputTypes.Gamepad, 5, 0.5f)]
    [TestCase(InputTypes.Gamepad, 10, 0)]
    [TestCase("", 5, 0.5f)]
    [TestCase(InputTypes.MouseOrTouch, 5, 1)]
    public void A_selected_row_comes_to_the_middle_for_whoever_has_no_pointer(string inputs, int row, float position)
    {
        var view = new ScrollView { Content = Place.AlongTop(Rows * 40), FollowsSelection = false };
        var buttons = Enumerable.Range(0, Rows).Select(static _ => new Button()).ToArray();
        Screen.Add(new SceneObject("List")
        {
            Place.Centre(100, 120), view, new SceneObject("Rows")
            {
                view.Content, buttons.Select((button, index) => new SceneObject($"Row {index}")
                {
                    Place.AlongTop(40, y: index * 40),
                    new SceneObject("Play") { Place.Fill(), button, new VornContinueAutoScrollOnSelect { limitToInputModuleType = inputs } },
                }),
            },
        });
        Host.RunFrames(2);

        Events.Select(buttons[row].gameObject);
        Host.RunSeconds(0.5f);
        // The content is 440 high and the view 120, which leaves 320 to scroll. The middle of row
        // 5 is at 220, so the view starts at 160, halfway. Row 10 would need 360 and stops at the
        // end, 0. The mouse case stays at the top, 1.
        Assert.That(view.VerticalPosition, Is.EqualTo(position).Within(0.01f));
        Assert.That(Logged, Is.Empty);
    }
}
