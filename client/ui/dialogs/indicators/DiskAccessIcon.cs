using Stage;
using Stage.Animation;

namespace vorn.src.menus;

/// <summary>Shows that a game is being saved; see <see cref="DecoratorExtensions.WithDiskAccessIcon"/>.</summary>
public sealed class DiskAccessIcon : Component
{
    [Authored]
    public Animator Animator = null!;
}
