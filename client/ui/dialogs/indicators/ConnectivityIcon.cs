using Stage;
using Stage.Animation;
using zyv.core.input.context;

namespace vorn.src.menus;

/// <summary>Shows that a live match is reconnecting.</summary>
public sealed class ConnectivityIcon : Component
{
    [Authored]
    public Animator Animator = null!;

    /// <summary>While it is enabled, keys and gamepads don't reach the screen beneath.</summary>
    [Authored]
    public CreateHeirarchicalInputContext? GamepadInputBlocker;

    /// <summary>Hiding ends the blocking; showing doesn't begin it.</summary>
    public void SetVisible(bool newVal)
    {
        Animator.gameObject.IsActive = true;
        Animator.SetBool(DialogRenderer.VisibleParameter, newVal);
        if (!newVal)
            Block(false);
    }

    internal void Block(bool blocks) => GamepadInputBlocker.OrNone()?.enabled = blocks;
}
