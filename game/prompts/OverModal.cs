using Stage;
using Stage.Events;
using Stage.UI;
using Tricks.Skins;
using zyv.core.input.context;
using zyv.core.ui.prompt.behaviours;

namespace Tricks.Prompts;

/// <summary>For a screen that belongs to a lower scope, but opens from a prompt of the modal one: it lies over that and gets the keys.</summary>
internal sealed class OverModal : PromptBehaviour
{
    /// <param name="frame">Of the template.</param>
    public static SceneObject Lift(SceneObject frame) => frame.With(
        new Canvas { OverridesSorting = true, SortingOrder = Prompters.OverModal.layer }, new CanvasRayCaster(), new OverModal());

    protected override void initialize() => Get<CreateInputContext>()!.UpdateContextLayer(Prompters.OverModal.layer, combineLayers: false);
}
