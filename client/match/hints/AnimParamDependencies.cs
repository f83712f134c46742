using System.Collections;
using Stage;
using Stage.Animation;

namespace marro;

/// <summary>
/// Lets the animator beside it run only while one of some flags is on. After the last one went off it runs on, until its clip
/// calls <see cref="Event_DisableReady"/>.
/// </summary>
public sealed class AnimParamDependencies : Component
{
    /// <summary>The flags that need the animator running.</summary>
    [Authored]
    public List<string> animatorDependencies = [];

    private bool waitingForDisable;

    private Animator? anim => field = field.OrNone() ?? Get<Animator>();

    public bool AnimDependsOn(string param) => animatorDependencies.Contains(param);

    public bool AnyDependenciesEnabled(string? ignoreParam) =>
        anim is { } animator && animatorDependencies.Any(flag => !string.IsNullOrEmpty(flag) && flag != ignoreParam && animator.GetBool(flag));

    public void HandleDependencies() => anim?.enabled = AnyDependenciesEnabled(null);

    public void SetBoolHandleDependencies(string paramToSet, bool newParamValue)
    {
        if (anim is not { } animator || string.IsNullOrEmpty(paramToSet))
            return;

        var mustRun = AnimDependsOn(paramToSet) ? newParamValue || AnyDependenciesEnabled(paramToSet) : animator.enabled;
        animator.enabled |= mustRun;
        waitingForDisable = !mustRun;
        animator.SetBool(paramToSet, newParamValue);
    }

    public void Event_DisableReady()
    {
        if (waitingForDisable)
            StartRoutine(DisableSoon());
    }

    private IEnumerator DisableSoon()
    {
        yield return null;
        yield return null;

        // A flag that came on meanwhile needs it again.
        if (waitingForDisable)
            anim?.enabled = false;
        waitingForDisable = false;
    }
}
