namespace Stage;

/// <summary>
/// The box that pointers touch in place of what an object shows. It follows the object's pose and has no weight: nothing
/// falls or bounces.
/// </summary>
public sealed class BoxCollider : Component
{
    private const float Parallel = 0.000001f;

    /// <summary>In the object's own space.</summary>
    [Authored]
    public Vector3 Centre { get; set => Stillness.Change(ref field, value); }

    /// <summary>In the object's own space. A card may have the thickness 0.</summary>
    [Authored]
    public Vector3 Size { get; set => Stillness.Change(ref field, value); } = Vector3.One;

    /// <summary>The upright box of the world that holds it.</summary>
    public Bounds Bounds => new Bounds(Centre, Size).TransformedBy(transform.LocalToWorld);

    /// <summary>Whether the ray enters the box within the given length. One that starts inside doesn't.</summary>
    internal bool IsHitBy(in Ray ray, float length, out RayHit hit)
    {
        hit = default;
        var toCentre = transform.PointToWorld(Centre) - ray.Origin;
        var halfSize = Size * transform.WorldScale * 0.5f;

        // The ray is inside between the last of the three pairs of faces that it enters and the first that it leaves.
        var passage = new Passage(float.NegativeInfinity, float.PositiveInfinity, default);
        if (!passage.Narrow(ray, toCentre, transform.Right, halfSize.X)
            || !passage.Narrow(ray, toCentre, transform.Up, halfSize.Y)
            || !passage.Narrow(ray, toCentre, transform.Forward, halfSize.Z)
            || passage.Entry < 0 || passage.Entry > length)
            return false;

        hit = new RayHit(ray.PointAt(passage.Entry), passage.Normal, passage.Entry, this);
        return true;
    }

    private record struct Passage(float Entry, float Exit, Vector3 Normal)
    {
        public bool Narrow(in Ray ray, Vector3 toCentre, Vector3 axis, float halfSize)
        {
            halfSize = MathF.Abs(halfSize);
            var centre = Vector3.Dot(axis, toCentre);
            var speed = Vector3.Dot(axis, ray.Direction);
            if (MathF.Abs(speed) < Parallel)
                return MathF.Abs(centre) <= halfSize;

            var side = speed > 0 ? 1 : -1;
            var entry = (centre - side * halfSize) / speed;
            if (entry > Entry)
                (Entry, Normal) = (entry, axis * -side);
            Exit = MathF.Min(Exit, (centre + side * halfSize) / speed);
            return Entry <= Exit;
        }
    }
}
