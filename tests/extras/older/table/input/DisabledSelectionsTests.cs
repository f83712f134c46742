/*
 * Checks that the table's selections are disabled while a dialog covers it and come back
 * afterwards. A driver in the scene carries the disableSelections flag, and the dialogs set and
 * clear it as they open and close.
 */
using marro.match.hud;
using ravirorade.match;
using Stage;
using Tests.ui.dialogs;
using Vesk.utils.ids;
using vorn.src.menus;
using zyv.core;
using zyv.core.animation;
using zyv.core.match;

namespace Tests.Older;

public sealed class DisabledSelectionsTests : DialogTest
{
    [TestCase(true)]
    [TestCase(false)]
    public void A_table_cannot_be_played_below_the_hand_over_or_the_options(bool isHandOver)
    {
        // The driver component is disabled, so the tests see what the dialogs do to its flag and
        // not its handling of input.
        var driver = new VornClickAndDrag { enabled = false };
        new SceneObject("Driver", Finder.TAG) { driver }.EnterScene();
        var handOver = new PassAndPlayDialogRenderer { signal = new AnimationSignal() };
        var dialog = isHandOver ? Add("Hand-over", handOver) : Add<DialogRenderer>("Options", new OptionsPlaymatRenderer());
        dialog.animator.gameObject.Add(handOver.signal);

        // The hand-over has a Show of its own that takes a name and an account, so it is called
        // through handOver and not through dialog.
        dialog.StartRoutine(isHandOver ? handOver.Show("Ann", new AccountID()) : dialog.Show());
        Host.RunSeconds(1);
        Assert.That((dialog.Visible, driver.disableSelections), Is.EqualTo((true, true)));

        dialog.Hide();
        Host.RunSeconds(1);
        Assert.That((dialog.Visible, driver.disableSelections), Is.EqualTo((false, false)));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void It_can_again_once_the_player_has_gone_back_from_the_question_whether_to_give_up()
    {
        var driver = new VornClickAndDrag { enabled = false };
        new SceneObject("Driver", Finder.TAG) { driver }.EnterScene();
        var question = Add("Give up?", new ResignDialogRenderer());

        Assert.That(After(new PlaymatResignButton().Open), Is.EqualTo("Give up?"));
        Assert.That(driver.disableSelections);
        // Going back has to close the question and release the table too, not just a direct Hide.
        Assert.That(After(question.ReactToBackKey), Is.Empty);
        Assert.That(driver.disableSelections, Is.False);
    }
}
