using System.Collections;
using Stage;
using Stage.Animation;

namespace marro;

/// <summary>
/// Lets a rig's clip drive the animator of the unit that rides on it. An inactive animator takes no parameters, so a change waits
/// until the unit is shown.
/// </summary>
public class SetAttachedUnitAnimParam : Component, IOnCreated
{
    private ObelRenderAnimator? rig;

    public void Event_SetTrue(string param) => Change(animator => animator.SetBool(param, true));

    public void Event_SetFalse(string param) => Change(animator => animator.SetBool(param, false));

    public void Event_SetTrigger(string param) => Change(animator => animator.SetTrigger(param));

    public void Event_ResetTrigger(string param) => Change(animator => animator.ResetTrigger(param));

    void IOnCreated.OnCreated() => rig = GetAbove<ObelRenderAnimator>();

    private void Change(Action<Animator> change) => StartRoutine(OnceActive(change));

    private IEnumerator OnceActive(Action<Animator> change)
    {
        Animator? animator;
        while ((animator = rig?.UnitView.OrNone()?.gameObject.GetBelow<Animator>(includeInactive: true)) is not { gameObject.IsActiveInHierarchy: true })
            yield return null;
        change(animator);
    }
}
