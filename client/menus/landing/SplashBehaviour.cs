using System.Collections;
using ravirorade.menus.commands;
using Stage;
using Stage.Events;
using Stage.Input;
using zyv.core;
using zyv.core.animation;
using zyv.core.commands;
using zyv.core.input.compositeModule.inputDetection;

namespace ravirorade.menus;

/// <summary>Plays the intro, which any key, button, click or touch cuts short, and then leads to the landing menu.</summary>
public sealed class SplashBehaviour : Component, IOnStartedRoutine
{
    /// <summary>Each one's object is active only while it plays.</summary>
    [Authored]
    public TriggeredBlockingAnimation[] introAnimations = [];

    private static bool PlayerSkips =>
        Keyboard.WasAnyPressed || Mouse.WasPressed(PointerButton.Left) || Touches.All.Count > 0
        || EventSystem.Current?.Get<InputDetector>()?.GetAnyGamepadButtonPressed() == true;

    public IEnumerator OnStarted()
    {
        LoadingBlackout.Lift();
        foreach (var animation in introAnimations)
        {
            animation.gameObject.IsActive = true;
            animation.Trigger();
            while (animation.Blocking && !PlayerSkips)
                yield return null;
            animation.gameObject.IsActive = false;
            if (PlayerSkips)
                break;
        }
        CommandUtil.Execute(new ChangeScene(SceneNames.Menus, forced: true).Then(new RunLandingFlow()));
    }
}
