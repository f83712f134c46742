using Stage;
using Stage.UI;

namespace Tricks.Skins;

/// <summary>While its work is under way, a button shows a spinner for its icon and can't be pressed again, but keeps its colour.</summary>
internal sealed class Waiting : Component
{
    [Authored]
    public SceneObject Spinner { get; init; } = null!;

    [Authored]
    public SceneObject? Icon { get; init; }

    /// <summary>Leaves the button's own flag to its screen.</summary>
    [Authored]
    public CanvasGroup Lock { get; init; } = null!;

    public bool IsWaiting
    {
        get => Spinner.IsActive;
        set
        {
            Spinner.IsActive = value;
            Icon?.IsActive = !value;
            Lock.Interactable = !value;
            Get<Skin>()!.Insist(Mood.Disabled, value ? false : null);
        }
    }
}
