/*
 * Checks what discs and sectors share with points, lines and segments. The random tests compare
 * the library's answer with RoundFigure's judgement by distance and heading, or with the solved
 * equation of the circle, and leave out what lies close to a border, where rounding may decide.
 * Their seeds are fixed, so the same figures come up in each run. The later tests pin exact
 * answers for chords, tangents, radii and segments without length, mostly on the unit circle.
 */
using Vesk.mathLib;
using Vesk.mathLib.intersections;

namespace Tests.geometry;

public class RoundFiguresTests
{
    private const IntersectionDimension Area = IntersectionDimension.Area;
    private const IntersectionDimension Perimeter = IntersectionDimension.Perimeter;

    [Test]
    public void Points_lie_in_a_sector_by_distance_and_heading()
    {
        var random = new Random(21);
        for (var round = 0; round < 50_000; round++)
        {
            var figure = RoundFigure.Random(random);
            ZyvVector2Floating point = new(random.NextDouble() * 8 - 3, random.NextDouble() * 8 - 3);
            if (figure.DistanceToBorder(point) > Samples.Margin && figure.Intersects(point, Area) != figure.Holds(point))
                Assert.Fail($"{Answer.Point(point)} in {figure}: {figure.Holds(point)}");

            // The second half puts a point on the curve, where only the heading matters. Discs are
            // skipped, and so are points near the sector's ends.
            var heading = new AngleRadians(random.NextDouble() * 6);
            var onCircle = figure.Circle.PointAtAngle(heading);
            if (figure.Arc is not { } arc || arc.ClockwisePoint.DistanceTo(onCircle) < Samples.Margin
                || arc.CounterClockwisePoint.DistanceTo(onCircle) < Samples.Margin)
                continue;
            var holds = figure.HoldsHeading(heading);
            if (arc.Intersects(onCircle, Perimeter) != holds || arc.ContainsAngle(heading) != holds)
                Assert.Fail($"{heading} on {figure}: {holds}");
        }
    }

    [Test]
    public void Straight_figures_share_with_an_area_what_lies_in_both()
    {
        var random = new Random(22);
        for (var round = 0; round < 20_000; round++)
        {
            var figure = RoundFigure.Random(random);
            var segment = RandomSegment(random);
            Check(figure, segment, figure.Intersection(segment, Area));

            // A line has no ends to sample between, so a stretch of ten units each way from the
            // segment's middle is sampled for it.
            ZyvVector2Floating middle = (segment.Point1 + segment.Point2) / 2, reach = segment.Span / segment.Span.Magnitude() * 10;
            Check(figure, Segment.FromPoints(middle - reach, middle + reach), figure.Intersection(segment.AsLine(), Area));
        }

        static void Check(RoundFigure figure, Segment segment, IIntersection shared)
        {
            foreach (var point in Samples.Along(segment.Point1, segment.Point2))
            {
                // Covers knows only stretches, so a mere touch would look wrong, but it lies at
                // the border and is skipped.
                if (figure.DistanceToBorder(point) > Samples.Margin && shared.Covers(point) != figure.Holds(point))
                    Assert.Fail($"{segment} and {figure} share {Answer.Describe(shared)}, which is wrong at {point}.");
            }
            foreach (var point in shared.Named())
            {
                if (Samples.Distance(point, segment.Point1, segment.Point2) > 1e-6
                    || !figure.Holds(point) && figure.DistanceToBorder(point) > Samples.Margin)
                    Assert.Fail($"{segment} and {figure} share {Answer.Describe(shared)}, but {point} is not in both.");
            }
        }
    }

    private static Segment RandomSegment(Random random)
    {
        var isWhole = random.Next(2) == 0;
        ZyvVector2Floating start = new(Place(), Place()), end = new(Place(), Place());
        // Equal ends would leave a span of zero, by which the random tests divide, so the end is
        // moved one to the right.
        return Segment.FromPoints(start, start == end ? start + new ZyvVector2(1, 0) : end);

        double Place() => isWhole ? random.Next(-2, 5) : random.NextDouble() * 7 - 2;
    }

