/*
 * Explains in the log why something on the screen isn't drawn or can't be pressed. CheckStart
 * looks at a single graphic; CheckPress takes a screen point and asks WhyDeaf about controls
 * first, then about cameras whose colliders are hit there. WhyDeaf returns the first lack it
 * finds, or null if it finds none. All findings go through Tell, which drops repeated ones.
 */
using Stage.Events;

namespace Stage.UI;

/// <summary>
/// A screen that lacks one of its parts throws nothing: it just isn't seen, or doesn't react. This says which part it is,
/// once for each tree, and only when the lack shows.
/// </summary>
internal sealed class Oversights
{
    private readonly HashSet<string> told = [];

    public void CheckStart(Graphic graphic)
    {
        if (graphic.Canvas is null)
            Tell(graphic, $"is not drawn: no {nameof(Canvas)} is on or above it. Put it below one.");
    }

    public void CheckPress(Vector2 screenPoint)
    {
        foreach (var control in Selectable.All)
        {
            if (WhyDeaf(control) is { } reason && ScreenPlaces.AreaOf(control.gameObject).Contains(screenPoint))
                Tell(control, $"can't be pressed: {reason}");
        }
        foreach (var camera in Scenes.FindAll<Camera>())
        {
            if (camera.enabled && WhyDeaf(camera) is { } reason && ListenerAt(camera, screenPoint) is { } listener)
                Tell(listener, $"can't be pressed: {reason}");
        }
    }

    /// <summary>
    /// Casts the ray itself, so it finds a listener even where the scene has no ray caster. Only
    /// the topmost hit counts: if nothing on or above it listens, what lies behind isn't
    /// considered. A click listener is preferred to one for pointer down or drag, even if it sits
    /// higher up.
    /// </summary>
    private static Component? ListenerAt(Camera camera, Vector2 screenPoint)
    {
        List<PointerHit> hits = [];
        ColliderRayCaster.Cast(camera, Layers.HitByPointers, screenPoint, hits);
        PointerOrder.Sort(hits);
        return hits is [{ Target: { } top }, ..]
            ? top.GetAbove<IOnClick>() as Component ?? top.GetAbove<IOnPointerDown>() as Component ?? top.GetAbove<IOnDrag>() as Component
            : null;
    }

    private static string? WhyDeaf(Selectable control)
    {
        if (control.GetAbove<Canvas>() is null)
            return null;
        if (WhyNoEvents() is { } reason)
            return reason;
        if (control.GetAbove<CanvasRayCaster>() is null)
            return $"its canvas has no ray caster. Put a {nameof(CanvasRayCaster)} beside the canvas.";
        // An inactive graphic counts too, so a control whose picture is hidden for now isn't
        // reported.
        if (control.GetBelow<Graphic>(includeInactive: true) is null)
            return $"no graphic is on or below it. A {nameof(HitArea)} will do.";
        return null;
    }

    private static string? WhyDeaf(Camera camera) => WhyNoEvents()
        ?? (Scenes.Find<ColliderRayCaster>() is null ? $"no camera has a ray caster. Put a {nameof(ColliderRayCaster)} beside {camera}." : null);

    private static string? WhyNoEvents()
    {
        // Without a current event system, one found in the scene is enough to go on to the next
        // check.
        if ((EventSystem.Current ?? Scenes.Find<EventSystem>()) is not { } events)
            return "the scene has no event system. Add new SceneObject(\"Events\") { new EventSystem(), new PlainInputModule() }.";
        if (events.Get<InputModule>() is null)
            return $"the event system has no input module. Put a {nameof(PlainInputModule)} beside it.";
        return null;
    }

    private void Tell(Component part, string trouble)
    {
        var tree = part.transform.Root.Name;
        // The key leaves out the part: two buttons in the tree "Menu" with the same trouble give
        // one warning, which names the first, while another trouble there gives a second.
        if (told.Add($"{tree} {trouble}"))
            Log.Warning($"{part} in \"{tree}\" {trouble}");
    }
}
