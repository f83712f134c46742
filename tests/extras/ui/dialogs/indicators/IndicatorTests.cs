/*
 * Checks that a command's blocking spinner replaces a non-blocking one, and that the command's
 * failure still reaches its status.
 */
using Stage;
using Stage.Animation;
using vorn.src.menus;
using vorn.src.ui.commands;
using zyv.core;
using zyv.core.commands;

namespace Tests.ui.dialogs.indicators;

public sealed class IndicatorTests : DialogTest
{
    [Test]
    public void The_blocking_spinner_takes_over_for_its_command_and_passes_its_failure_on()
    {
        var spinner = Managers.Add(new VornSpinner { Animator = AddAnimator(), NonBlockingAnimator = AddAnimator() });
        // Ten seconds outlast the test, so if this spinner is off after 1.2 seconds, the blocking
        // one has ended it and not its own time.
        CommandUtil.Execute(new ShowSpinner(10, VornSpinner.Type.NonBlocking));
        Assert.That(States(), Is.EqualTo((false, true)));

        var request = Steps(Wait.Seconds(1)).Validate(_ => CoreErrors.GENERIC_DISCONNECTED).WithSpinner();
        CommandUtil.Execute(request);
        Assert.That(States(), Is.EqualTo((true, false)));
        // The request waits one second before its validation fails, so 1.2 seconds take it past
        // its end.
        Host.RunSeconds(1.2f);
        Assert.That((States(), request.Status().Code), Is.EqualTo(((false, false), CoreErrors.GENERIC_DISCONNECTED)));

        (bool, bool) States() => (IsOn(spinner.Animator!), IsOn(spinner.NonBlockingAnimator!));
    }

    private static bool IsOn(Animator animator) => animator.GetBool("Visible");

    private Animator AddAnimator() => Screen.Add(new SceneObject()).Add(Fading());
}
