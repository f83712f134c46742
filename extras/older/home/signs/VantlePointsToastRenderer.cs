using System.Globalization;
using Stage;
using Stage.Animation;
using Stage.UI;

namespace vorn.src.menus;

/// <summary>Tells in passing that the player has won points.</summary>
public sealed class VantlePointsToastRenderer : Component
{
    /// <summary>The flag for a toast with a message.</summary>
    internal const string Description = "Description";

    /// <summary>The trigger that shows it.</summary>
    internal const string Achievement = "Achievement";

    [Authored] internal Animator animator = null!;
    [Authored] internal Label points = null!;
    [Authored] internal Label message = null!;

    public void Toast(int points, string message)
    {
        this.points.Text = points.ToString(CultureInfo.InvariantCulture);
        this.message.Text = message;
        animator.SetBool(Description, message != "");
        animator.SetTrigger(Achievement);
    }
}
