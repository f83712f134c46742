/*
 * Builds the scene that dialog tests share: an update manager, a shield whose canvas group tells
 * whether clicks are blocked, and dialogs with short scaling animations. A test adds a dialog,
 * opens it with Shown and hands its next step to After, which lets a second pass, checks that
 * input is free and the log empty, and returns the names of the visible dialogs.
 */
using marro;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tests.ui.contexts;
using vorn.src.menus;
using zyv.core;

namespace Tests.ui.dialogs;

/// <summary>A scene for dialogs, which take a fifth of a second to come and to go.</summary>
public abstract class DialogTest : ContextTest
{
    private CanvasGroup shield = null!;

    /// <summary>
    /// The names are sorted, so the result does not depend on the order in which the dialogs are
    /// found; with none visible it is the empty string.
    /// </summary>
    protected static string Showing => string.Join(' ', Scenes.FindAll<DialogRenderer>().Where(dialog => dialog.Visible).Select(dialog => dialog.Name).Order());

    protected (bool Clicks, bool Keys) Blocked => (shield.BlocksRays, Contexts.ActiveContext.SuppressGlobalInput);

    [SetUp]
    public void MakeShield()
    {
        Managers.Add<UpdateManager>();
        shield = new CanvasGroup { BlocksRays = false };
        Screen.Add(new SceneObject("Shield", Finder.TAG) { shield, new ClickShield { shield = shield } });
    }

    protected static Animator Fading() => new()
    {
        Controller = AnimatorController.ShownAndHidden(new Clip().At(0).Scale(0).At(0.2f).Scale(1), new Clip().At(0).Scale(1).At(0.2f).Scale(0)),
    };

    protected T Add<T>(string name, T dialog) where T : DialogRenderer
    {
        dialog.animator = Fading();
        Screen.Add(new SceneObject(name, Finder.TAG) { dialog, new SceneObject("Look", active: false) { dialog.animator } });
        return dialog;
    }

    protected DialogRenderer Add(string name) => Add(name, new DialogRenderer());

    protected T Shown<T>(T dialog) where T : DialogRenderer
    {
        dialog.StartRoutine(dialog.ShowOnStack());
        // One second is well over the 0.2 seconds of the animation, so the dialog has settled
        // before the test goes on.
        Host.RunSeconds(1);
        return dialog;
    }

    /// <summary>The dialogs that show when all has come to rest.</summary>
    protected string After(Action step)
    {
        step();
        Host.RunSeconds(1);
        Assert.That(Blocked, Is.EqualTo((false, false)));
        Assert.That(Logged, Is.Empty);
        return Showing;
    }
}
