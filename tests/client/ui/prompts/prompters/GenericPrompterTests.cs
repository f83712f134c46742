/*
 * Follows prompts through the prompter from opening to closing: who holds the input, which prompt
 * waits for which, where the background lies, and what remains after a failure. Each test
 * registers its templates first, shows prompts through the base class, and moves time on by frames
 * or seconds. Since the names of the prompter's children are compared in order, Shown also tells
 * which prompt lies on top. Input is blocked during a motion and goes to the scope's layer once
 * the prompt stands still.
 */
using Stage;
using Stage.Animation;
using Stage.Events;
using Stage.UI;
using zyv.core.animation;
using zyv.core.data;
using zyv.core.input.context;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt;
using zyv.core.ui.prompt.behaviours;
using zyv.core.ui.prompt.prompts;

namespace Tests;

public sealed class GenericPrompterTests : PromptTest
{
    [Test]
    public void Keys_are_blocked_while_a_prompt_moves_and_lie_with_it_while_it_is_shown()
    {
        Animated("ConfirmOrDenyPrompt", new CreateHeirarchicalInputContext(), new BoolChoicePromptBehaviour());
        var question = new ConfirmOrDenyPrompt();
        var display = Show(question);
        Assert.That(IsInputBlocked);

        Host.RunSeconds(1);
        Assert.That(Contexts.ActiveContext.Layer, Is.EqualTo(Scope.layer));

        Prompter.GetBelow<BoolChoicePromptBehaviour>()!.Event_Resolve(true);
        Host.RunFrames(2);
        // The answer has been given, but the fade out is still running, so neither input nor the
        // group reacts and the display is not complete.
        Assert.That((IsInputBlocked, Prompter.GetBelow<CanvasGroup>()!.Interactable, display.Completed), Is.EqualTo((true, false, false)));

        Host.RunUntil(() => display.Completed);
        Assert.That((question.Result, Shown, Prompter.IsPrompting, Contexts.ActiveContext.Layer), Is.EqualTo((true, "", false, int.MinValue)));
        Assert.That(Complaints, Is.Empty);
    }

    /// <summary>
    /// The columns are the first prompt, the second, the names right after the second is shown, and
    /// the names two seconds later.
    /// </summary>
    [TestCase("Spinner", "Spinner", "Spinner Spinner", "Spinner Spinner")]
    [TestCase("Spinner", "Note", "Spinner", "Spinner")]
    [TestCase("Note", "Spinner", "Note", "Note")]
    [TestCase("Menu", "Menu", "Menu Menu", "Menu")]
    [TestCase("Menu", "Note", "Menu", "Note")]
    public void The_current_prompt_decides_when_the_next_begins(string first, string second, string atOnce, string later)
    {
        foreach (var kind in (string[])["Spinner", "Note", "Menu"])
            Animated(kind);
        Show(Make(first));
        Host.RunSeconds(1);

        Show(Make(second));
        Assert.That(Shown, Is.EqualTo(atOnce));
        // Two seconds are enough for a fade out and a fade in of 0.2 each, so a Menu has left and
        // the Note has taken its place, while a Spinner still waits behind a Note that nobody
        // dismisses.
        Host.RunSeconds(2);
        Assert.That((Shown, IsInputBlocked), Is.EqualTo((later, false)));

        static IPrompt Make(string kind) => kind switch { "Spinner" => new Spinner(), "Note" => new Note(), _ => new Menu() };
    }

    [Test]
    public void One_that_closes_over_another_fades_out_once([Values] bool hasMotion)
    {
        Animated("Spinner");
        // Without an animator of its own, the upper prompt has to be faded by the prompter.
        _ = hasMotion ? Animated("Upper") : Template("Upper", new CanvasGroup());
        var upper = new FlavoredSpinner("Upper");
        Show(new Spinner());
        Host.RunSeconds(1);
        Show(upper);
        Host.RunSeconds(1);

        upper.Stop();
        List<float> alphas = [];
        // The last child is the newest prompt. One sample is taken per frame until its group is
        // destroyed.
        for (var group = Prompter.transform.Children[^1].Get<CanvasGroup>(); group.IsLive(); Host.RunFrames(1))
            alphas.Add(group.Alpha);

        // A second fade would raise the alpha again and break this order; equal neighbours are
        // allowed.
        Assert.That(alphas, Is.Ordered.Descending);
        // A value in between shows that the prompt faded and did not simply vanish.
        Assert.That(alphas, Has.Some.GreaterThan(0).And.LessThan(1));
    }

    [Test]
    public void A_template_gets_the_data_of_its_prompt()
    {
        Template("Rules");
        var data = new DataComposition();
        Show(new FlavoredDismissablePrompt(data, "Rules"));
        Assert.That(Prompter.GetBelow<SubscriptionProvider>()!.Data, Is.SameAs(data));
    }

