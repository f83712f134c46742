/*
 * Checks Arc.CalculateAngularSilhouette, which returns the visible pieces of edges together with
 * the owner of each. Three tests use scenes whose visible lengths can be worked out by hand. The
 * fourth builds random scenes from a fixed seed and compares the silhouette with rays cast by
 * Hits, a separate and simpler calculation. Scenes in which edges of two shapes run along each
 * other are found by ShareAStretch and must raise an exception instead.
 */
using Vesk.mathLib;
using Vesk.mathLib.intersections;

namespace Tests.geometry;

public class SilhouetteTests
{
    [Test]
    public void A_wall_hides_the_tower_behind_it()
    {
        // The rectangle is centred on the given point, so the wall's near face runs from (2, -1)
        // to (2, 1). The tower's nearest corners, (5, -1) and (5, 1), lie at flatter angles and
        // are fully covered.
        var wall = MathFuncs.GetRect(new(3, 0), new(0), length: 2, width: 2);
        var tower = MathFuncs.GetRect(new(6, 0), new(0), length: 2, width: 2);
        var view = new Arc(new Circle(new(0, 0), radius: 10), new AngleDegrees(90), new(0));

        var seen = view.CalculateAngularSilhouette([(wall, "wall"), (tower, "tower")]);

        Assert.That(seen.Select(piece => piece.Item2), Is.Not.Empty.And.All.EqualTo("wall"));
        // The pieces are summed, so the wall may come back in several parts as long as they add up
        // to its near face of length 2.
        Assert.That(seen.Sum(piece => piece.Item1.Span.Magnitude()), Is.EqualTo(2).Within(1e-9));
        // Turning counterclockwise from 90 degrees, the view reaches the lower corner at about 333
        // degrees before the upper one at about 27.
        Assert.That(seen[0].Item1.Point1.Y, Is.LessThan(0), "counterclockwise from the top");
    }

    [Test]
    public void One_sees_nothing_beyond_the_radius_nor_where_nothing_stands()
    {
        // The wall's near face is 2 away, outside the radius of 1. The single corner at (0.5, 0)
        // is within reach but has no stretch that could be seen.
        var view = new Arc(new Circle(new(0, 0), radius: 1), new(0), new(0));

        Assert.That(view.CalculateAngularSilhouette([(MathFuncs.GetRect(new(3, 0), new(0), 2, 2), "wall")]), Is.Empty);
        Assert.That(view.CalculateAngularSilhouette<string>([]), Is.Empty);
        Assert.That(view.CalculateAngularSilhouette([(new Polygon([new(0.5, 0)]), "a single corner")]), Is.Empty);
    }

    [Test]
    public void Whoever_leans_against_a_wall_sees_the_room_in_front_of_it()
    {
        // Steps of 7 degrees give mostly slanted walls, where rounding may put a viewpoint on the
        // edge slightly to one side of it.
        for (var turn = 0; turn < 360; turn += 7)
        {
            var wall = MathFuncs.GetRect(new(0, 0), new AngleDegrees(turn), length: 2, width: 6);
            var room = MathFuncs.GetRect(new(0, 0), new AngleDegrees(turn), length: 10, width: 30);
            // The viewpoint lies on one of the wall's sides of length 6, three tenths along it.
            // The radius of 40 takes in the whole room.
            var view = new Arc(new Circle(wall.Points[0] + wall.Edges[0].Span * 0.3, radius: 40), new(0), new(0));

            var seen = view.CalculateAngularSilhouette([(wall, "wall"), (room, "room")]);

            // The room reaches 5 from the centre and the wall's face 1, so 4 of each side wall is
            // visible besides the far wall of 30.
            Assert.That(LengthOf("room"), Is.EqualTo(4 + 30 + 4).Within(1e-6), $"{turn}°");
            // Looking the other way, through the wall's inside, one sees its opposite face of 6
            // and both short sides of 2.
            Assert.That(LengthOf("wall"), Is.EqualTo(2 + 6 + 2).Within(1e-6), $"{turn}°, from within");

            double LengthOf(string owner) => seen.Where(piece => piece.Item2 == owner).Sum(piece => piece.Item1.Span.Magnitude());
        }
    }

