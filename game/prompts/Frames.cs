using Stage;
using Stage.Animation;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using Tricks.Motion;
using Tricks.Skins;
using zyv.core;
using zyv.core.animation;
using zyv.core.input.compositeModule;
using zyv.core.input.compositeModule.navigation;
using zyv.core.input.context;
using zyv.core.ui.prompt.behaviours;

namespace Tricks.Prompts;

/// <summary>
/// The root of every template. It fills the window, and gives what is in it its motion, its focus and its way back.
/// Add the template's behaviours to it: <c>Frames.Panel(panel, first: yes, back: no).With(answer)</c>.
/// </summary>
internal static class Frames
{
    /// <summary>A panel over a night, through which no pointer gets.</summary>
    /// <param name="first">Where keys begin; without it, at the first control in the tree.</param>
    /// <param name="back">What Escape and a gamepad's back button press, as long as it is usable.</param>
    public static SceneObject Panel(SceneObject panel, Selectable? first = null, Button? back = null) =>
        Modal(Panels.OverNight(panel.With(new DoubleClickGuard.Opening())), first, back);

    /// <summary>A screen of its own, which fades in over the scene's room and takes all pointers. It may bring a room of its own.</summary>
    /// <inheritdoc cref="Panel" path="/param"/>
    public static SceneObject Menu(SceneObject content, Selectable? first = null, Button? back = null)
    {
        back?.gameObject.Add(new DownLeadsBackIn());
        return Fading(Motions.Screen, content, first, back).With(new HitArea(), new MenuCrossFade());
    }

    /// <summary>A panel that fades in beside what it speaks of. It takes the keys, but only those pointers that are on it.</summary>
    /// <inheritdoc cref="Panel" path="/param"/>
    public static SceneObject Aside(SceneObject content, Selectable? first = null, Button? back = null) => Fading(Motions.Veil, content, first, back);

    /// <summary>Something to look at while the game is busy: it has no controls, and lets no input through.</summary>
    public static SceneObject Curtain(SceneObject content) => Aside(content).With(new HitArea());

    /// <summary>
    /// Something to read while the game goes on: it takes no pointer and no key, and leaves the focus where it is. To that end
    /// nobody waits for its motion, and it goes at once.
    /// </summary>
    /// <param name="motion">How it appears, if not by <see cref="Motions.Notice"/>.</param>
    public static SceneObject Notice(SceneObject content, AnimatorController? motion = null) => new("Notice")
    {
        Place.Fill(), new CanvasGroup { Alpha = 0, BlocksRays = false }, new Animator { Controller = motion ?? Motions.Notice },
        new VisibilityPromptAnimator(), content,
    };

    /// <summary>
    /// Lets Enter press a frame's one obvious button even after the mouse, when no control has the focus. Only for a button that
    /// loses nothing.
    /// </summary>
    public static SceneObject EnterPresses(this SceneObject frame, Button button)
    {
        var context = frame.GetComponentOrThrow<CreateInputContext>();
        context.inputActions = [.. context.inputActions, On(NamedInput.Submit, InputTypes.MouseOrTouch, button, PressUnlessBlind)];
        return frame;
    }

    /// <summary>For a frame that has no one button for it: what Escape and a gamepad's back button do.</summary>
    public static SceneObject GoesBackBy<T>(this SceneObject frame, T behaviour, Action<T> back) where T : class
    {
        var context = frame.GetComponentOrThrow<CreateInputContext>();
        context.inputActions = [.. context.inputActions, .. GoingBackBy(behaviour, back)];
        return frame;
    }

    /// <summary>For a context: what Escape and a gamepad's back button press.</summary>
    public static InputAction[] GoingBackBy(Button back) => GoingBackBy(back, Press);

    /// <remarks>A context holds one action for an id, and an action serves one module.</remarks>
    private static InputAction[] GoingBackBy<T>(T target, Action<T> back) where T : class =>
        [On(NamedInput.Cancel, InputTypes.Gamepad, target, back), On(NamedInput.Back, InputTypes.MouseOrTouch, target, back)];

    private static SceneObject Fading(AnimatorController motion, SceneObject content, Selectable? first, Button? back) => Modal(
        new SceneObject("Frame") { Place.Fill(), new CanvasGroup { Alpha = 0, BlocksRays = false }, new Animator { Controller = motion }, content },
        first, back);

    private static SceneObject Modal(SceneObject root, Selectable? first, Button? back)
    {
        if (first is not null)
            FocusRank.MarkFirst(first);

        var motion = new BoolBlockingAnimation { boolName = Motions.Visible };
        return root.With(motion, new VisibilityPromptAnimator { OpenAnimation = motion }, new CreateHeirarchicalInputContext
        {
            suppressGlobalInput = true,

            inputActions = back is null ? [] : GoingBackBy(back),
        });
    }

    private static void Press(Button button) => Send.Submit.To(button.gameObject, new EventData());

    private static void PressUnlessBlind(Button button)
    {
        if (!BlindTyping.IsUnderWay)
            Press(button);
    }

    private static InputAction On<T>(string input, string module, T target, Action<T> operation) where T : class
    {
        var action = new InputAction { InputId = input, inputModuleType = module };
        action.Action.Call(target, operation);
        return action;
    }

    /// <summary>On the way back, which stands alone in a menu's corner: if down finds nothing there, it leads to the menu's first control.</summary>
    private sealed class DownLeadsBackIn : Component, IOnMove
    {
        public void OnMove(MoveEventData move)
        {
            var first = InputContextManager.Current?.ActiveContext.AvailableSelectables
                .Find(control => control.gameObject != gameObject && AxialSelectionNavigator.IsValidForNavigation(control));
            if (move.Direction != MoveDirection.Down || first is null)
                return;
            EventSystem.Current.SelectIfAllowed(first);
            move.Use();
        }
    }
}
