using Stage;
using Stage.Events;
using Stage.UI;
using Tricks.Skins;
using zyv.core.input.context;
using zyv.core.ui.prompt.behaviours;

namespace Tricks.Prompts;

/// <summary>For what belongs to a lower scope, but must lie over the prompts of the modal one, or even over the table's settings. It gets the keys too.</summary>
internal sealed class OverModal : PromptBehaviour
{
    [Authored] private int layer;

    /// <param name="frame">Of the template.</param>
    public static SceneObject Lift(SceneObject frame) => Lift(frame, Prompters.OverModal.layer);

    /// <inheritdoc cref="Lift(SceneObject)"/>
    public static SceneObject LiftOverSettings(SceneObject frame) => Lift(frame, Prompters.OverModal.layer + 1);

    protected override void initialize() => Get<CreateInputContext>()!.UpdateContextLayer(layer, combineLayers: false);

    private static SceneObject Lift(SceneObject frame, int layer) =>
        frame.With(new Canvas { OverridesSorting = true, SortingOrder = layer }, new CanvasRayCaster(), new OverModal { layer = layer });
}
