/*
 * Tests how prompts share input, focus and the screen when they overlap, move or end in any order.
 * Questions, dialogs and spinners are shown in the scopes of ModalScopes, and the tests then check
 * which of them a key or click reaches. Most of the timing matters: a missing Settle means that a
 * prompt is still on the move when the next input comes.
 */
using System.Collections;
using marro;
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using Tricks.Gallery;
using zyv.core.commands;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompters;
using zyv.core.ui.prompt.prompts;

namespace Tests;

public sealed class FramesTests : PromptSceneTest
{
    private static ModalScopes Scopes => ModalScopes.Find();

    [Test]
    public void One_escape_does_one_thing([Values] bool byMouse)
    {
        OpenSample();
        foreach (var control in (Selectable[])[Control<DropDown>(), Control("Name")])
        {
            if (byMouse)
            {
                Host.Click(control);
            }
            else
            {
                Press(Key.Tab);
                control.Select();
                // A drop-down needs Enter to open, but a text field is in editing as soon as it is
                // selected.
                Press(control is DropDown ? [Key.Enter] : []);
            }
            Settle();
            Assert.That(control is DropDown { IsOpen: true } or TextField { IsEditing: true });

            Press(Key.Escape);
            // The control must outlive the key: had Escape closed the dialog too, it would be
            // destroyed.
            Assert.That(control is DropDown { IsOpen: false, IsDestroyed: false } or TextField { IsEditing: false, IsDestroyed: false }, control.Name);
        }

        Press(Key.Escape);
        Assert.That(Open, Has.Count.EqualTo(1));
    }

    [Test]
    public void The_way_back_is_silent_while_a_prompt_moves_or_is_covered([Values] bool byGamepad)
    {
        var (question, spinner) = (new ConfirmOrDenyPrompt("Really?"), new Spinner());
        Show(question, Scopes.Modal);
        // Comes before any Settle, while the question is still moving in; the second try comes
        // when the spinner covers it.
        Back();
        Show(spinner, Scopes.Curtain);
        Settle();
        Back();
        Assert.That(question.Resolved, Is.False);

        spinner.Stop();
        Settle();
        Back();
        Assert.That((question.Resolved, question.Result), Is.EqualTo((true, false)));

        void Back()
        {
            if (byGamepad)
                Host.Press(GamepadButton.East);
            else
                Host.Press(Key.Escape);
        }
    }

    [Test]
    public void Notices_that_come_and_go_swallow_no_key_and_no_click_and_leave_ring_and_caret_alone()
    {
        OpenSample();
        var saves = CommandUtil.Execute(SaveForEver());
        var (music, name) = (Control<Slider>(), (TextField)Control("Name"));

        Host.Press(Key.Tab);
        for (var press = 0; press < 4; press++)
        {
            var before = music.Value;
            Host.Press(Key.Right);
            Assert.That((music.Value > before, music.State.IsFocused), Is.EqualTo((true, true)));
        }

        Host.Click(name);
        // Letter by letter, so that notices come and go between them.
        foreach (var letter in "Clementine")
            Host.Type($"{letter}");
        Assert.That((name.Text, name.IsEditing), Is.EqualTo(("Clementine", true)));

        for (var click = 0; click < 5; click++)
            Host.Click(Control("add"));
        // Guests are numbered by their place, so one swallowed click of the five would leave no
        // Guest 7.
        Assert.That(Control("Guest 7").IsUsable);
        saves.Stop();

        // One, two or no notices at a time, in every phase of a key press.
        static IEnumerator SaveForEver()
        {
            // Has no end of its own and starts a notice per frame, with waits of 0, 1/30, 2/30 and
            // 3/30 in turn; only Stop ends it.
            for (var save = 0; ; save++)
            {
                CommandUtil.Execute(new zyv.core.commands.Wait(save % 4 / 30f).WhileRidingDirty(new FlavoredSpinner(PromptFlavors.SaveIcon)));
                yield return null;
            }
        }
    }

    [Test]
    public void A_quick_save_paints_nothing_and_a_slow_one_only_until_its_sign_is_there()
    {
        using var window = new MemoryWindow(Host);
        window.Settle();
        var save = new FlavoredSpinner(PromptFlavors.SaveIcon);
        Show(save, Scopes.Curtain);

        // The counts follow on each other: nothing in frames 1 to 6, something in 7 to 36, and
        // nothing once the sign stands still.
        Assert.That(PaintedWithin(frames: 6), Is.Zero);
        Assert.That(PaintedWithin(frames: 30), Is.Positive);
        window.Settle();
        Assert.That(PaintedWithin(frames: 30), Is.Zero);

        int PaintedWithin(int frames) => Enumerable.Range(0, frames).Sum(_ =>
        {
            Host.RunFrames(1);
            window.Refresh();
            return window.PixelsPainted;
        });
    }

