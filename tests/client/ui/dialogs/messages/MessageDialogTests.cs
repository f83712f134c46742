/*
 * Checks that a dialog which is used again waits for a fresh answer and does not end on the one
 * before. The tests start the waiting routine on the dialog, answer through its handlers and look
 * at whether the routine is done.
 */
using ravirorade.menus;
using Stage.UI;
using vorn.src.menus;

namespace Tests.ui.dialogs.messages;

public sealed class MessageDialogTests : DialogTest
{
    [Test]
    public void Every_message_waits_for_its_own_ok()
    {
        var dialog = Add("Message", new OkDialog { message = new Label() });
        foreach (var text in new[] { "No connection", "Still none" })
        {
            var wait = dialog.StartRoutine(dialog.WithMessage(text, "Ignored").ShowUntilOk());
            Host.RunSeconds(1);
            Assert.That((wait.IsDone, dialog.message.Text), Is.EqualTo((false, text)));
            Assert.That((After(dialog.Ok), wait.IsDone), Is.EqualTo(("", true)));
        }
    }

    [Test]
    public void A_question_that_follows_at_once_waits_for_its_own_answer()
    {
        var dialog = Add("Question", new ConfirmOrCancelDialog());
        Shown(dialog).Event_Confirm();
        // No frame runs between the first answer and this new question, so the dialog is asked
        // again while it is still closing. It must stay visible and keep waiting until Cancel
        // gives false.
        var wait = dialog.StartRoutine(dialog.ShowUntilResolved());
        Assert.That((After(() => { }), wait.IsDone), Is.EqualTo(("Question", false)));
        Assert.That((After(dialog.Event_Cancel), wait.IsDone, dialog.Result), Is.EqualTo(("", true, (bool?)false)));
    }
}
