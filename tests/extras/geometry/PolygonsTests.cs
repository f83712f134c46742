/*
 * Checks polygon intersections and winding numbers against answers worked out by simpler means,
 * such as edge by edge, by summing headings or by sampling points. The larger tests draw figures
 * from a random generator with a fixed seed, so a failure comes back on the next run, and some
 * skip the cases that rounding could decide. The smaller ones pin single cases with known
 * coordinates. Area and Perimeter choose whether the inside of a figure counts or only its border.
 */
using Vesk.mathLib;
using Vesk.mathLib.intersections;

namespace Tests.geometry;

public class PolygonsTests
{
    private const IntersectionDimension Area = IntersectionDimension.Area;
    private const IntersectionDimension Perimeter = IntersectionDimension.Perimeter;

    private static Polygon Ring(params ZyvVector2[] corners) => new(corners.Select(corner => (ZyvVector2Floating)corner));

    private static Polygon Box(int left, int bottom, int right, int top) =>
        Ring(new(left, bottom), new(right, bottom), new(right, top), new(left, top));

    /// <summary>
    /// Corners may repeat and edges may cross, and size itself is left out: by default the
    /// coordinates run from 0 to 4.
    /// </summary>
    private static ZyvVector2[] RandomCorners(Random random, int count, int size = 5) =>
        [.. Enumerable.Range(0, count).Select(_ => new ZyvVector2(random.Next(size), random.Next(size)))];

    [TestCase(Kind.Line)]
    [TestCase(Kind.Ray)]
    [TestCase(Kind.Segment)]
    public void Straight_figures_meet_each_edge_in_turn(Kind kind)
    {
        var random = new Random(31);
        var figures = StraightFigure.OnGrid(kind, 5).ToArray();
        for (var round = 0; round < 20_000; round++)
        {
            var corners = RandomCorners(random, random.Next(1, 6));
            var figure = figures[random.Next(figures.Length)];
            // The modulo joins the last corner to the first. Each edge gives its own answer, in
            // ring order and unmerged, and the inside adds nothing even for Area.
            var expected = corners
                .Select((corner, index) => new StraightFigure(Kind.Segment, corner, corners[(index + 1) % corners.Length]))
                .Select(edge => edge.SharedWith(figure))
                .Where(shared => shared != Answer.Nothing);

            var polygon = Ring(corners);
            var met = kind switch
            {
                Kind.Line => polygon.Intersection(figure.Line, Area),
                Kind.Ray => polygon.Intersection(figure.Ray, Area),
                _ => polygon.Intersection(figure.Segment, Area),
            };

            Assert.That(Answer.Parts(met).Select(Answer.Describe), Is.EqualTo(expected), $"{figure} and {Answer.Ring(polygon)}");
        }
    }

    [Test]
    public void The_winding_number_counts_the_turns_of_whoever_walks_round()
    {
        var random = new Random(32);
        for (var round = 0; round < 20_000; round++)
        {
            // Corners often lie level with the point, but rounding moves all that is calculated from them.
            var scale = random.NextDouble() + 0.5;
            var polygon = new Polygon(RandomCorners(random, random.Next(3, 8)).Select(corner => corner * scale));
            var point = new ZyvVector2(random.Next(5), random.Next(5)) * scale;
            // A point on the border has no clear heading along the edge it lies on, so it is left
            // out.
            if (polygon.Intersects(point, Perimeter))
                continue;

            // The remainder brings each change of heading into the range from -π to π, the short
            // way round. Without it, an edge from 170° to -170° would count as -340° and not as
            // 20°.
            var turned = polygon.Edges.Sum(edge => Math.IEEERemainder(HeadingTo(edge.Point2) - HeadingTo(edge.Point1), 2 * Math.PI));

            var turns = (int)Math.Round(turned / (2 * Math.PI));
            // Counterclockwise turns are positive here and WindingNumber has the opposite sign: a
            // box walked counterclockwise round the point sums to 2π, so turns is 1 and -1 is
            // expected.
            Assert.That(polygon.WindingNumber(point), Is.EqualTo(-turns), $"{Answer.Ring(polygon)}: {point}");

            double HeadingTo(ZyvVector2Floating corner) => Math.Atan2(corner.Y - point.Y, corner.X - point.X);
        }
    }

