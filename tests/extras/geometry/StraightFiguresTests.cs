/*
 * Tests the intersections, equality and distances of lines, rays and segments, and the helpers
 * that combine and query intersection results. The broadest test compares the library with
 * StraightFigure.SharedWith, which reaches its answer by integer arithmetic; both sides are put
 * into words by Answer so that they can be compared as text. The remaining tests pin down what
 * that comparison does not show: rounding, the direction of a shared stretch, the Points
 * dimension, and how several results are merged.
 */
using Vesk.mathLib;
using Vesk.mathLib.intersections;

namespace Tests.geometry;

public class StraightFiguresTests
{
    /// <summary>
    /// For overlapping figures, Area asks for the shared stretch itself, while Points asks for the
    /// points that bound or define it.
    /// </summary>
    private const IntersectionDimension Area = IntersectionDimension.Area;
    private const IntersectionDimension Points = IntersectionDimension.Points;

    /// <summary>
    /// The kinds are listed in the order Line, Ray, Segment, never the other way round, because
    /// Intersection has arms for just these six pairs.
    /// </summary>
    [TestCase(Kind.Line, Kind.Line, 3)]
    [TestCase(Kind.Line, Kind.Ray, 3)]
    [TestCase(Kind.Line, Kind.Segment, 4)]
    [TestCase(Kind.Ray, Kind.Ray, 3)]
    [TestCase(Kind.Ray, Kind.Segment, 4)]
    [TestCase(Kind.Segment, Kind.Segment, 4)]
    public void Two_figures_share_exactly_what_lies_in_both(Kind kind, Kind otherKind, int gridSize)
    {
        var random = new Random(7);
        // Small grids pair each figure with each other one, which brings up shared ends, parallels
        // and overlaps that scattered figures would rarely hit. For two segments on a grid of 4
        // that makes 256 × 256 = 65,536 pairs.
        var touching = from figure in StraightFigure.OnGrid(kind, gridSize)
                       from other in StraightFigure.OnGrid(otherKind, gridSize)
                       select (figure, other);
        // Both queries are lazy, so the random figures are drawn while the loop below runs; the
        // fixed seed makes them the same in each run.
        var scattered = Enumerable.Range(0, 20_000)
            .Select(_ => (StraightFigure.Random(kind, random), StraightFigure.Random(otherKind, random)));

        foreach (var (figure, other) in touching.Concat(scattered))
        {
            var shared = Answer.Describe(Intersection(figure, other));
            var expected = figure.SharedWith(other);
            if (shared != expected)
                Assert.Fail($"{figure} and {other} share {expected}, not {shared}.");
        }
    }

    /// <summary>
    /// The first figure's kind must not come after the second's. A segment paired with a line would
    /// reach the last arm and be treated as two segments.
    /// </summary>
    private static IIntersection Intersection(StraightFigure figure, StraightFigure other) => (figure.Kind, other.Kind) switch
    {
        (Kind.Line, Kind.Line) => figure.Line.Intersection(other.Line, Area),
        (Kind.Line, Kind.Ray) => figure.Line.Intersection(other.Ray, Area),
        (Kind.Line, Kind.Segment) => figure.Line.Intersection(other.Segment, Area),
        (Kind.Ray, Kind.Ray) => figure.Ray.Intersection(other.Ray, Area),
        (Kind.Ray, Kind.Segment) => figure.Ray.Intersection(other.Segment, Area),
        _ => figure.Segment.Intersection(other.Segment, Area),
    };

