using Stage;
using Stage.Animation;
using Stage.UI;

namespace vorn.src.menus;

/// <summary>A small label beside something that the player holds. Its animation "out" ends with <see cref="DestroyFromAnimation"/>.</summary>
public sealed class InfoView : Component
{
    internal const string Out = "out";

    [Authored] internal Label label = null!;
    [Authored] internal Animator anim = null!;

    public void FadeOut() => anim.SetTrigger(Out);

    public void DestroyFromAnimation() => gameObject.Destroy();
}
