namespace Stage.Events;

/// <summary>Beside a camera: lets pointers touch the colliders that it sees, so that a card is pressed like a button.</summary>
public sealed class ColliderRayCaster : RayCaster
{
    private static RayHit[] found = new RayHit[32];

    /// <summary>One bit for each layer that counts, of those that the camera sees.</summary>
    [Authored]
    public int LayerMask { get; set => Stillness.Change(ref field, value); } = Layers.All;

    public override void Cast(Vector2 screenPoint, List<PointerHit> hits)
    {
        if (Get<Camera>() is { enabled: true } camera)
            Cast(camera, LayerMask, screenPoint, hits);
    }

    internal static void Cast(Camera camera, int layers, Vector2 screenPoint, List<PointerHit> hits)
    {
        if (!camera.PixelRect.Contains(screenPoint))
            return;

        var ray = camera.ScreenToRay(screenPoint);
        var length = (camera.Far - camera.Near) / Vector3.Dot(ray.Direction, camera.transform.Forward);
        int count;
        while ((count = RayCast.All(ray, found, length, layers & camera.CullingMask)) == found.Length)
            found = new RayHit[count * 2];

        foreach (var hit in found.AsSpan(0, count))
            hits.Add(new PointerHit(hit.Collider.gameObject, camera, hit.Point, hit.Distance, hit.SortingOrder));
        Array.Clear(found, 0, count);
    }
}
