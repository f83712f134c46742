/*
 * Checks that platform adjusters write the values of the current platform into a component when
 * its object is copied or enters a scene. The host is a phone and the tablet is the default, as
 * PlatformTest sets up. Most component kinds go through Adjusted, which copies an object and
 * compares the copy with its template; the tests then check the resulting numbers.
 */
using Stage;
using Stage.UI;
using zyv.core.platformdependent;

namespace Tests;

public sealed class AdjusterTests : PlatformTest
{
    [TearDown]
    public void ExpectSilence() => Assert.That(Logged, Is.Empty);

    /// <summary>
    /// Each entry moves the object to its index plus one. Tablet and phone give 2, the phone's
    /// place; desktop and tablet give 2 through the default; three phones give 1, the first;
    /// desktop alone changes nothing and leaves 0.
    /// </summary>
    [TestCase(new[] { Tablet, Phone }, 2)]
    [TestCase(new[] { Desktop, Tablet }, 2)]
    [TestCase(new[] { Phone, Phone, Phone }, 1)]
    [TestCase(new[] { Desktop }, 0)]
    public void A_copy_takes_the_first_values_of_this_platform_or_else_of_the_default_one(uint[] platforms, int chosen)
    {
        var adjuster = new PlatformDependentTransformAdjuster();
        foreach (var (index, platform) in platforms.Index())
            adjuster.PlatformAdjustments.Add(new(platform, new() { position = new Vector3(index + 1, 0, 0) }));

        Assert.That(new SceneObject { adjuster }.Copy().transform.LocalPosition.X, Is.EqualTo(chosen));
    }

    [Test]
    public void It_follows_another_platform_only_when_asked()
    {
        var adjuster = new PlatformDependentTransformAdjuster { PlatformAdjustments = [new(Tablet, new()), new(Phone, new() { scale = Vector3.One * 2 })] };
        var scaled = new SceneObject { adjuster }.EnterScene().transform;
        // The scale of 2 was applied on entering as a phone. Changing the platform alone must not
        // touch it; the explicit call below brings the tablet's scale of 1.
        PlatformUtil.CurrentPlatform = Tablet;
        Host.RunFrames(1);
        Assert.That(scaled.LocalScale.X, Is.EqualTo(2));

        adjuster.SetTransformFromPlatformAdjustment();
        Assert.That(scaled.LocalScale.X, Is.EqualTo(1));
    }

    [Test]
    public void A_rectangle_is_hung_anew()
    {
        var rectangle = Adjusted(Place.Fill(), new PlatformDependentRectTransformAdjuster(), new PlatformDependentRectTransformAdjustment
        {
            position = new(1, 2), sizeDelta = new(30, 40), anchorMin = new(0.1f, 0.2f), anchorMax = new(0.3f, 0.4f), pivot = new(1, 0), localScale = new(2, 2, 1),
        });
        // The lower left corner lies at position minus pivot times size: 1 - 1 * 30 = -29 and 2 -
        // 0 * 40 = 2.
        Assert.That(rectangle.OffsetMin, Is.EqualTo(new Vector2(-29, 2)));
    }

    [Test]
    public void Groups_get_their_gaps_and_an_element_loses_the_sizes_that_are_not_given()
    {
        // The type arguments are spelled out because the adjustment is made for LineLayout, while
        // inference would pick VerticalLayout and break the constraint.
        Adjusted<LineLayout, PlatformDependentLayoutAdjustment>(new VerticalLayout(), new PlatformDependentLayoutAdjuster(), new() { padding = new(1, 2, 3, 4), spacing = 5 });
        Adjusted(new GridLayout(), new PlatformDependentGridLayoutAdjuster(), new PlatformDependentGridLayoutAdjustment { cellSize = new(50, 70), spacing = new(1, 2), padding = 3 });
        var element = Adjusted(LayoutElement.Fixed(10, 20), new PlatformDependentLayoutElementAdjuster(), new PlatformDependentLayoutElementAdjustment { preferredHeight = 7 });

        // -1 stands for no wish. The fixed width and height are wiped, and of the new values just
        // the preferred height of 7 is given.
        Assert.That((element.Measure(Axis.Horizontal), element.Measure(Axis.Vertical)), Is.EqualTo((new SizeWish(-1, -1, -1), new SizeWish(-1, 7, -1))));
    }

    /// <summary>
    /// Without fitting, the font size is 20 and the old smallest size of 5 falls to 0. With it, 30
    /// and 10 come from the maximum and minimum, and 20 is ignored. An alignment of -1 keeps what
    /// the label had.
    /// </summary>
    [TestCase(false, -1, 20, 0, Alignment.Right)]
    [TestCase(true, 4, 30, 10, Alignment.Centre)]
    public void A_label_gets_a_fixed_size_or_shrinks_between_two(bool fits, int alignment, float size, float smallest, Alignment aligned)
    {
        var plain = Adjusted(new Label { Alignment = Alignment.Right, SmallestFontSize = 5 }, new PlatformDependentTextAdjuster(),
            new PlatformDependentTextAdjustment { fontSize = 20, bestFit = fits, minSize = 10, maxSize = 30, alignment = (Alignment)alignment });
        var rich = Adjusted(new Label(), new PlatformDependentGlxAdjuster(),
            new PlatformDependentGlxAdjustment { fontSize = 20, autoSize = fits, minSize = 10, maxSize = 30, left = 1, top = 2, right = 3, bottom = 4 });

        Assert.That((plain.FontSize, plain.SmallestFontSize, plain.Alignment), Is.EqualTo((size, smallest, aligned)));
        Assert.That((rich.FontSize, rich.SmallestFontSize, rich.Margins), Is.EqualTo((size, smallest, new Border(Left: 1, Bottom: 4, Right: 3, Top: 2))));
    }

    /// <summary>The component of a copy. It has the values, which its template hasn't; and an object without it comes to no harm.</summary>
    private static TComponent Adjusted<TComponent, TAdjustment>(TComponent component, PlatformDependentAdjuster<TAdjustment> adjuster, TAdjustment adjustment)
        where TComponent : Component
        where TAdjustment : PlatformDependentAdjustment<TComponent>
    {
        adjuster.PlatformAdjustments.Add(new(Phone, adjustment));
        var copy = new SceneObject { component, adjuster }.Copy().Get<TComponent>()!;
        adjustment.ApplyAdjustment(new SceneObject());

        // The template must not match and the copy must, so a test has to choose values that
        // differ from those the component starts with.
        Assert.That((adjustment.Approximately(component), adjustment.Approximately(copy)), Is.EqualTo((false, true)));
        return copy;
    }
}