    [Test]
    public void Triangles_meet_at_their_edges_or_hold_each_other()
    {
        var random = new Random(33);
        for (var round = 0; round < 20_000; round++)
        {
            ZyvVector2[] corners = RandomCorners(random, 3, 7), otherCorners = RandomCorners(random, 3, 7);
            if (IsFlat(corners) || IsFlat(otherCorners))
                continue;

            Polygon polygon = Ring(corners), other = Ring(otherCorners);
            var bordersMeet = Sides(corners).Any(side => Sides(otherCorners).Any(other => side.SharedWith(other) != Answer.Nothing));
            // A triangle is held when all its corners lie strictly inside the other one, which is
            // enough because triangles are convex.
            var held = corners.All(corner => Holds(otherCorners, corner)) ? polygon
                : otherCorners.All(corner => Holds(corners, corner)) ? other
                : (Polygon?)null;

            var met = polygon.Intersection(other, Area);

            var text = $"{Answer.Ring(polygon)} and {Answer.Ring(other)}";
            Assert.That(polygon.Intersects(other, Perimeter), Is.EqualTo(bordersMeet), text);
            Assert.That(IntersectionUtils.Exists(met), Is.EqualTo(bordersMeet || held is not null), text);
            if (!bordersMeet && held is { } inner)
                Assert.That(Answer.Describe(met), Is.EqualTo(Answer.Ring(inner)), text);
        }

        static bool IsFlat(ZyvVector2[] corners) => (corners[1] - corners[0]).CrossProduct(corners[2] - corners[0]) == 0;

        static IEnumerable<StraightFigure> Sides(ZyvVector2[] corners) =>
            corners.Select((corner, index) => new StraightFigure(Kind.Segment, corner, corners[(index + 1) % corners.Length]));

        // The point is inside when it lies on the same side of all three edges. For (0, 0), (4,
        // 0), (0, 4) and the point (1, 1) the products are 4, 8 and 4, so one sign remains; on an
        // edge one product is 0 and the point is not held.
        static bool Holds(ZyvVector2[] corners, ZyvVector2 point) =>
            Sides(corners).Select(side => Math.Sign((side.End - side.Start).CrossProduct(point - side.Start))).Distinct().Count() == 1;
    }

    /// <summary>Points along the edges and all over the polygon tell what it shares with the round figure.</summary>
    [Test]
    public void Round_figures_share_edges_or_lie_inside()
    {
        var random = new Random(34);
        for (var round = 0; round < 5000; round++)
        {
            var figure = RoundFigure.Random(random);
            // Doubling keeps both sizes even, since GetRect halves them in whole numbers, as
            // Rectangles_lose_what_is_odd shows.
            var polygon = MathFuncs.GetRect(
                new(random.Next(-1, 4), random.Next(-1, 4)), new AngleDegrees(random.Next(8) * 45),
                length: random.Next(1, 5) * 2, width: random.Next(1, 5) * 2);
            var met = figure.Arc is { } arc ? polygon.Intersection(arc, Area) : polygon.Intersection(figure.Circle, Area);

            var text = $"{Answer.Ring(polygon)} and {figure} share {Answer.Describe(met)}";
            // Pairs points on two opposite sides and samples between each pair, which gives a grid
            // of 31 by 31 spots.
            var spots = Samples.Along(polygon.Points[0], polygon.Points[1], 30)
                .Zip(Samples.Along(polygon.Points[3], polygon.Points[2], 30))
                .SelectMany(ends => Samples.Along(ends.First, ends.Second, 30));
            // This works in one direction only: a deep spot proves that the two overlap, but
            // finding none proves nothing.
            if (spots.Any(spot => figure.DistanceToBorder(spot) > Samples.Margin && figure.Holds(spot)))
                Assert.That(IntersectionUtils.Exists(met), text);

            switch (met)
            {
                case CircleIntersection:
                    Assert.That(CurveOf(figure).All(point => polygon.Intersects(point, Area)), text);
                    break;
                case ArcIntersection:
                    // The centre is added because a sector reaches to it, and its curve could lie
                    // inside the polygon without it.
                    Assert.That(CurveOf(figure).Append(figure.Circle.Center).All(point => polygon.Intersects(point, Area)), text);
                    break;
                default:
                    // The answer may be empty here, and then no edge point may lie well inside the
                    // figure.
                    foreach (var point in polygon.Edges.SelectMany(edge => Samples.Along(edge.Point1, edge.Point2)))
                        Assert.That(figure.DistanceToBorder(point) < Samples.Margin || met.Covers(point) == figure.Holds(point), text);
                    break;
            }
        }

        // Fifty points from the clockwise end onwards, or from angle 0 for a full disc; the far
        // end itself is left out.
        static IEnumerable<ZyvVector2Floating> CurveOf(RoundFigure figure) =>
            Enumerable.Range(0, 50).Select(step => figure.Circle.PointAtAngle(
                new((figure.Arc?.ClockwiseAngle ?? default) + figure.Sweep * step / 50)));
    }

