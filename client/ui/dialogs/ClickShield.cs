using Stage;
using Stage.UI;

namespace vorn.src.menus;

/// <summary>Swallows clicks while one dialog gives way to another. It doesn't count: one call undoes any number of the other.</summary>
public sealed class ClickShield : Component
{
    /// <summary>Over the whole screen, with a graphic to hit.</summary>
    [Authored]
    internal CanvasGroup shield = null!;

    public void DisableClicks() => shield.BlocksRays = true;

    public void EnableClicks() => shield.BlocksRays = false;
}
