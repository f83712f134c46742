/*
 * Checks that a spinner ordered for two seconds goes out by itself.
 */
using Stage;
using vorn.src.menus;
using vorn.src.ui.commands;
using zyv.core.commands;

namespace Tests.ui.dialogs.indicators;

public sealed class ShowSpinnerTests : DialogTest
{
    [Test]
    public void The_spinner_shows_for_as_long_as_it_is_told()
    {
        var spinner = Managers.Add(new VornSpinner { NonBlockingAnimator = Screen.Add(new SceneObject()).Add(Fading()) });

        CommandUtil.Execute(new ShowSpinner(2, VornSpinner.Type.NonBlocking));

        // The waits add up, since each check moves the clock on: the flag is read at 0, 1.8 and
        // 2.2 seconds, on both sides of the limit.
        Assert.That(new[] { 0, 1.8f, 0.4f }.Select(IsShownAfter), Is.EqualTo([true, true, false]));

        bool IsShownAfter(float seconds)
        {
            Host.RunSeconds(seconds);
            return spinner.NonBlockingAnimator!.GetBool("Visible");
        }
    }
}
