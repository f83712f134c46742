using Stage;
using Stage.Animation;
using Stage.UI;
using vorn.src.menus;
using zyv.core;
using zyv.core.input.context;

namespace Tricks.Older;

/// <summary>Makes an older screen of a prompt's frame: <c>Frames.Panel(panel, first: name, back: back).For(dialog)</c>.</summary>
internal static class OlderDialogs
{
    /// <summary>Of their canvas and their keys: over the menus, below the settings and any question.</summary>
    public const int Layer = 15;

    /// <summary>Of messages, which no screen that opens later may cover: somebody may wait for their answer.</summary>
    public const int MessageLayer = 16;

    /// <summary>The dialog's object stays active, so that it can be found. Its look, which is the frame, comes and goes.</summary>
    public static SceneObject For(this SceneObject frame, DialogRenderer dialog, int layer = Layer)
    {
        frame.Get<CreateInputContext>()!.UpdateContextLayer(layer, combineLayers: false);
        (dialog.animator, frame.IsActive) = (frame.Get<Animator>()!, false);
        return new SceneObject(dialog.GetType().Name, Finder.TAG) { Place.Fill(), dialog, frame };
    }

    /// <summary>For a cross, an arrow, and the frame's way back.</summary>
    public static Button GoingBack(this DialogRenderer dialog) => new Button().Calls(dialog, static dialog => dialog.ReactToBackKey());
}
