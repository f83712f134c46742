/*
 * Lays tools for finding faults over the scene that TableGallery builds. One added object takes
 * care of input, the other is a canvas with a higher sorting order that holds the ray cast tester,
 * the arrow and a help plate. The plate fades by an animator flag that a key combination or a tap
 * flips, while ConsoleIsOpen opens the console shortly after the start.
 */
using System.Collections;
using Stage;
using Stage.Animation;
using Stage.Input;
using Stage.UI;
using Tricks.Diagnostics;
using Tricks.Look;
using Tricks.Older;
using Tricks.Skins;
using vorn.src.preferences;
using zyv.core;
using zyv.core.input;
using zyv.core.input.click;
using zyv.core.input.multitouch;

namespace Tricks.Gallery;

/// <summary>The console over a table, and what else helps to find a fault there: presses name what they hit, and drags draw an arrow.</summary>
internal static class ConsoleGallery
{
    /// <summary>
    /// The animator's transitions and both toggles must use this same name, or a press would flip a
    /// parameter that no transition reads.
    /// </summary>
    private const string Folded = "ComboPressed";

    public static SceneObject[] Build() =>
    [
        .. TableGallery.Build(),
        new SceneObject("Presses", Finder.TAG) { new InputManager(), new ClickDispatcher(), new MultitouchInputManager() },
        new SceneObject("Aids")
        {
            Design.Canvas(sortingOrder: 1), new RayCastTester(), new ConsoleIsOpen(),
            BrassArrow.Build().With(new ZELUArrowTester()),
            Help(),
        },
    ];

    /// <summary>
    /// Neither the group nor the panel blocks rays, so presses on the plate still reach the table
    /// below. The height of 0 is only a start, as the fitter sets it to what the text needs.
    /// </summary>
    private static SceneObject Help() => new("Help")
    {
        Place.BottomLeft(12, 12, 206, 0), new CanvasGroup { BlocksRays = false },
        new VerticalLayout { Padding = new Border(16, 14) }, new ContentFitter { Height = Fit.Preferred },
        new Animator { Controller = HiddenBy(Folded) },
        new ToggleParameterOnKeyPress { KeyCombination = [Key.Control, Key.H], ParameterName = Folded },
        new ToggleParameterOnTap { parameterName = Folded },
        new Panel(Surfaces.TextPlate) { BlocksRays = false },
        Texts.Paragraph("console.help", Letters.Text(14).In(Palette.Porcelain)).Localized(),
    };

    /// <summary>
    /// With the flag off the plate is shown; the first press turns it on and alpha goes to 0, the
    /// next brings it back to 1. Only alpha changes: the object stays active, so its toggles can
    /// still answer the press that unfolds it.
    /// </summary>
    private static AnimatorController HiddenBy(string flag) => new AnimatorController()
        .State("Shown", new Clip().At(0.2f).Alpha(1))
        .State("Hidden", new Clip().At(0.2f).Alpha(0))
        .Go("Shown", "Hidden", When.On(flag))
        .Go("Hidden", "Shown", When.Off(flag));

    private sealed class ConsoleIsOpen : Component, IOnStartedRoutine
    {
        public IEnumerator OnStarted()
        {
            // Otherwise the start-up has made it.
            if (!Prefs.AllowDiagnostics)
                Assets.Require<SceneObject>(DiagnosticsOverlay.Name).Copy();
            // Gives a freshly copied overlay a frame to start before its watcher is looked up. The
            // watcher must exist by then, or the call to Open fails.
            yield return null;
            Scenes.Find<ConsoleInputWatcher>()!.Open();
        }
    }
}