    [Test]
    public void Prompts_in_any_order_with_changes_of_device_and_scene_leave_no_block_and_no_night([Range(1, 8)] int seed)
    {
        var random = new Random(seed);
        List<(IPrompt Prompt, Command Display)> shown = [];
        // The lambdas draw their choices and look up their scope only when they run, so they also
        // work after a scene was loaded. EndOne fills 6 of the 17 places against 5 for asking,
        // which keeps prompts from piling up.
        Action[] deeds =
        [
            () => Ask(new ConfirmOrDenyPrompt("Really?"), Any(Scopes.Menus, Scopes.Settings, Scopes.Modal)),
            () => Ask(new FlavoredDismissablePrompt("News", null), Any(Scopes.Menus, Scopes.Settings, Scopes.Modal)),
            () => Ask(new SampleDialog(), Any(Scopes.Settings, Scopes.Modal)),
            () => Ask(new PromptGallery.SampleMenu(), Scopes.Menus),
            () => Ask(new FlavoredSpinner(Any(PromptFlavors.SaveIcon, PromptFlavors.GameStart, PromptFlavors.WaitingForServer)), Any(Scopes.Modal, Scopes.Curtain)),
            .. Enumerable.Repeat(EndOne, 6),
            () => Host.Press(Any(Key.Tab, Key.Down, Key.Enter, Key.Escape)),
            () => Host.Press(Any(GamepadButton.South, GamepadButton.East, GamepadButton.Down)),
            () => Host.Click(Anywhere()),
            () => Host.Tap(Anywhere()),
            () => Host.RunFrames(random.Next(12)),
            () => Host.RunFrames(random.Next(12)),
        ];
        for (var step = 1; step <= 300; step++)
        {
            Any(deeds)();
            // About 12 times in 300 steps, with prompts possibly open.
            if (random.Next(25) == 0)
                Scenes.Load("prompts");
        }

        // The gallery's own buttons may have opened more, and a scene that is still to come brings its menu.
        Settle();
        shown.ForEach(entry => End(entry.Prompt));
        // Ends what the prompters show at every check, since ending one prompt can bring up the
        // next.
        Host.RunUntil(() =>
        {
            Scenes.FindAll<GenericPrompter>().ForEach(prompter => End(prompter.CurrentPrompt));
            return Open.Count == 0 && shown.TrueForAll(entry => entry.Display.Completed);
        }, seconds: 60);
        // No context is active and nothing lies under the pointer, so no invisible block is left.
        Assert.That((ActiveContext.Layer, RayCasters.Topmost(Anywhere()).Target), Is.EqualTo((int.MinValue, (SceneObject?)null)));

        // A fresh question proves that keys still arrive after all that.
        var last = new ConfirmOrDenyPrompt("Still there?");
        Show(last, Scopes.Modal);
        Settle();
        Press(Key.Tab, Key.Escape);
        Assert.That((last.Resolved, Open.Count), Is.EqualTo((true, 0)));

        T Any<T>(params T[] choices) => choices[random.Next(choices.Length)];

        Vector2 Anywhere() => new(random.Next(1280), random.Next(800));

        void Ask(IPrompt prompt, ModalScope? scope) => shown.Add((prompt, Show(prompt, scope)));

        void EndOne()
        {
            if (shown.FindAll(entry => !entry.Prompt.Resolved) is not [_, ..] open)
                return;
            var (prompt, display) = Any([.. open]);
            End(prompt);
            // One time in five the display is also disposed at once, before it can finish its way
            // out.
            if (random.Next(5) == 0)
                display.Dispose();
        }

        // Takes null and prompts that have already ended, because the clean-up goes through all
        // that were ever shown.
        static void End(IPrompt? prompt)
        {
            (prompt as Spinner)?.Stop();
            (prompt as IDismissablePrompt)?.Dismiss();
            (prompt as ConfirmOrDenyPrompt)?.Resolve(false);
        }
    }

    private void OpenSample()
    {
        SampleDialog.Show();
        Settle();
    }
}
