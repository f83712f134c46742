using System.Collections;
using marro;
using Stage;
using Stage.Animation;

namespace zyv.core;

/// <summary>
/// For a program that begins with an intro: loads "Main" behind it, and lets the intro leave once the start-up has handed over.
/// The intro's clips call its three methods.
/// </summary>
public sealed class IntroLoader : Component, IOnStartedRoutine
{
    private const float ReadyToAppear = 0.9f;

    /// <summary>Has the triggers "In" and "Out".</summary>
    [Authored]
    public Animator anim = null!;

    /// <summary>The intro's top object. The loader must be on or below it, to outlive its scene.</summary>
    [Authored]
    public SceneObject root = null!;

    private bool splashing;

    public IEnumerator OnStarted()
    {
        anim.SetTrigger(ObelView.In);
        root.SurviveSceneChanges();
        var op = Scenes.Load(SceneNames.Main);
        op.IsActivationAllowed = false;
        while (op.Progress < ReadyToAppear)
            yield return null;
        op.IsActivationAllowed = true;

        while (Scenes.Find<GameInit>() is not { initialized: true })
            yield return null;
        do
            yield return null;
        while (splashing);
        anim.SetTrigger(ObelView.Out);
    }

    public void waitForSplash() => splashing = true;

    public void splashComplete() => splashing = false;

    public void transitionComplete()
    {
        anim.enabled = false;
        root.Destroy();
    }
}
