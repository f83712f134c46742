/*
 * Presses the game's buttons through a simulated host and checks what the player sees and hears.
 * The tests put a button on the screen with Show or Screen.Add and catch its inner parts with
 * Its(out ...), so that these can be read after the mouse has acted. SkinTest builds the screen
 * before each test, and its Settle and Look give movements time to end before anything is
 * compared.
 */
using Stage;
using Stage.Drawing;
using Stage.UI;
using Tricks;
using Tricks.Skins;

namespace Tests;

public class ButtonsTests : SkinTest
{
    [Test]
    public void Pressed_it_sinks_with_a_click_and_springs_back_also_while_the_game_is_paused()
    {
        var button = Show(Buttons.Brass("Next").Its(out Label words));
        var atRest = words.transform.Position.Y;
        // Scaled time stands still from here on, so the button must move on unscaled time to sink
        // and return within Settle.
        Clock.Scale = 0;

        Host.MoveMouse(button);
        Host.HoldMouse();
        Settle();
        Assert.That(words.transform.Position.Y, Is.LessThan(atRest - 2));

        Host.ReleaseMouse();
        Settle();
        // Compared exactly: a button that came back a little too low would sink further with
        // repeated presses.
        Assert.That(words.transform.Position.Y, Is.EqualTo(atRest));
        // The order counts too: one hover sound as the mouse arrives, one click for the press, and
        // none for the release.
        Assert.That(Heard, Is.EqualTo(new[] { GameSounds.Hover, GameSounds.Button }));
    }

    /// <summary>
    /// Three lengths for one width: the first fits at full size, the second fits once it is scaled
    /// down, and the third is scaled down and still has to be truncated.
    /// </summary>
    [TestCase("Back", false, false)]
    [TestCase("Zurück zum Menü", true, false)]
    [TestCase("Zurück zum Hauptmenü, ohne zu speichern", true, true)]
    public void Words_that_are_too_long_shrink_before_they_are_cut(string text, bool shrinks, bool isCut)
    {
        Show(Buttons.Plain(text).Its(out Label words).Its(out RectangleTransform button));

        Assert.That((words.Layout.Scale < 1, words.Layout.IsTruncated), Is.EqualTo((shrinks, isCut)));
        Assert.That(words.RenderedSize.X, Is.LessThan(button.Width));
    }

    [Test]
    public void While_it_waits_it_shows_a_spinner_keeps_its_colour_and_takes_no_second_click()
    {
        var piece = Show(Buttons.Brass("Sign in", icon: "player").ThatCanWait().Its(out Waiting waiting).Its(out Button button));
        var (clicks, atRest) = (0, Look());
        // The handler starts the waiting itself, so the second click below meets a button that is
        // already waiting, and the count must stay at 1.
        button.onClick.Add(() => (clicks, waiting.IsWaiting) = (clicks + 1, true));

        Host.Click(piece);
        Host.Click(piece);
        // The pointer leaves, because atRest was taken without it and a hover look would spoil the
        // comparison at the end.
        Host.MoveMouse(Nowhere);
        Settle();
        Assert.That(clicks, Is.EqualTo(1));
        Assert.That(piece.GetBelow<Image>()!.Sprite!.Name, Does.Contain("spinner"));
        Assert.That(CanvasGroup.AlphaAt(piece.GetBelow<Label>()!.transform), Is.EqualTo(1));

        waiting.IsWaiting = false;
        Assert.That(Look(), Is.EqualTo(atRest));
    }

    /// <summary>
    /// The time for which a new button ignores clicks must end between these two pauses, given in
    /// seconds.
    /// </summary>
    [TestCase(0.6f, false)]
    [TestCase(1.1f, true)]
    public void What_cant_be_taken_back_heeds_no_hurried_click_that_was_meant_for_the_button_before_it(float pause, bool isMeant)
    {
        var (later, decline, hasDeclined) = (new Button(), new Button(), false);
        var first = Show(Buttons.Plain("Not now", later));
        decline.onClick.Add(() => hasDeclined = true);
        later.onClick.Add(() =>
        {
            // The new button takes the old one's place at (30, 30), so a second click on the same
            // spot would meet it.
            first.IsActive = false;
            Screen.Add(Buttons.Danger("Decline", decline).At(30, 30));
        });

        Host.Click(first);
        Host.RunSeconds(pause);
        Host.Click(((RectangleTransform)decline.transform).ScreenArea.Centre);
        Assert.That(hasDeclined, Is.EqualTo(isMeant));
    }
}
