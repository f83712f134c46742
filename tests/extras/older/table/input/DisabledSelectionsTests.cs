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
        var driver = new VornClickAndDrag { enabled = false };
        new SceneObject("Driver", Finder.TAG) { driver }.EnterScene();
        var handOver = new PassAndPlayDialogRenderer { signal = new AnimationSignal() };
        var dialog = isHandOver ? Add("Hand-over", handOver) : Add<DialogRenderer>("Options", new OptionsPlaymatRenderer());
        dialog.animator.gameObject.Add(handOver.signal);

        dialog.StartRoutine(isHandOver ? handOver.Show("Ann", new AccountID()) : dialog.Show());
        Host.RunSeconds(1);
        Assert.That((dialog.Visible, driver.disableSelections), Is.EqualTo((true, true)));

        dialog.Hide();
        Host.RunSeconds(1);
        Assert.That((dialog.Visible, driver.disableSelections), Is.EqualTo((false, false)));
        Assert.That(Logged, Is.Empty);
    }
}
