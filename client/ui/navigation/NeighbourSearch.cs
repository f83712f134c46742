using Stage;
using Stage.UI;
using zyv.core.input.ui.selectable.advancedNavigation;

namespace zyv.core.input.compositeModule.navigation;

/// <summary>
/// Finds the control that lies in a direction: the first whose rectangle a ray meets, or else the one whose centre is nearest and
/// most in line. A control without a rectangle beats the ray's find if it is nearer.
/// </summary>
internal sealed class NeighbourSearch(Selectable source, IReadOnlyList<Selectable> controls, Camera? camera, bool ignoresRectangles, float leastCosine)
{
    private readonly List<Selectable> candidates = [.. controls.Where(control => CanBeReached(control, source))];

    private Vector2 Origin =>
        Seen(source.Get<AdvancedSelectableNavigation>()?.SourceSelectionCenter.OrNone()?.Position ?? CentreOf(source));

    /// <param name="direction">Of length 1.</param>
    public Selectable? Towards(Vector2 direction)
    {
        var origin = Origin;
        var (hit, hitDistance) = ((Selectable?)null, float.PositiveInfinity);
        foreach (var control in candidates.Where(HasRectangle))
        {
            if (DistanceTo(control, origin, direction) is { } distance && distance < hitDistance)
                (hit, hitDistance) = (control, distance);
        }
        if (hit is not null)
            return BestPlaced(candidates.Where(control => !HasRectangle(control)), origin, direction, hitDistance) ?? hit;

        // By its centre, a short control above the end of a long row lies to the right. But up leads there: right means what is beside the row.
        var best = BestPlaced(candidates, origin, direction, hitDistance);
        return best is not null && LiesAcross(best, origin, direction)
            ? BestPlaced(candidates.Where(control => LiesBeyond(control, direction)), origin, direction, hitDistance) ?? best
            : best;
    }

    /// <summary>Rows that are scrolled out of sight lie behind what is round their list. Only from within it are they meant.</summary>
    private static bool CanBeReached(Selectable control, Selectable from) =>
        control != from
        && AxialSelectionNavigator.IsValidForNavigation(control)
        && (control.ScrolledAwayIn is not { } view || from.transform.IsAtOrBelow(view.Content!));

    private static Vector3 CentreOf(Selectable control) => control.transform is RectangleTransform rectangle
        ? rectangle.PointToWorld(new Vector3(rectangle.Area.Centre.X, rectangle.Area.Centre.Y, rectangle.LocalPosition.Z))
        : control.transform.Position;

    private bool HasRectangle(Selectable control) => !ignoresRectangles && control.transform is RectangleTransform;

    /// <summary>Whether a turn by 90 degrees leads straight to it.</summary>
    private bool LiesAcross(Selectable control, Vector2 origin, Vector2 direction)
    {
        var aside = new Vector2(-direction.Y, direction.X);
        return HasRectangle(control) && (DistanceTo(control, origin, aside) ?? DistanceTo(control, origin, -aside)) is not null;
    }

    /// <summary>Whether it begins only where the source ends.</summary>
    private bool LiesBeyond(Selectable control, Vector2 direction)
    {
        var reach = ReachOf(control) + ReachOf(source);
        return Vector2.Dot(Seen(CentreOf(control)) - Seen(CentreOf(source)), direction)
            >= MathF.Abs(reach.X * direction.X) + MathF.Abs(reach.Y * direction.Y);
    }

    /// <summary>From its centre to its upper right corner.</summary>
    private Vector2 ReachOf(Selectable control)
    {
        if (!HasRectangle(control))
            return Vector2.Zero;
        var (rectangle, centre) = ((RectangleTransform)control.transform, CentreOf(control));
        var halfSize = rectangle.PointToWorld(new Vector3(rectangle.Width / 2, rectangle.Height / 2, 0)) - rectangle.Position;
        var reach = Seen(centre + new Vector3(MathF.Abs(halfSize.X), MathF.Abs(halfSize.Y), halfSize.Z)) - Seen(centre);
        return new Vector2(MathF.Abs(reach.X), MathF.Abs(reach.Y));
    }

    private Vector2 Seen(Vector3 point) => (camera?.WorldToScreenPoint(point) ?? point).XY;

    /// <summary>
    /// Along the ray to where it enters the control; none if it misses. That may lie behind the origin, so that of overlapping cards
    /// the next one comes first. A row that holds the source counts from its centre, and so comes after its other buttons.
    /// </summary>
    private float? DistanceTo(Selectable control, Vector2 origin, Vector2 direction)
    {
        var (offset, reach) = (Seen(CentreOf(control)) - origin, ReachOf(control));

        var (ahead, entry, exit) = (Vector2.Dot(offset, direction), float.NegativeInfinity, float.PositiveInfinity);
        if (ahead <= 0 || !Passes(offset.X, reach.X, direction.X) || !Passes(offset.Y, reach.Y, direction.Y))
            return null;
        return source.transform.IsAtOrBelow(control.transform) ? ahead : entry;

        // Narrows the stretch of the ray to where it is between the two edges of one axis.
        bool Passes(float middle, float half, float speed)
        {
            if (speed == 0)
                return MathF.Abs(middle) <= half;
            entry = MathF.Max(entry, middle / speed - MathF.Abs(half / speed));
            exit = MathF.Min(exit, middle / speed + MathF.Abs(half / speed));
            return entry <= exit;
        }
    }

    private Selectable? BestPlaced(IEnumerable<Selectable> among, Vector2 origin, Vector2 direction, float within)
    {
        var (best, bestScore) = ((Selectable?)null, 0f);
        foreach (var control in among)
        {
            var offset = Seen(camera is null ? CentreOf(control) : control.transform.Position) - origin;
            var cosine = Vector2.Dot(direction, offset.Normalized);
            if (offset == Vector2.Zero || offset.Length >= within || cosine <= leastCosine)
                continue;

            var score = 1 / MathF.Pow(offset.Length, 2 - cosine);
            if (score > bestScore)
                (best, bestScore) = (control, score);
        }
        return best;
    }
}