    [Test]
    public void Segments_overlap_although_rounding_has_set_their_ends_apart()
    {
        var random = new Random(11);
        for (var round = 0; round < 5000; round++)
        {
            var start = new ZyvVector2Floating(random.NextDouble(), random.NextDouble());
            var way = new ZyvVector2Floating(random.NextDouble() + 1, random.NextDouble());
            // Both ends are the same point on paper, but adding 0.3 and 0.7 of the way separately
            // can round differently, so the segments are collinear only approximately.
            var (end, nearlyEnd) = (start + way, start + way * 0.3 + way * 0.7);
            // Between -0.5 and 0.5, so the second segment starts either before the first or within
            // it.
            var cut = random.NextDouble() - 0.5;

            var shared = Segment.FromPoints(start, end).Intersection(Segment.FromPoints(start + way * cut, nearlyEnd), Area);

            Assert.That(shared, Is.TypeOf<SegmentIntersection>());
            // The shared part runs from the later start to the common end: a cut of 0.25 leaves
            // 0.75 of the length, a cut of -0.4 leaves all of it.
            Assert.That(((SegmentIntersection)shared).Segment.Span.Magnitude(),
                Is.EqualTo((1 - Math.Max(cut, 0)) * way.Magnitude()).Within(1e-9));
        }
    }

    /// <summary>
    /// Keeps the order of its arguments, so a larger first value gives a segment that points west,
    /// against Eastwards.
    /// </summary>
    private static Segment Flat(double from, double to) => Segment.FromPoints(new(from, 0), new(to, 0));

    private static readonly Ray Eastwards = Ray.FromPoints(new(0, 0), new(1, 0));

    /// <summary>
    /// The shared piece runs opposite to the segment: 2 to 5 comes back as 5 to 2. A segment from
    /// -1 is cut off at the ray's start, one that ends at 0 touches it in a single point, and one
    /// that ends at -2 misses it.
    /// </summary>
    [TestCase(2, 5, "(5, 0) to (2, 0)", "(5, 0) and (2, 0)")]
    [TestCase(5, 2, "(2, 0) to (5, 0)", "(2, 0) and (5, 0)")]
    [TestCase(-1, 5, "(5, 0) to (0, 0)", "(5, 0) and (0, 0)")]
    [TestCase(-5, 0, "(0, 0)", "(0, 0)")]
    [TestCase(-5, -2, "nothing", "nothing")]
    public void A_ray_shares_a_stretch_against_the_segment_or_only_its_ends(double from, double to, string stretch, string points)
    {
        var shared = Eastwards.Intersection(Flat(from, to), Area);

        // The ends are written out as the piece holds them, because their order is part of what is
        // checked.
        Assert.That(shared is SegmentIntersection { Segment: var piece }
            ? $"{Answer.Point(piece.Point1)} to {Answer.Point(piece.Point2)}"
            : Answer.Describe(shared), Is.EqualTo(stretch));
        Assert.That(Answer.Describe(Eastwards.Intersection(Flat(from, to), Points)), Is.EqualTo(points));
    }

    [Test]
    public void Points_of_a_shared_ray_are_those_that_define_it()
    {
        // This ray lies wholly within Eastwards, so it is the shared part, and its start and
        // second point are the expected answer.
        var other = Ray.FromPoints(new(3, 0), new(4, 0));

        Assert.That(Answer.Describe(Eastwards.Intersection(other, Points)), Is.EqualTo("(3, 0) and (4, 0)"));
        Assert.That(() => Eastwards.Intersection(other, (IntersectionDimension)3),
            Throws.TypeOf<ArgumentOutOfRangeException>().With.Property("ParamName").EqualTo("dim"));
    }

    [Test]
    public void Only_whether_lines_meet_is_answered_without_tolerance()
    {
        // The second line rises by 0.0005 per unit and would meet the first at x = -2000.
        // Intersects reports that meeting, while Intersection takes the two for parallel.
        Line flat = Line.FromPoints(new(0, 0), new(1, 0)), leaning = Line.FromPoints(new(0, 1), new(1, 1.0005));

        Assert.That(flat.Intersects(leaning, Area));
        Assert.That(flat.Intersection(leaning, Area), Is.TypeOf<NoIntersection>());
    }

    [Test]
    public void Rays_are_equal_when_they_start_and_head_alike()
    {
        foreach (var figure in StraightFigure.OnGrid(Kind.Ray, 4))
        {
            foreach (var other in StraightFigure.OnGrid(Kind.Ray, 4))
            {
                ZyvVector2 span = figure.End - figure.Start, otherSpan = other.End - other.Start;
                // How far away the second point lies must not matter: rays from (0, 0) through (1,
                // 1) and through (2, 2) are equal. The positive dot product rules out opposite
                // directions.
                var alike = figure.Start == other.Start && span.CrossProduct(otherSpan) == 0 && span.DotProduct(otherSpan) > 0;
                if (figure.Ray.Equals(other.Ray) != alike)
                    Assert.Fail($"{figure} and {other} should be {(alike ? "equal" : "different")}.");
            }
        }
    }

