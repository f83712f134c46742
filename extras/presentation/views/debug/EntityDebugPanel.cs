/*
 * Each frame the pointer's position is turned into a scene object, and the EntityDebugInfo found
 * from there upwards becomes the one on show. The label is written only when that choice changes,
 * so a text that stays up doesn't follow later changes of its entity. While something is shown and
 * the pointer rests, the search is skipped; while nothing is shown, it runs every frame.
 */
using Stage;
using Stage.Events;
using Stage.Input;
using Stage.UI;

namespace marro;

/// <summary>A developer's aid: writes into a label what the <see cref="EntityDebugInfo"/> under the pointer has to say.</summary>
public sealed class EntityDebugPanel : Component, IOnStarted, IEveryFrame, IOnDestroyed
{
    /// <summary>
    /// Squared, to spare a root: a move of about 0.03 on the pointer's scale is enough to pick
    /// again.
    /// </summary>
    private const float LeastSquaredMovement = 0.001f;

    /// <summary>The name of the layer whose objects it picks. If no layer has it, it warns and picks from all.</summary>
    [Authored]
    public string debugSelecitonLayer = "Debug";

    [Authored]
    public Label? text;

    private readonly List<PointerHit> hits = [];
    private Vector2 cachedInputPosition;

    /// <summary>The one that started last.</summary>
    public static EntityDebugPanel? Instance { get; private set; }

    public EntityDebugInfo? DebugEntity { get; private set; }

    public void SetDebugEntity(EntityDebugInfo? info)
    {
        DebugEntity = info;
        text?.Text = info?.GetDebugInfo() ?? "";
    }

    void IOnStarted.OnStarted()
    {
        if (Instance.IsLive())
            Log.Warning("Multiple Entity Debug Panels Exist");
        Instance = this;
        SetDebugEntity(null);
    }

    void IEveryFrame.EveryFrame()
    {
        var pointer = Touches.All is [var first, ..] ? first.Position : Mouse.Position;
        // The cached position stays as it is on this return, so slow drift adds up until it passes
        // the threshold.
        if (DebugEntity.IsLive() && (pointer - cachedInputPosition).SquaredLength < LeastSquaredMovement)
            return;

        cachedInputPosition = pointer;
        if (Camera.Main is not { } camera)
        {
            Log.Warning("Main Camera could not be found.\nTo stop this warning, either set a Camera's tag as MainCamera, "
                + "or turn the EntityDebugPanelOff component off.");
            return;
        }

        var info = ObjectAt(pointer, camera, PickedLayers())?.GetAbove<EntityDebugInfo>();
        if (info != DebugEntity)
            SetDebugEntity(info);
    }

    void IOnDestroyed.OnDestroyed()
    {
        // An earlier panel that goes must not clear the later one that has replaced it.
        if (Instance == this)
            Instance = null;
    }

    private int PickedLayers()
    {
        // A mask with one bit set: layer 5 gives 32.
        if (Layers.Find(debugSelecitonLayer) is { } layer)
            return 1 << layer;

        Log.Warning($"Debug Layer named {debugSelecitonLayer} does not exist.\nTo stop this warning, either create that layer, "
            + "pick a different layer, or turn the EntityDebugPanelOff component off.");
        return Layers.All;
    }

    /// <summary>The nearest collider, else the hindmost graphic.</summary>
    private SceneObject? ObjectAt(Vector2 pointer, Camera camera, int layers)
    {
        // A collider hit ends the search even if no EntityDebugInfo is above it; graphics are then
        // not tried.
        if (RayCast.Nearest(camera.ScreenToRay(pointer), out var nearest, camera.Far, layers))
            return nearest.Collider.gameObject;

        RayCasters.CastAll(pointer, hits);
        return hits.FindLast(hit => Layers.Contains(layers, hit.Target!.Layer)).Target;
    }
}
