namespace Stage.Events;

/// <summary>Makes things touchable: a scene puts one on each canvas and camera whose objects are to hear pointers.</summary>
public abstract class RayCaster : Component
{
    /// <summary>Appends what it finds at that point of the screen. A resting pointer asks again only when the <see cref="Stillness"/> was disturbed.</summary>
    public abstract void Cast(Vector2 screenPoint, List<PointerHit> hits);
}

/// <summary>Asks all active and enabled ray casters at once, without allocation.</summary>
public static class RayCasters
{
    private static readonly List<RayCaster> Casters = [];
    private static readonly List<PointerHit> Hits = [];

    /// <summary>Fills the list with all that lies at the point, graphics and colliders alike: what is painted on top comes first.</summary>
    public static void CastAll(Vector2 screenPoint, List<PointerHit> hits)
    {
        hits.Clear();
        Casters.Clear();
        Scenes.FindAll(Casters);
        foreach (var caster in Casters)
        {
            if (caster.enabled)
                caster.Cast(screenPoint, hits);
        }
        Casters.Clear();
        PointerOrder.Sort(hits);
    }

    /// <summary>What a pointer there would touch: the first that is not on the layer which pointers go through.</summary>
    public static PointerHit Topmost(Vector2 screenPoint)
    {
        CastAll(screenPoint, Hits);
        var topmost = Hits.Find(static hit => hit.Target!.Layer != Layers.IgnoredByPointers);
        Hits.Clear();
        return topmost;
    }
}
