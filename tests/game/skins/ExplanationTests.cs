/*
 * Checks when the explanation of a control appears and goes, for a resting pointer and for the
 * focus of keys. The tests bring the scene's Explanations in first, because Shown looks for its
 * sheet, then place buttons and let time run in measured portions.
 */
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Skins;

namespace Tests;

public sealed class ExplanationTests : SkinTest
{
    /// <summary>
    /// Null while nothing is explained. The sheet itself must exist, so this works only after
    /// Explanations has entered the scene.
    /// </summary>
    private static Label? Shown => Scenes.FindAt("Explanations/Sheet")!.GetBelow<Label>();

    [Test]
    public void A_control_tells_what_it_is_for_to_a_resting_pointer_and_to_keys([Values] bool byKeys)
    {
        Explanations.OfScene().EnterScene();
        Screen.Add(Buttons.Plain("Locked").Explained("Win the first\nchallenge before.").At(30, 120).Its(out Button locked));
        Screen.Add(Buttons.Plain("Open").At(30, 30).Its(out Button open));
        // Makes the first Tab land on the explained button, wherever the other one lies.
        FocusRank.MarkFirst(locked);
        Settle();

        GoTo(locked, Key.Tab);
        // The delay is caught between two bounds: nothing after 0.4 seconds, the text after 0.6.
        Host.RunSeconds(0.4f);
        Assert.That(Shown, Is.Null);
        Host.RunSeconds(0.2f);
        Assert.That(Shown?.Text, Is.EqualTo("Win the first\nchallenge before."));

        GoTo(open, Key.Up);
        Assert.That(Shown, Is.Null);

        void GoTo(Button button, Key key)
        {
            if (byKeys)
                Host.Press(key);
            else
                Host.MoveMouse(button);
        }
    }

    [Test]
    public void A_control_that_comes_under_a_resting_mouse_tells_nothing_until_that_moves()
    {
        Explanations.OfScene().EnterScene();
        Screen.Add(Buttons.Plain("Locked").Explained("Win the first\nchallenge before.").At(30, 120).Its(out Button locked));
        Settle();
        Host.MoveMouse(locked);
        // The button vanishes and returns under a mouse that doesn't move, as when a new screen
        // opens beneath it.
        locked.gameObject.IsActive = false;
        Host.RunSeconds(1);
        locked.gameObject.IsActive = true;
        Host.RunSeconds(2);
        Assert.That(Shown, Is.Null);

        // A small move is enough to make the pointer count as the player's own again.
        Host.MoveMouse(Mouse.Position + new Vector2(0, 12));
        Host.RunSeconds(1);
        Assert.That(Shown, Is.Not.Null);
    }
}
