namespace Stage;

// The part of the world that it shows, as a body with six faces.
public sealed partial class Camera
{
    private const int FaceCount = 6;

    /// <summary>
    /// Fills in the planes at the left, right, lower, upper, near and far end of the view; the front of each is inside.
    /// </summary>
    public void GetPlanes(Span<Plane> planes)
    {
        var position = transform.Position;
        var forward = transform.Forward;
        planes[4] = new Plane(forward, position + forward * Near);
        planes[5] = new Plane(-forward, position + forward * Far);

        var corner = HalfViewAt(1);
        SetSides(planes, transform.Right, corner.X);
        SetSides(planes[2..], transform.Up, corner.Y);

        void SetSides(Span<Plane> pair, Vector3 across, float reach)
        {
            if (IsOrthographic)
            {
                pair[0] = new Plane(across, position - across * reach);
                pair[1] = new Plane(-across, position + across * reach);
                return;
            }
            pair[0] = new Plane(across + forward * reach, position);
            pair[1] = new Plane(forward * reach - across, position);
        }
    }

    /// <summary>
    /// Whether a box of the world reaches into the view. A large box beside an edge of the view may count although it
    /// just misses.
    /// </summary>
    public bool Sees(Bounds box)
    {
        Span<Plane> planes = stackalloc Plane[FaceCount];
        GetPlanes(planes);
        var extents = box.Extents;
        foreach (var plane in planes)
        {
            var normal = plane.Normal;
            var reach = MathF.Abs(normal.X) * extents.X + MathF.Abs(normal.Y) * extents.Y + MathF.Abs(normal.Z) * extents.Z;
            if (plane.DistanceTo(box.Centre) < -reach)
                return false;
        }
        return true;
    }
}
