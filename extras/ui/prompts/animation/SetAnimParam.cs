/*
 * Each event method passes its value or trigger to all the listed animators under one parameter
 * hash. The hash is worked out from paramName at activation, or earlier if an event comes first,
 * and then kept in cachedParamID.
 */
using Stage;
using Stage.Animation;

namespace zyv.core.animation;

/// <summary>Lets the events of a scene set one parameter on several animators.</summary>
public class SetAnimParam : Component, IOnActivated
{
    [Authored]
    public List<Animator> animators = [];

    /// <summary>Read once.</summary>
    [Authored]
    public string paramName = "";

    private int? cachedParamID;

    private int ParamID => cachedParamID ??= Animator.Hash(paramName);

    public void Event_SetBoolValue(bool newVal) => animators.ForEach(animator => animator.SetBool(ParamID, newVal));

    public void Event_SetBoolTrue() => Event_SetBoolValue(true);

    public void Event_SetBoolFalse() => Event_SetBoolValue(false);

    /// <summary>
    /// Each animator flips its own value, so two that differ, one true and one false, swap and
    /// still differ.
    /// </summary>
    public void Event_ToggleBoolValue() => animators.ForEach(animator => animator.SetBool(ParamID, !animator.GetBool(ParamID)));

    public void Event_SetTrigger() => animators.ForEach(animator => animator.SetTrigger(ParamID));

    public void Event_ResetTrigger() => animators.ForEach(animator => animator.ResetTrigger(ParamID));

    public void Event_SetFloatValue(float newVal) => animators.ForEach(animator => animator.SetFloat(ParamID, newVal));

    public void Event_SetIntValue(int newVal) => animators.ForEach(animator => animator.SetInt(ParamID, newVal));

    /// <summary>
    /// Fills the cache through the property; a later change of paramName has no effect.
    /// </summary>
    void IOnActivated.OnActivated() => cachedParamID = ParamID;
}