    [Test]
    public void Rays_cast_all_round_first_hit_what_is_seen()
    {
        // The random draws of a round all happen before it can be skipped, so a skipped round does
        // not shift the scenes that follow.
        var random = new Random(41);
        for (var round = 0; round < 400; round++)
        {
            // Even rounds use whole-number centres and boxes, which often share corners or edges;
            // odd rounds use irregular stars.
            var isWhole = round % 2 == 0;
            var shapes = RandomShapes(random, isWhole);
            ZyvVector2Floating center = isWhole
                ? new ZyvVector2(random.Next(13), random.Next(13))
                : new ZyvVector2Floating(random.NextDouble() * 12, random.NextDouble() * 12);
            // The start angle is in radians and reaches from -20 to 20, so negative angles and
            // ones beyond a full turn are covered too.
            var view = new Arc(new Circle(center, 2 + random.NextDouble() * 10), new(random.NextDouble() * 40 - 20), new(0));
            // With the viewpoint on an edge, a hit at distance zero would depend on rounding, and
            // Hits accepts only positive distances.
            if (shapes.Any(shape => shape.Item1.Intersects(view.Circle.Center, IntersectionDimension.Perimeter)))
                continue;
            if (ShareAStretch(shapes))
            {
                Assert.That(() => view.CalculateAngularSilhouette(shapes),
                    Throws.TypeOf<ArgumentOutOfRangeException>().With.Property("ParamName").EqualTo("intersection"));
                continue;
            }

            var silhouette = view.CalculateAngularSilhouette(shapes);

            var edges = shapes.SelectMany(shape => shape.Item1.Edges.Select(edge => (edge, shape.Item2))).ToArray();
            var corners = shapes.SelectMany(shape => shape.Item1.Points.Select(corner => HeadingTo(corner, view))).ToArray();
            for (var heading = 0.0005; heading < 2 * Math.PI; heading += 0.02)
            {
                var hits = Hits(edges, view, heading);
                // Rays are skipped where rounding could decide the answer: close to a corner,
                // where the two nearest edges almost meet, or where the nearest hit is almost at
                // the radius. The remainder compares angles across the wrap: a corner at -0.003
                // and a heading of 6.2805 are only about 0.0003 apart.
                if (corners.Any(corner => Math.Abs(Math.IEEERemainder(corner - heading, 2 * Math.PI)) < 0.001)
                    || hits.Length > 1 && hits[1].Distance - hits[0].Distance < 0.01
                    || hits.Length > 0 && Math.Abs(hits[0].Distance - view.Circle.Radius) < 0.01)
                    continue;

                var expected = hits.Take(1).Where(hit => hit.Distance < view.Circle.Radius);
                // These hits are cut neither to the first nor at the radius, so overlapping
                // pieces, or one reaching too far, would fail the comparison.
                var seen = Hits([.. silhouette], view, heading);
                Assert.That(seen.Select(Describe), Is.EqualTo(expected.Select(Describe)), $"round {round}, heading {heading}");
            }
            // Ahead wraps at the start angle, so a piece lying across that direction may have a
            // midpoint that counts as small. The last piece is therefore left out of the order
            // check.
            Assert.That(silhouette.SkipLast(1).Select(seen => Ahead(seen.Item1, view)), Is.Ordered, $"round {round}");
        }

        static string Describe((double Distance, string Owner) hit) => $"{hit.Owner} after {hit.Distance:0.0000}";
    }