    [Test]
    public void A_sector_in_a_polygon_is_found_though_the_rest_of_its_circle_leaves_it()
    {
        // The circle reaches x = -2 and leaves the box at 0, but the sector spans only x from 1 to
        // 4.
        var arc = new Arc(new Circle(new(1, 5), 3), new AngleDegrees(-45), new AngleDegrees(45));

        Assert.That(Box(0, 0, 10, 10).Intersection(arc, Area), Is.EqualTo(new ArcIntersection(arc)));
        Assert.That(Box(-10, 0, 0, 10).Intersection(arc, Area), Is.TypeOf<NoIntersection>());
    }

    [Test]
    public void What_lies_wholly_inside_is_found_only_among_areas()
    {
        Polygon large = Box(0, 0, 4, 4), small = Box(1, 1, 2, 2);
        Circle circle = new(new(1, 1), 0.5), around = new(new(2, 2), 9);

        Assert.That(Answer.Describe(large.Intersection(small, Area)), Is.EqualTo(Answer.Ring(small)));
        Assert.That(large.Intersects(small, Perimeter), Is.False);
        Assert.That(large.Intersection(circle, Area), Is.EqualTo(new CircleIntersection(circle)));
        Assert.That(IntersectionUtils.Intersection(circle, large, Area), Is.EqualTo(new CircleIntersection(circle)));
        Assert.That(IntersectionUtils.Intersects(circle, large, Perimeter), Is.False);
        // The disc holds the whole box, so the answer has four parts, one for each edge, rather
        // than a single ring.
        Assert.That(Answer.Parts(large.Intersection(around, Area)).Count(), Is.EqualTo(4));
        // A straight figure is compared with the edges only, so one wholly inside finds nothing.
        Assert.That(large.Intersects(Segment.FromPoints(new(1, 1), new(2, 2)), Area), Is.False);
        Assert.That(large.Intersects(Segment.FromPoints(new(1, 1), new(1, 1)), Area), Is.False);
    }

    [Test]
    public void The_area_test_takes_convex_rings_in_either_direction()
    {
        var random = new Random(35);
        for (var round = 0; round < 5000; round++)
        {
            var rectangle = MathFuncs.GetRect(new(0, 0), new(random.NextDouble() * 7), random.Next(2, 9), random.Next(2, 9));
            ZyvVector2Floating point = new(random.NextDouble() * 10 - 5, random.NextDouble() * 10 - 5);
            if (rectangle.Edges.Any(edge => Samples.Distance(point, edge.Point1, edge.Point2) < Samples.Margin))
                continue;

            var lies = rectangle.WindingNumber(point) != 0;
            var reversed = new Polygon(rectangle.Points.Reverse());
            Assert.That((rectangle.Intersects(point, Area), reversed.Intersects(point, Area)), Is.EqualTo((lies, lies)));
        }
    }

    /// <summary>
    /// Half of 5 becomes 2 and half of 3 becomes 1, so the result measures 4 by 2.
    /// </summary>
    [Test]
    public void Rectangles_lose_what_is_odd() =>
        Assert.That(Answer.Ring(MathFuncs.GetRect(new(10, 10), new AngleDegrees(90), length: 5, width: 3)),
            Is.EqualTo("ring (8, 11) (8, 9) (12, 9) (12, 11)"));

    [Test]
    public void Polygons_are_equal_corner_by_corner()
    {
        Polygon ring = Ring(new(0, 0), new(1, 0), new(0, 1)),
            same = Ring(new(0, 0), new(1, 0), new(0, 1)),
            turned = Ring(new(1, 0), new(0, 1), new(0, 0));

        Assert.That(ring, Is.EqualTo(same).And.Not.EqualTo(turned));
        Assert.That(ring.GetHashCode(), Is.EqualTo(same.GetHashCode()));
    }
}
