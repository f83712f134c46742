/*
 * Builds the click shield and the waiting signs that OlderScreens adds to each scene with older
 * screens. Both start out letting clicks through, and the components given to them switch that
 * later. HomeWhenEmpty looks both up by type and reads their state to tell whether the game is
 * busy, so a scene with that component needs the two of them.
 */
using Stage;
using Stage.Animation;
using Stage.Events;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;
using Tricks.Prompts;
using Tricks.Skins;
using vorn.src.menus;
using zyv.core;
using zyv.core.input.context;

namespace Tricks.Older;

/// <summary>What each scene with older screens has once: the shield against clicks while one screen follows another, and the two signs of waiting.</summary>
internal static class OlderSigns
{
    /// <summary>
    /// Shield and spinner lie over the older dialogs, at 15 and 16, and under the curtain of
    /// BetweenScenes, at 39.
    /// </summary>
    private const int ShieldLayer = 37;
    private const int SpinnerLayer = 38;
    /// <summary>
    /// The clips find the child by this name, so the object and the animation have to share it.
    /// </summary>
    private const string Keys = "Keys";

    /// <summary>Keys and gamepads wait too: the context that holds nothing comes and goes with the night.</summary>
    private static AnimatorController Waiting => field ??= AnimatorController.ShownAndHidden(
        new Clip().At(0).BlocksRays(true).On(Keys).At(0).Active(true).On("").At(0.26f, Easing.OutCubic).Alpha(1),
        new Clip().On(Keys).At(0).Active(false).On("").At(0.16f, Easing.In).Alpha(0).BlocksRays(false),
        Motions.Visible);

    public static SceneObject ClickShield()
    {
        var shield = new CanvasGroup { BlocksRays = false };
        return new SceneObject("Click shield", Finder.TAG)
        {
            Design.Canvas(ShieldLayer), new CanvasRayCaster(), shield, new ClickShield { shield = shield }, new SceneObject("Area") { Place.Fill(), new HitArea() },
        };
    }

    public static SceneObject Spinner()
    {
        // The same animators must go on the two children below, as the spinner moves them through
        // these references. Only the blocking one counts as busy for HomeWhenEmpty. When it hides,
        // keys are released at once, but clicks only after the fade of 0.16 seconds.
        var spinner = new VornSpinner { Animator = new Animator { Controller = Waiting }, NonBlockingAnimator = new Animator { Controller = Motions.Veil } };
        return new SceneObject("Spinner", Finder.TAG)
        {
            Design.Canvas(SpinnerLayer), new CanvasRayCaster(), spinner,
            new SceneObject("Blocking")
            {
                Place.Fill(), new CanvasGroup { Alpha = 0, BlocksRays = false }, spinner.Animator, new HitArea(), WaitingTemplate.Night(),
                new SceneObject(Keys, active: false) { new CreateHeirarchicalInputContext { layer = SpinnerLayer, suppressGlobalInput = true } },
            },
            new SceneObject("Non-blocking")
            {
                Place.BottomRight(20, 20, 32, 32), new CanvasGroup { Alpha = 0, BlocksRays = false }, spinner.NonBlockingAnimator, Marks.Spinner(32),
            },
        };
    }
}