    private static List<(Polygon, string)> RandomShapes(Random random, bool isWhole)
    {
        // Between one and six shapes; the index makes each owner unique, which ShareAStretch needs
        // to tell shapes apart.
        return [.. Enumerable.Range(0, random.Next(1, 7)).Select(index => (isWhole ? Box() : Star(), $"shape {index}"))];

        Polygon Box() => MathFuncs.GetRect(
            new(random.Next(13), random.Next(13)), new AngleDegrees(random.Next(4) * 45), random.Next(1, 4) * 2, random.Next(1, 4) * 2);

        // Between three and eight corners at equal angles, each 0.5 to 3.5 from the centre. Taking
        // them in order of angle keeps the outline from crossing itself.
        Polygon Star()
        {
            ZyvVector2Floating center = new(random.NextDouble() * 12, random.NextDouble() * 12);
            var count = random.Next(3, 9);
            return new(Enumerable.Range(0, count).Select(index =>
                center + new ZyvVector2Floating(random.NextDouble() * 3 + 0.5, 0).Rotate(2 * Math.PI * index / count)));
        }
    }

    /// <summary>
    /// The threshold lets shapes touch at a point, where Overlap gives zero or mere rounding,
    /// without counting as a shared stretch.
    /// </summary>
    private static bool ShareAStretch(List<(Polygon Polygon, string Owner)> shapes) => (
        from shape in shapes
        from other in shapes
        where shape.Owner != other.Owner
        from edge in shape.Polygon.Edges
        from otherEdge in other.Polygon.Edges
        select Overlap(edge, otherEdge)).Any(length => length > 1e-6);

    /// <summary>
    /// Gives the length two edges have in common, and zero or less if they only touch or lie apart.
    /// For (0, 0) to (4, 0) against (6, 0) to (3, 0) it is 4 - 3 = 1. The first edge must not have
    /// zero length, since its span is divided by it.
    /// </summary>
    private static double Overlap(Segment edge, Segment other)
    {
        var (length, way) = (edge.Span.Magnitude(), edge.Span / edge.Span.Magnitude());
        ZyvVector2Floating start = other.Point1 - edge.Point1, end = other.Point2 - edge.Point1;
        // As way has length 1, these products are the distances of the other edge's ends from this
        // edge's line.
        if (Math.Abs(way.CrossProduct(start)) > 1e-9 || Math.Abs(way.CrossProduct(end)) > 1e-9)
            return 0;
        double from = way.DotProduct(start), to = way.DotProduct(end);
        return Math.Min(length, Math.Max(from, to)) - Math.Max(0, Math.Min(from, to));
    }

    private static double HeadingTo(ZyvVector2Floating point, Arc view) =>
        Math.Atan2(point.Y - view.Circle.Center.Y, point.X - view.Circle.Center.X);

    private static double Ahead(Segment piece, Arc view) =>
        AngleRadians.PositiveAngleModulo(HeadingTo((piece.Point1 + piece.Point2) / 2, view) - view.ClockwiseAngle);

    /// <summary>What a ray meets, the nearest first: it solves centre + distance · way = point 1 + place · span.</summary>
    private static (double Distance, string Owner)[] Hits((Segment Edge, string Owner)[] edges, Arc view, double heading)
    {
        double wayX = Math.Cos(heading), wayY = Math.Sin(heading);
        // Both ends of an edge count, so a ray through a corner can hit two edges. For a parallel
        // edge the determinant is zero and the place becomes infinite or not a number, which fails
        // the range test.
        return [.. edges.Select(Hit).Where(hit => hit.Place is >= 0 and <= 1 && hit.Distance > 0)
            .Select(hit => (hit.Distance, hit.Owner))
            .OrderBy(hit => hit.Distance)];

        (double Distance, double Place, string Owner) Hit((Segment Edge, string Owner) side)
        {
            var (offset, span) = (side.Edge.Point1 - view.Circle.Center, side.Edge.Span);
            // Cramer's rule for the equation above. From the origin at heading 0, an edge from (2,
            // -1) to (2, 1) gives determinant -2, distance -4 / -2 = 2 and place -1 / -2 = 0.5.
            var determinant = wayY * span.X - wayX * span.Y;
            return ((offset.Y * span.X - offset.X * span.Y) / determinant, (wayX * offset.Y - wayY * offset.X) / determinant, side.Owner);
        }
    }
}
