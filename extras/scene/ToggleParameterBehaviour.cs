using Stage;
using Stage.Animation;

namespace zyv.core.animation;

/// <summary>Lets buttons and toggles switch one parameter of an animator, without code of their own.</summary>
public class ToggleParameterBehaviour : Component, IOnCreated
{
    [Authored]
    public string parameterName = "ParamName";

    [Authored]
    public bool startsActive;

    /// <summary>Without one, that of its own object.</summary>
    [Authored]
    public Animator? animator;

    private int parameterHash;

    public bool IsActive => animator!.GetBool(parameterHash);

    public void Toggle() => SetParameter(!IsActive);

    public void SetParameter(bool isActive) => animator!.SetBool(parameterHash, isActive);

    public void SetParameterInverse(bool isActive) => SetParameter(!isActive);

    void IOnCreated.OnCreated()
    {
        parameterHash = Animator.Hash(parameterName);
        animator = animator.OrNone() ?? this.GetComponentOrThrow<Animator>();
        SetParameter(startsActive);
    }
}