    /// <summary>Solves the equation of the circle for places along the segment.</summary>
    [Test]
    public void Segments_meet_a_perimeter_where_they_cross_the_curve()
    {
        var random = new Random(23);
        var checkedRounds = 0;
        for (var round = 0; round < 20_000; round++)
        {
            var figure = RoundFigure.Random(random);
            var segment = RandomSegment(random);
            // A place t on the segment meets the circle where a·t² + 2·half·t + c = 0. From (-2,
            // 0) to (2, 0) on the unit circle, a is 16, half is -8 and c is 3, so root is 16 and
            // the places are 0.25 and 0.75, at x = -1 and x = 1.
            var (offset, span) = (segment.Point1 - figure.Circle.Center, segment.Span);
            double a = span.MagnitudeSquared(),
                half = offset.DotProduct(span),
                c = offset.MagnitudeSquared() - figure.Circle.Radius * figure.Circle.Radius;
            var root = half * half - a * c;
            double[] places = root <= 0 ? [] : [(-half - Math.Sqrt(root)) / a, (-half + Math.Sqrt(root)) / a];
            var crossings = places.Select(place => segment.Point1 + span * place).ToArray();
            // Leaves out near tangents and crossings close to an end of the segment or of the arc,
            // where a tiny error would change the count.
            if (Math.Abs(root) < 0.01 || places.Any(place => Math.Abs(place) < 0.01 || Math.Abs(place - 1) < 0.01)
                || figure.Arc is { } arc && crossings.Any(point =>
                    point.DistanceTo(arc.ClockwisePoint) < Samples.Margin || point.DistanceTo(arc.CounterClockwisePoint) < Samples.Margin))
                continue;

            // Only crossings of the curve count for Perimeter; the straight sides of a sector
            // don't.
            var expected = places.Zip(crossings)
                .Where(pair => pair.First is > 0 and < 1 && figure.HoldsHeading(figure.HeadingTo(pair.Second)))
                .Select(pair => Answer.Point(pair.Second));
            var met = figure.Intersection(segment, Perimeter);

            Assert.That(met.Named().Select(Answer.Point), Is.EquivalentTo(expected), $"{segment} and {figure}");
            Assert.That(figure.Intersects(segment, Perimeter), Is.EqualTo(expected.Any()), $"{segment} and {figure}");
            checkedRounds++;
        }
        // Guards against the skips above leaving the test with too little to check.
        Assert.That(checkedRounds, Is.GreaterThan(10_000));
    }

    [TestCase(60)]
    [TestCase(170)]
    [TestCase(180)]
    [TestCase(200)]
    [TestCase(359)]
    public void A_line_along_an_end_shares_the_radius_and_what_lies_opposite(int sweep)
    {
        for (var start = 0; start < 360; start += 7)
        {
            var circle = new Circle(new(2, 1), 3);
            var arc = new Arc(circle, new AngleDegrees(start), new AngleDegrees(start + sweep));
            foreach (var end in (ZyvVector2Floating[])[arc.ClockwisePoint, arc.CounterClockwisePoint])
            {
                // Below 180° the line leaves the sector at the centre. From 180° on the opposite
                // radius belongs to it too, and the far end is the mirror image through the
                // centre: (5, 1) gives (-1, 1).
                var opposite = sweep < 180 ? circle.Center : circle.Center * 2 - end;

                var shared = arc.Intersection(Line.FromPoints(circle.Center, end), Area);

                Assert.That(Answer.Describe(shared), Is.EqualTo(Answer.Stretch(end, opposite)), $"from {start}°");
            }
        }
    }

    [TestCase(0)]
    [TestCase(90)]
    public void What_a_line_shares_along_an_end_runs_outwards(int end)
    {
        var quarter = new Arc(UnitCircle, new AngleDegrees(0), new AngleDegrees(90));
        var line = Line.FromPoints(new(0, 0), UnitCircle.PointAtAngle(new AngleDegrees(end)));

        var shared = (SegmentIntersection)quarter.Intersection(line, Area);

        // Stretch sorts its ends and would hide the direction, so Point2 is compared by itself: it
        // must be the end on the curve.
        Assert.That(Answer.Point(shared.Segment.Point2), Is.EqualTo(Answer.Point(line.Point2)));
    }

    [Test]
    public void A_line_through_the_centre_of_a_large_sector_shares_one_stretch()
    {
        var circle = new Circle(new(2.1, 0.7), 3);
        for (var start = 0; start < 360; start += 7)
        {
            var arc = new Arc(circle, new AngleDegrees(start), new AngleDegrees(start + 270));
            // The line's headings, 40° and 220° past the start, both lie in the 270° sector, so
            // its two radii must come as one stretch and not as halves that meet in the centre.
            var end = circle.PointAtAngle(new AngleDegrees(start + 40));

            var shared = arc.Intersection(Line.FromPoints(circle.Center, end), Area);

            Assert.That(Answer.Describe(shared), Is.EqualTo(Answer.Stretch(end, circle.Center * 2 - end)), $"from {start}°");
        }
    }

