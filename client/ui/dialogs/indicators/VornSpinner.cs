using Stage;
using Stage.Animation;

namespace vorn.src.menus;

/// <summary>The scene's two signs of waiting: one that covers the screen, and one beside which play goes on.</summary>
public sealed class VornSpinner : Component
{
    [Authored] public Animator? Animator;
    [Authored] public Animator? NonBlockingAnimator;

    public enum Type { Blocking, NonBlocking }

    public void ShowBlocking(bool newVal) => Show(Type.Blocking, newVal);

    public void ShowNonBlocking(bool newVal) => Show(Type.NonBlocking, newVal);

    internal Animator? AnimatorFor(Type type) => (type == Type.Blocking ? Animator : NonBlockingAnimator).OrNone();

    internal void Show(Type type, bool visible) => AnimatorFor(type)?.SetBool(DialogRenderer.VisibleParameter, visible);
}
