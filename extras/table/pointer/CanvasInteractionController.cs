using Stage;
using Stage.UI;

namespace zyv.core.match;

/// <summary>
/// Locks its canvas while any dialog is open. Whoever shows one calls <see cref="Increment"/>, and <see cref="Decrement"/> when it closes.
/// </summary>
public sealed class CanvasInteractionController : Component
{
    private int modalCount;

    private CanvasGroup canvasGroup => field ??= this.GetComponentOrThrow<CanvasGroup>();

    /// <summary>Does nothing in a scene without a controller.</summary>
    public static void Increment() => Finder.TryFind<CanvasInteractionController>()?.AddDialog();

    /// <inheritdoc cref="Increment"/>
    public static void Decrement() => Finder.TryFind<CanvasInteractionController>()?.RemoveDialog();

    public void AddDialog() => Count(1);

    public void RemoveDialog() => Count(-1);

    private void Count(int change)
    {
        modalCount += change;
        canvasGroup.Interactable = modalCount < 1;
    }
}
