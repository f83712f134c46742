/*
 * Drives PointedTable with the real mouse pointer and judges it by pictures of the display. Each
 * test writes its steps as a coroutine, and Play runs the host until they are through or time is
 * up. PointAt and See are the building blocks: both note in awaited what they wait for, so that a
 * run which gets stuck can say where. Positions come from the same screen rects that the table
 * uses, counted upwards from the bottom.
 */
using System.Collections;
using SkiaSharp;
using Stage;
using Stage.Input;
using Stage.UI;
using Tests.runtime;
using zyv.core;
using zyv.core.util;
using static SDL.SDL3;

namespace Tests.scene;

/// <summary>The system's own pointer moves over a real window, and the pictures are taken from outside.</summary>
public sealed class PointingTests : WindowTest
{
    /// <summary>
    /// Near the bottom left corner of the screen, where no card lies.
    /// </summary>
    private static readonly Vector2 BesideAll = new(5, 5);

    private PointedTable table = null!;
    private string awaited = "";

    [SetUp]
    public void LayTable() => table = new PointedTable();

    [Test]
    public void The_card_under_the_pointer_lights_up_through_whichever_camera_shows_it_on_top()
    {
        // The iterator below does nothing until Play steps through it.
        Play(PointAtEach());

        IEnumerator PointAtEach()
        {
            // The Monarch lies on the table, behind the card in the hand.
            foreach (var (card, lit) in new[] { ("Keys5", "Keys5"), ("Moons9", "Moons9"), ("Bells7", "Bells7"), ("Bells11", "Keys3") })
            {
                yield return PointAt(AreaOf(card).Center);
                // Comparing the whole string makes a second lit card a failure too.
                yield return See($"only {lit} lit", picture => LitCards(picture) == lit);
            }
            yield return PointAt(BesideAll);
            yield return See("no card lit", picture => LitCards(picture) == "");
        }
    }

    /// <summary>
    /// One card has room for the tip on its right; the other, in the corner, forces it to the left.
    /// </summary>
    [TestCase("Keys5", true)]
    [TestCase("Bells7", false)]
    public void A_tooltip_opens_after_its_delay_beside_its_source_and_stays_on_the_screen(string card, bool toTheRight)
    {
        var (waited, tip) = (0f, default(ScreenRect));
        Play(RestOnCard());

        var (source, room) = (AreaOf(card), table.Borders.Rect);
        var gap = toTheRight ? tip.Left - source.Right : source.Left - tip.Right;
        // The small allowance is for rounding in the sum of frame times.
        Assert.That(waited, Is.GreaterThan(PointedTable.Delay - 0.001f));
        // The gap is fixed in inches: at 96 dots per inch it would be 14.4 pixels.
        Assert.That(gap, Is.EqualTo(PointedTable.GapInInches * ScreenResolution.DPI).Within(1));
        // The tops line up unless the source reaches above the borders, which then hold the tip
        // down.
        Assert.That(tip.Top, Is.EqualTo(Math.Min(source.Top, room.Top)).Within(1));

        IEnumerator RestOnCard()
        {
            yield return PointAt(AreaOf(card).Center);
            var arrived = Clock.UnscaledTime;
            yield return Wait.Until(() => table.Tip.IsActive);
            waited = Clock.UnscaledTime - arrived;

            // Has to be read while the tip is open and before See, because HasTip looks for its
            // lower edge. It is kept for the checks after Play and for seeing that the tip has
            // gone.
            tip = (ScreenRect)((RectangleTransform)table.Tip.transform).ScreenArea;
            yield return See("the tooltip", HasTip);
            // Taken after See has found the tip, so the kept picture is sure to contain it.
            using (var picture = Display.TakePicture())
                Pictures.Keep($"tooltip-{card}", picture);

            yield return PointAt(BesideAll);
            yield return See("no tooltip", picture => !HasTip(picture));
        }

        bool HasTip(SKBitmap picture) => IsLightNear(picture, new Vector2(tip.Center.X, tip.Bottom));
    }

    /// <summary>The rim of a lit card is light, and so is the brass line round a tooltip.</summary>
    private static bool IsLightNear(SKBitmap picture, Vector2 spot) =>
        Enumerable.Range(-2, 5).Any(up => picture.GetPixel((int)spot.X, picture.Height - (int)spot.Y - up).Red > 190);

    /// <summary>
    /// Looks 4 pixels below the top edge of each card, at its middle. The tint of an unlit card
    /// multiplies red by 0.6, so even a white rim comes to 153, under the limit of 190. Names are
    /// joined in the order of the table's cards, and no lit card gives an empty string.
    /// </summary>
    private string LitCards(SKBitmap picture) => string.Join(' ', table.Cards
        .Where(card => RayUtil.GetLargestVisibleScreenRect(card) is var area && IsLightNear(picture, new Vector2(area.Center.X, area.Top - 4)))
        .Select(card => card.Name));

    private IEnumerator PointAt(Vector2 spot)
    {
        awaited = $"the pointer at {spot}";
        // SDL counts y downwards from the top, the scene upwards from the bottom, hence the
        // subtraction.
        SDL_WarpMouseGlobal(spot.X, Host.Screen.Height - spot.Y);
        // The move arrives through the system's events in some later frame, and rounding may shift
        // it a little.
        yield return Wait.Until(() => Vector2.Distance(Mouse.Position, spot) < 2);
    }

    /// <summary>The display takes its own time to show a frame.</summary>
    private IEnumerator See(string what, Func<SKBitmap, bool> isThere)
    {
        awaited = what;
        yield return Wait.Until(() =>
        {
            // A fresh picture for each try, released at once, since the wait may take many.
            using var picture = Display.TakePicture();
            return isThere(picture);
        });
    }

    /// <summary>
    /// Throws unless exactly one card has the name.
    /// </summary>
    private ScreenRect AreaOf(string card) => RayUtil.GetLargestVisibleScreenRect(table.Cards.Single(each => each.Name == card));

    /// <summary>
    /// Host.Run returns after Quit, so both routines must be started before it. They run on the
    /// Borders component, which is active in the scene.
    /// </summary>
    private void Play(IEnumerator script)
    {
        var isThrough = false;
        table.Borders.StartRoutine(ToTheEnd());
        table.Borders.StartRoutine(QuitAfterwards());
        Host.Run();
        // Tells a finished script from one that ran out of time, and names the last step begun.
        Assert.That(isThrough, $"Got no further than waiting for {awaited}.");

        IEnumerator ToTheEnd()
        {
            // Waits until the whole script has ended, including the waits inside it, before the
            // flag is set.
            yield return script;
            isThrough = true;
        }

        IEnumerator QuitAfterwards()
        {
            // The limit is a reading of the clock, not 60 seconds counted from this call. Without
            // it a step that never comes true would keep the window open for good.
            yield return Wait.Until(() => isThrough || Clock.UnscaledTime > 60);
            Host.Quit();
        }
    }
}
