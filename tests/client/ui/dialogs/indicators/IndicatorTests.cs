/*
 * Checks the indicators that show while commands run: the disk icon, the spinner and the
 * connectivity icon. Each test registers an indicator with the managers, runs a command wrapped
 * for it and reads the animator's Visible flag as time is stepped forward.
 */
using Stage;
using Stage.Animation;
using vorn.src.menus;
using zyv.core;
using zyv.core.commands;
using zyv.core.input.context;

namespace Tests.ui.dialogs.indicators;

public sealed class IndicatorTests : DialogTest
{
    /// <summary>
    /// The icon stays for at least 3 seconds, even if the work takes none, and otherwise for as
    /// long as the work: 5 seconds of work give 5. It is looked at 0.2 seconds before and after
    /// that moment, so at 2.8 and 3.2 or at 4.8 and 5.2.
    /// </summary>
    [TestCase(0, 3)]
    [TestCase(5, 5)]
    public void The_disk_icon_stays_long_enough_to_be_seen(float work, float seconds)
    {
        var icon = Managers.Add(new DiskAccessIcon { Animator = AddAnimator() });
        CommandUtil.Execute(Steps(Wait.Seconds(work)).WithDiskAccessIcon());
        Host.RunSeconds(seconds - 0.2f);
        Assert.That(IsOn(icon.Animator));
        Host.RunSeconds(0.4f);
        Assert.That(IsOn(icon.Animator), Is.False);
    }

    [Test]
    public void The_blocking_spinner_takes_over_for_its_command_and_passes_its_failure_on()
    {
        var spinner = Managers.Add(new VornSpinner { Animator = AddAnimator(), NonBlockingAnimator = AddAnimator() });
        // The quiet spinner must be on first, or the test could not see the blocking one replace
        // it.
        spinner.ShowNonBlocking(true);
        Assert.That(States(), Is.EqualTo((false, true)));

        // The failure comes from the validation after one second of waiting, so at 1.2 seconds
        // both spinners must be off and the request must hold that same code.
        var request = Steps(Wait.Seconds(1)).Validate(_ => CoreErrors.GENERIC_DISCONNECTED).WithSpinner();
        CommandUtil.Execute(request);
        Assert.That(States(), Is.EqualTo((true, false)));
        Host.RunSeconds(1.2f);
        Assert.That((States(), request.Status().Code), Is.EqualTo(((false, false), CoreErrors.GENERIC_DISCONNECTED)));

        (bool, bool) States() => (IsOn(spinner.Animator!), IsOn(spinner.NonBlockingAnimator!));
    }

    [Test]
    public void Without_icons_the_commands_run_all_the_same()
    {
        CommandUtil.Execute(Steps("saved").WithDiskAccessIcon());
        CommandUtil.Execute(Steps("connected").WithConnectivityIcon());
        Assert.That(TakeHappened(), Is.EqualTo("saved, connected"));
    }

    [Test]
    public void Keys_come_back_when_reconnecting_is_given_up()
    {
        AddContext(0, AddButton("Card"));
        var blocker = Screen.Add(new SceneObject()).Add(new CreateHeirarchicalInputContext { enabled = false });
        // The blocker starts disabled, so only the icon can turn it on; its empty context then
        // leaves nothing to select until the command is interrupted.
        var icon = Managers.Add(new ConnectivityIcon { Animator = AddAnimator(), GamepadInputBlocker = blocker });
        CommandUtil.Execute(Steps(Wait.Seconds(60)).WithConnectivityIcon().WithInterruptOnAction(() => Happened.Count > 0));
        Host.RunFrames(3);
        Assert.That((IsOn(icon.Animator), Selected), Is.EqualTo((true, "nothing")));

        Happened.Add("given up");
        Host.RunFrames(3);
        Assert.That((IsOn(icon.Animator), Selected), Is.EqualTo((false, "Card")));
    }

    private static bool IsOn(Animator animator) => animator.GetBool("Visible");

    private Animator AddAnimator() => Screen.Add(new SceneObject()).Add(Fading());
}
