/*
 * Checks a dialog that builds a button for each possible answer and lets a routine wait until one
 * is chosen or the dialog is cancelled.
 */
using ravirorade.menus;
using Stage;
using Stage.UI;

namespace Tests.ui.dialogs.messages;

public sealed class MultiResultDialogTests : DialogTest
{
    [Test]
    public void A_choice_shows_its_own_buttons_and_no_others()
    {
        var (menu, dialog) = (Shown(Add("Menu")), AddChoice());
        // One dialog serves all three rounds, with two, one and then three answers, so buttons or
        // a result left over from an earlier round would show.
        foreach (var answers in new[] { new[] { 1, 2 }, [7], [3, 4, 5] })
        {
            After(() => menu.Goto(dialog.WithMessage("Which?", [.. answers.Select(answer => new MultiResultDialogInt.ResultMapping($"{answer}", answer))])));
            var wait = dialog.StartRoutine(dialog.WaitUntilResolved());
            var buttons = dialog.buttonParent.gameObject.GetAllBelow<Button>();
            Assert.That(buttons.Select(button => int.Parse(button.Get<Label>()!.Text)), Is.EqualTo(answers));
            Assert.That(wait.IsDone, Is.False);
            // The tuple is evaluated from left to right: the click on the last button comes first,
            // and only then are the routine and the result read.
            Assert.That((After(buttons[^1].onClick.Raise), wait.IsDone, dialog.Result), Is.EqualTo(("Menu", true, answers[^1])));
        }
    }

    [Test]
    public void A_choice_that_is_cancelled_is_resolved_without_a_result()
    {
        var dialog = Shown(AddChoice());
        var wait = dialog.StartRoutine(dialog.WaitUntilResolved());
        After(dialog.Event_Cancel);
        Assert.That((wait.IsDone, dialog.wasCanceled, dialog.Result), Is.EqualTo((true, true, -1)));
    }

    private MultiResultDialogInt AddChoice()
    {
        // A single object stands in all three template places, which is enough for the longest
        // list of three answers.
        var button = new SceneObject { new Button(), new Label() };
        var row = Screen.Add(new SceneObject("Buttons"));
        return Add("Choice", new MultiResultDialogInt { message = new Label(), buttonParent = row.transform, buttonTemplates = [button, button, button] });
    }
}
