/*
 * Plays dialogs against each other and checks which are showing once things have settled. Goto
 * replaces a dialog and remembers the way back, Push lays one over the current, and GoBack or Hide
 * leaves again. After runs one such step and returns the names that are showing, while tests that
 * need the middle of a change call Goto and run two frames themselves.
 */
using marro;
using ravirorade.menu.data;
using vorn.src.menus;

namespace Tests.ui.dialogs;

public sealed class DialogRendererTests : DialogTest
{
    [Test]
    public void One_dialog_has_gone_before_the_next_comes_and_no_input_gets_in_between()
    {
        var (menu, options) = (Shown(Add("Menu")), Add("Options"));
        var provider = options.gameObject.Add<ManagedDataProvider>();
        menu.Goto(options);
        Host.RunFrames(2);
        // Two frames after Goto the old dialog is still leaving, the new one is not there yet, and
        // input is blocked.
        Assert.That((Showing, Blocked), Is.EqualTo(("Menu", (true, true))));

        // The empty action just gives the change under way time to finish.
        Assert.That(After(() => { }), Is.EqualTo("Options"));
        Assert.That((DialogRenderer.Top, menu.animator.gameObject.IsActive), Is.EqualTo((options, false)));
        Assert.That(provider.Data!.GetOne<DialogRendererViewModel>().IsShowing);
        Assert.That(After(options.ReactToBackKey), Is.EqualTo("Menu"));
        Assert.That(After(menu.ReactToBackKey), Is.Empty);
    }

    /// <summary>
    /// Second is passed over either because it was left with skipOnReturn or because it is marked
    /// as interstitial. Otherwise it is the way back from Third.
    /// </summary>
    [TestCase(false, false, "Second")]
    [TestCase(true, false, "First")]
    [TestCase(false, true, "First")]
    public void The_way_back_passes_over_what_was_only_on_the_way(bool skipOnReturn, bool isInterstitial, string back)
    {
        var (first, second, third) = (Shown(Add("First")), Add("Second"), Add("Third"));
        second.isInterstitial = isInterstitial;
        After(() => first.Goto(second));
        After(() => second.Goto(third, skipOnReturn));
        Assert.That(After(third.GoBack), Is.EqualTo(back));
    }

    [Test]
    public void A_way_back_that_leads_in_a_circle_ends_at_home()
    {
        Add("Home", new DefaultDialogRenderer());
        // Both are interstitial, so the way back from One passes over Other and arrives at One
        // again. The search has to notice the circle and fall back to the default dialog.
        var (one, other) = (Shown(Add("One", new Passing())), Add("Other", new Passing()));
        After(() => one.Goto(other));
        After(() => other.Goto(one));
        Assert.That(After(one.GoBack), Is.EqualTo("Home"));
    }

    [Test]
    public void A_pushed_dialog_and_those_it_leads_to_hide_instead_of_going_home()
    {
        Add("Home", new DefaultDialogRenderer());
        var (menu, pushed, next) = (Shown(Add("Menu")), Add("Pushed", new Passing()), Add("Next"));
        Assert.That(After(() => menu.Push<Passing>()), Is.EqualTo("Menu Pushed"));
        // A pushed dialog is visible but does not become the top one.
        Assert.That(DialogRenderer.Top, Is.SameAs(menu));
        // Next takes the place of Pushed and inherits its standing: going back from it merely
        // uncovers Menu.
        Assert.That(After(() => pushed.Goto(next)), Is.EqualTo("Menu Next"));
        Assert.That(After(next.GoBack), Is.EqualTo("Menu"));

        After(menu.Hide);
        // Shown on its own, the same dialog goes home, so it must not remember having been reached
        // from a pushed one.
        Assert.That(After(Shown(next).GoBack), Is.EqualTo("Home"));
    }

    [Test]
    public void Once_a_message_has_gone_the_player_goes_on_from_the_screen_beneath()
    {
        var (menu, message, options) = (Shown(Add("Menu")), Shown(Add("Message")), Add("Options"));
        Assert.That(DialogRenderer.Top, Is.SameAs(message));
        Assert.That(After(message.Hide), Is.EqualTo("Menu"));
        // Top is Menu again after the message was hidden, so both the step to Options and the way
        // back start from there.
        Assert.That(After(() => DialogRenderer.Top!.Goto(options)), Is.EqualTo("Options"));
        Assert.That(After(options.GoBack), Is.EqualTo("Menu"));
        Assert.That(DialogRenderer.Top, Is.SameAs(menu));
    }

    [Test]
    public void A_form_goes_on_once_to_what_the_player_had_asked_for()
    {
        var login = Shown(Add("Login"));
        // The callback records whether clicks are blocked at that moment, and the expected False
        // means the player can already act when it runs.
        login.ThenContinueTo(Add("Lobby"), () => Happened.Add($"continued, {Blocked.Clicks}"));
        Assert.That(After(() => login.ContinueOrHide(false)), Is.EqualTo("Lobby"));

        After(DialogRenderer.Top!.Hide);
        // The continuation was used up the first time, so the form now simply hides and the
        // callback does not run again.
        Assert.That(After(() => Shown(login).ContinueOrHide(false)), Is.Empty);
        Assert.That(TakeHappened(), Is.EqualTo("continued, False"));
    }

    [TestCase("is destroyed", "Options")]
    [TestCase("loses its goal", "")]
    [TestCase("is shown again", "Menu Options")]
    public void Nothing_stays_blocked_when_the_dialog_that_is_leaving(string mishap, string showing)
    {
        var (menu, options) = (Shown(Add("Menu")), Add("Options"));
        menu.Goto(options);
        // Stops in the middle of the change, with Menu leaving and Options still to come, so that
        // each mishap hits an unfinished transition.
        Host.RunFrames(2);
        Assert.That(After(mishap switch
        {
            "is destroyed" => menu.gameObject.Destroy,
            "loses its goal" => options.gameObject.Destroy,
            _ => () => menu.StartRoutine(menu.Show()),
        }), Is.EqualTo(showing));
    }

    [Test]
    public void Each_dialog_on_a_stack_lies_nearer_than_the_one_before()
    {
        Managers.Add<DialogRendererStack>();
        // A dialog that was destroyed while on the stack must not take up a depth, so A still
        // begins at the first step.
        Shown(Add("Gone")).gameObject.DestroyNow();
        DialogRenderer[] dialogs = [Shown(Add("A")), Shown(Add("B")), Shown(Add("C"))];
        Assert.That(After(dialogs[1].Hide), Is.EqualTo("A C"));
        // Each place on the stack is 500 nearer, which gives -500, -1000 and -1500. Hiding B puts
        // it back to 0, and C keeps its depth without closing the gap.
        Assert.That(dialogs.Select(dialog => dialog.transform.LocalPosition.Z), Is.EqualTo([-500, 0, -1500]));
    }

    /// <summary>
    /// The interface alone marks it as a dialog that the way back passes over.
    /// </summary>
    private sealed class Passing : DialogRenderer, IInterstitial;
}