    [Test]
    public void The_background_stays_behind_the_newest_prompt_and_follows_its_wish()
    {
        Animated("Spinner");
        Prompter.modalBackground = Prompter.gameObject.Add(new SceneObject("Background")).transform;
        var (wishes, starts) = (new List<bool>(), 0);
        Prompter.onShowModalBG.Add(wishes.Add);
        Prompter.OnNewPromptingStarted.Add(() => starts++);
        var upper = new Spinner();

        Show(new Spinner());
        Host.RunSeconds(1);
        var display = Show(upper, new ScopedPromptDisplayData(showModalBG: false, syncInputLayerToScope: true));
        Host.RunSeconds(1);
        // The background is a child too, and its place just before the last one puts it behind the
        // newest prompt only.
        Assert.That(Shown, Is.EqualTo("Spinner Background Spinner"));

        upper.Stop();
        Host.RunUntil(() => display.Completed);
        // The second spinner opened over the first, so both belong to one prompting and it started
        // once.
        Assert.That((Shown, starts), Is.EqualTo(("Background Spinner", 1)));
        // The first prompt wants the background, the upper one does not, and the wish of the first
        // holds again when the upper one has gone.
        Assert.That(wishes, Is.EqualTo([true, false, true]));
    }

    [Test]
    public void The_last_prompt_ends_only_after_the_prompters_own_animation()
    {
        Template("Note", new PromptAnims());
        Prompter.gameObject.Add(new Animator { Controller = new AnimatorController().Bool("Close") });
        Prompter.blockingCloseAnim = Prompter.gameObject.Add(new TriggeredBlockingAnimation { triggerName = "Close" });
        var note = new Note();
        // Dismissed before it is shown, the note has nothing of its own to wait for, so that only
        // the prompter's animation can hold it.
        note.Dismiss();

        var display = Show(note);
        Assert.That(Shown, Is.Empty, "the prompter's animator has not begun yet");
        Host.RunSeconds(1);
        Assert.That((Shown, IsInputBlocked, Prompter.Get<Animator>()!.GetBool("Close")), Is.EqualTo(("Note", true, true)));

        // The controller has a flag but no clip, so the test itself reports the end of the
        // animation.
        Prompter.blockingCloseAnim.UnblockAnimation();
        Host.RunFrames(1);
        Assert.That((display.Completed, Shown, IsInputBlocked), Is.EqualTo((true, "", false)));
    }

    [Test]
    public void A_prompt_without_motion_never_touches_the_selection()
    {
        Template("Spinner", new VisibilityPromptAnimator());
        // Together with an animator that has no OpenAnimation, a fallback of zero leaves neither
        // opening nor closing any motion.
        Prompter.fallbackFadeTimeSecs = 0;
        var second = new SceneObject("Second") { new Button() };
        new SceneObject("Screen") { new Canvas(), new CreateHeirarchicalInputContext(), new SceneObject("First") { new Button() }, second }.EnterScene();
        Host.RunFrames(3);
        // The second button is chosen because a selection put back to the first one would then be
        // noticed.
        EventSystem.Current!.Select(second);

        Spinner[] notices = [new(), new()];
        foreach (var notice in notices)
            Show(notice);
        // The lower notice is stopped first, so the prompts do not close in the reverse order of
        // their opening.
        foreach (var notice in notices)
        {
            notice.Stop();
            Host.RunFrames(1);
        }
        Assert.That((Shown, EventSystem.Current.Selected), Is.EqualTo(("", second)));
    }

    [Test]
    public void A_prompter_that_is_destroyed_in_a_motion_gives_the_keys_back_at_once([Values] bool whileClosing)
    {
        Animated("Note");
        var (shown, waiting) = (new Note(), new Note());
        var displays = (Show(shown), Show(waiting));
        // Otherwise the first note is still opening when the prompter is destroyed.
        if (whileClosing)
        {
            Host.RunSeconds(1);
            shown.Dismiss();
        }
        Host.RunFrames(2);
        Assert.That(IsInputBlocked);

        Prompter.gameObject.DestroyNow();
        // The prompt on display is resolved by the destruction, even in its opening; the one that
        // was still waiting stays unresolved, though its display ends too, a frame later.
        Assert.That((IsInputBlocked, shown.Resolved, waiting.Resolved), Is.EqualTo((false, true, false)));

        Host.RunFrames(1);
        Assert.That(displays is ({ Completed: true }, { Completed: true }));
        Assert.That(Complaints, Is.Empty);
    }

    [TestCase("throws", "broken behaviour")]
    [TestCase("has no template", "Prefab lookup failed for prompt")]
    [TestCase("is interrupted", null)]
    public void A_display_that_goes_wrong_holds_no_later_prompt_back(string mishap, string? error)
    {
        Animated("Spinner");
        // Without this template the lookup for the note fails, while the spinner shown afterwards
        // still has its own.
        if (mishap != "has no template")
            Animated("Note", mishap == "throws" ? [new Broken()] : []);

        var note = new Note();
        // For "is interrupted" this Dispose is the mishap itself, as it stops the display during
        // its opening.
        Show(note).Dispose();
        Assert.That((Shown, IsInputBlocked, note.Resolved), Is.EqualTo(("", false, false)));
        Assert.That(Complaints, error is null ? Is.Empty : Has.One.Contains(error));

        Show(new Spinner());
        Assert.That(Shown, Is.EqualTo("Spinner"));
    }

    /// <summary>
    /// The class name is the tag of the template, so renaming it means renaming the template as
    /// well.
    /// </summary>
    private sealed class Note : DismissablePrompt;

    /// <summary>It leaves for any other prompt, but another menu opens over it meanwhile.</summary>
    private sealed class Menu : DismissablePrompt, IYieldablePrompt
    {
        public bool DismissOnYield => true;

        public bool YieldsTo(IPrompt? otherPrompt) => otherPrompt is Menu;
    }

    private sealed class Broken : PromptBehaviour
    {
        protected override void initialize() => throw new InvalidOperationException("broken behaviour");
    }
}