    private static readonly Circle UnitCircle = new(new(0, 0), 1);

    [Test]
    public void A_chord_across_the_gap_of_a_large_sector_leaves_two_stretches()
    {
        // The gap runs from 315° through 0° to 45°. The chord at x = 0.5 crosses the curve at
        // ±√0.75 and the radii at ±0.5, so the part between -0.5 and 0.5 is missing.
        var arc = new Arc(UnitCircle, new AngleDegrees(45), new AngleDegrees(315));
        var curve = Math.Sqrt(0.75);

        Assert.That(Answer.Describe(arc.Intersection(Line.FromPoints(new(0.5, -2), new(0.5, 2)), Area)),
            Is.EqualTo($"{Answer.Stretch(new(0.5, 0.5), new(0.5, curve))} and {Answer.Stretch(new(0.5, -0.5), new(0.5, -curve))}"));
        Assert.That(Answer.Describe(arc.Intersection(Segment.FromPoints(new(0.5, -0.7), new(0.5, 0.6)), Area)),
            Is.EqualTo($"{Answer.Stretch(new(0.5, 0.5), new(0.5, 0.6))} and {Answer.Stretch(new(0.5, -0.5), new(0.5, -0.7))}"));
    }

    [Test]
    public void The_upper_end_of_a_chord_comes_first_and_a_tangent_touches_once()
    {
        Line rising = Line.FromPoints(new(2, 2), new(0, 0)), flat = Line.FromPoints(new(-2, 0), new(2, 0)), tangent = flat + new ZyvVector2(0, 1);

        // Describe doesn't sort separate points, so their order is tested here. On a level chord
        // the right end comes first.
        Assert.That(Answer.Describe(UnitCircle.Intersection(rising, Perimeter)),
            Is.EqualTo("(0.707107, 0.707107) and (-0.707107, -0.707107)"));
        Assert.That(Answer.Describe(UnitCircle.Intersection(flat, Perimeter)), Is.EqualTo("(1, 0) and (-1, 0)"));
        Assert.That(Answer.Describe(UnitCircle.Intersection(tangent, Area)), Is.EqualTo("(0, 1)"));
    }

    [Test]
    public void Defining_points_are_refused_where_two_could_be_meant()
    {
        var flat = Line.FromPoints(new(-2, 0), new(2, 0));

        Assert.That(() => UnitCircle.Intersection(flat, IntersectionDimension.Points), Refuses);
        Assert.That(() => UnitCircle.Intersects(new ZyvVector2Floating(5, 5), IntersectionDimension.Points), Refuses);
        // Where nothing meets, nothing is ambiguous, so no exception comes; nor does one when the
        // question is only whether the line meets the circle.
        Assert.That(UnitCircle.Intersection(flat + new ZyvVector2(0, 2), IntersectionDimension.Points), Is.TypeOf<NoIntersection>());
        Assert.That(UnitCircle.Intersects(flat, IntersectionDimension.Points));
    }

    private static NUnit.Framework.Constraints.IResolveConstraint Refuses =>
        Throws.TypeOf<ArgumentOutOfRangeException>().With.Property("ParamName").EqualTo("dimension");

    [TestCase(0.5, 0.5, true)]
    [TestCase(-0.5, 0.5, false)]
    public void A_segment_without_length_counts_as_its_point(double x, double y, bool isInQuarter)
    {
        var point = Segment.FromPoints(new(x, y), new(x, y));
        var quarter = new Arc(UnitCircle, new AngleDegrees(0), new AngleDegrees(90));

        // Both points lie about 0.707 from the centre, inside the disc but off the curve; their
        // headings are 45° and 135°, so only the first is in the quarter.
        Assert.That(Answer.Describe(UnitCircle.Intersection(point, Area)), Is.EqualTo($"({x}, {y})"));
        Assert.That(quarter.Intersects(point, Area), Is.EqualTo(isInQuarter));
        Assert.That(UnitCircle.Intersects(point, Perimeter), Is.False);
    }
}