    [Test]
    public void The_distance_of_a_segment_is_that_of_its_nearest_point()
    {
        var random = new Random(5);
        foreach (var figure in StraightFigure.OnGrid(Kind.Segment, 4))
        {
            ZyvVector2Floating point = new(random.NextDouble() * 8 - 2, random.NextDouble() * 8 - 2);
            var (start, span) = (figure.Segment.Point1, figure.Segment.Span);
            // The smallest distance to 1001 evenly spaced points is never below the true one and
            // exceeds it by at most half a step, 0.0015 for a segment of length 3. On a segment of
            // zero length the samples coincide.
            var expected = Enumerable.Range(0, 1001).Min(step => point.DistanceTo(start + span * (step / 1000.0)));

            var (distance, nearest) = figure.Segment.MinDistanceFrom(point);

            Assert.That(distance, Is.EqualTo(expected).Within(0.002));
            // No tolerance here: the distance must belong to the very point returned with it, and
            // the next check requires that point to lie on the segment.
            Assert.That(distance, Is.EqualTo(point.DistanceTo(nearest)));
            Assert.That(figure.Segment.Intersects(nearest, Area));
        }
    }

    [Test]
    public void The_closest_point_of_an_intersection_lies_in_it_or_at_an_end()
    {
        ZyvVector2Floating point = new(6, 5);
        IIntersection ray = new RayIntersection(Eastwards),
            behind = new RayIntersection(-Eastwards),
            segment = new SegmentIntersection(Flat(0, 10)),
            single = new SinglePointIntersection(new(6, 4)),
            line = new LineIntersection(Eastwards.AsLine());

        // The second value is the squared distance: straight down from (6, 5) to (6, 0) gives 25.
        // The reversed ray ends at the origin, giving 36 + 25 = 61, and the segment stops at x =
        // 10, giving 16 + 25 = 41.
        Assert.That(Closest(ray), Is.EqualTo((new ZyvVector2Floating(6, 0), 25)));
        Assert.That(Closest(behind), Is.EqualTo((new ZyvVector2Floating(0, 0), 61)));
        Assert.That(Closest(segment), Is.EqualTo((new ZyvVector2Floating(10, 0), 41)));
        // Of the three candidates, at 41, 1 and 25, the nearest must win whatever its place in the
        // list.
        Assert.That(Closest(MultiIntersection.FromIntersections([segment, single, ray])), Is.EqualTo((new ZyvVector2Floating(6, 4), 1)));
        Assert.That(Closest(MultiIntersection.FromIntersections([line, line])), Is.Null);

        (ZyvVector2Floating, double)? Closest(IIntersection intersection) =>
            IntersectionUtils.ClosestPointOfIntersectionTo(intersection, point);
    }

    [Test]
    public void Several_answers_become_one_flat_list()
    {
        IIntersection[] points = [.. Enumerable.Range(1, 3).Select(x => new SinglePointIntersection(new(x, 0)))];
        var two = MultiIntersection.FromIntersections(points[1..]);

        // The empty result and the null must vanish, and the two points nested in the last entry
        // must come out beside the first, in order.
        var all = MultiIntersection.FromIntersections([NoIntersection.Instance, points[0], null, two]);

        Assert.That(Answer.Describe(all), Is.EqualTo("(1, 0) and (2, 0) and (3, 0)"));
        // A single remaining result is handed back as itself, not wrapped in a list; with none
        // left, nothing exists.
        Assert.That(MultiIntersection.FromIntersections([null, points[0]]), Is.EqualTo(points[0]));
        Assert.That(IntersectionUtils.Exists(MultiIntersection.FromIntersections([])), Is.False);
    }
}
