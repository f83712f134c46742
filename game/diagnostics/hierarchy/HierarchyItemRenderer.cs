/*
 * Ties one row of the console's tree to an object of the scene. HierarchyInfoRenderer reuses its
 * rows while scrolling, and calls Show to give a row another object. From then on Follow copies
 * the object's state to the switch in every frame, and Switch carries the developer's press back
 * to the object.
 */
using Stage;
using Stage.UI;

namespace Tricks.Diagnostics;

/// <summary>One object of the scene: its name, and a switch that follows it and leads it.</summary>
internal sealed class HierarchyItemRenderer : Component, IOnStarted, IEveryFrame
{
    public const float ACTIVE_ALPHA = 1;
    public const float INACTIVE_ALPHA = 0.5f;

    [Authored] public Label nameLabel = null!;
    [Authored] public Toggle activeToggle = null!;

    /// <summary>Its left margin is the indent.</summary>
    [Authored]
    public HorizontalLayout layoutGroup = null!;

    [Authored] public CanvasGroup canvasGroup = null!;

    private SceneObject? linkedObject;

    public Toggle ActiveToggle => activeToggle;

    public void Show(SceneObject linked, float indent, bool canSwitch)
    {
        linkedObject = linked;
        nameLabel.Text = linked.Name;
        layoutGroup.Padding = layoutGroup.Padding with { Left = indent };
        activeToggle.Interactable = canSwitch;
        Follow();
    }

    public void OnStarted() => activeToggle.onChanged.Add(Switch);

    public void EveryFrame() => Follow();

    /// <summary>What is gone looks switched off.</summary>
    private void Follow()
    {
        activeToggle.IsOn = linkedObject.IsLive() && linkedObject.IsActive;
        // Differs from the switch on purpose: an object that is on below a parent that is off has
        // its switch on, but a row at half strength.
        canvasGroup.Alpha = linkedObject.IsLive() && linkedObject.IsActiveInHierarchy ? ACTIVE_ALPHA : INACTIVE_ALPHA;
    }

    private void Switch(bool isActive)
    {
        if (linkedObject.IsLive() && linkedObject.IsActive != isActive)
            linkedObject.IsActive = isActive;
    }
}
