namespace Stage;

/// <summary>Finds the colliders under a ray. Only enabled ones on active objects count, and nothing is allocated.</summary>
public static class RayCast
{
    private static readonly List<BoxCollider> Candidates = [];

    /// <summary>
    /// The nearest collider that the ray strikes. Of cards in one plane, the one on top. A farther one with a higher sorting
    /// order is painted over it all the same: <see cref="Events.RayCasters.Topmost"/> knows that too.
    /// </summary>
    /// <param name="layers">One bit for each layer that counts; pointers go through <see cref="Layers.IgnoredByPointers"/>.</param>
    public static bool Nearest(
        Ray ray, out RayHit nearest, float length = float.PositiveInfinity, int layers = Layers.HitByPointers)
    {
        nearest = default;
        var found = false;
        World.Current.Components.CollectActive(Candidates);
        foreach (var collider in Candidates)
        {
            if (!Counts(collider, layers) || !collider.IsHitBy(ray, length, out var hit))
                continue;
            if (found && !hit.IsInFrontOf(nearest))
                continue;
            nearest = hit;
            found = true;
        }
        Candidates.Clear();
        return found;
    }

    /// <summary>
    /// Fills <paramref name="hits"/> with every collider that the ray strikes, in no particular order, and returns their
    /// number. Hits for which there is no room are left out.
    /// </summary>
    /// <inheritdoc cref="Nearest" path="/param"/>
    public static int All(
        Ray ray, RayHit[] hits, float length = float.PositiveInfinity, int layers = Layers.HitByPointers)
    {
        var count = 0;
        World.Current.Components.CollectActive(Candidates);
        foreach (var collider in Candidates)
        {
            if (count == hits.Length)
                break;
            if (Counts(collider, layers) && collider.IsHitBy(ray, length, out var hit))
                hits[count++] = hit;
        }
        Candidates.Clear();
        return count;
    }

    private static bool Counts(BoxCollider collider, int layers) =>
        collider.enabled && Layers.Contains(layers, collider.gameObject.Layer);
}
