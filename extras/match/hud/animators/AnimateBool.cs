using Stage;
using Stage.Animation;

namespace marro.match.hud;

/// <summary>Beside an animator: lets buttons and events work its flags.</summary>
public sealed class AnimateBool : Component
{
    private Animator Animator => field ??= Get<Animator>()!;

    public void SetOn(string name) => Animator.SetBool(name, true);

    public void SetOff(string name) => Animator.SetBool(name, false);

    public void Toggle(string name) => Animator.SetBool(name, !Animator.GetBool(name));
}
