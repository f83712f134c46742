using Stage;
using Stage.Animation;
using Stage.UI;

namespace marro.match.hud;

/// <summary>Beside a toggle and an animator: the flag "IsOn" follows the toggle, also through changes that it doesn't announce.</summary>
public sealed class ToggleIsOnAnimatorParameter : Component, IEveryFrame
{
    private Animator animator => field ??= Get<Animator>()!;

    private Toggle toggle => field ??= Get<Toggle>()!;

    public void EveryFrame() => animator.SetBool("IsOn", toggle.IsOn);
}
