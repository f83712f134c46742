/*
 * Checks by screen areas, at several window sizes, that the large view of a card and the plates
 * leave free what a player needs to see. The window is resized before the match starts, and Settle
 * lets the table come to rest before any area is read. MustStayInSight gathers the visible parts
 * of cards and table pieces, and the large view may overlap none of them.
 */
using Stage;
using Stage.Drawing;
using Stage.UI;
using Tricks.Matches;
using Tricks.Motion;
using Tricks.Table;
using tricks.vesk.enums;
using Vesk.utils.localization;
using zyv.core;

namespace Tests.Previewing;

public sealed class PreviewsTests : WatchedTableTest
{
    /// <summary>The widest hand, with every power.</summary>
    private const string Hand = "M2 M4 B2 B4 B6 B8 K1 K2 K3 K5 K7 K9 K11";

    [TestCase(800, 500)]
    [TestCase(960, 600)]
    [TestCase(1024, 768)]
    [TestCase(1280, 800)]
    [TestCase(2560, 1080)]
    [TestCase(2560, 1440)]
    public void Every_power_is_told_whole_and_covers_nothing_that_a_player_chooses_by(int width, int height)
    {
        Host.Screen.Resize(width, height, fullScreen: false);
        StartAtChoice(Dealt(Hand, "B1 B3 B5 B7 B9 B10 B11 M1 M3 M5 M6 M7 M9", deck: "M8", TricksDeckType.ExtraSuit));
        Settle();
        // Put in by hand after the table has settled, so that the prompt's area is measured with
        // this text.
        Table.Prompt.Text = L.LT("tricks.vesk.actions.mayexchangewithdecree.opponent");

        foreach (var name in "K1 K3 K5 K7 K9 K11".Split(' '))
        {
            Host.MoveMouse(Card(name).Look);
            Host.RunSeconds(Timing.PointerRestsBeforeLargeView + 0.1f);
            var large = Scenes.Find<LargeCard>()!;
            // The laid-out text must fit the height of its rectangle; half a unit of difference is
            // tolerated.
            Assert.That(large.Text.Layout.Size.Y, Is.LessThanOrEqualTo(large.Text.Rectangle.Height + 0.5f));
            Assert.That(large.Text.Layout.Icons.Select(static icon => icon.Sprite.Name), Is.EqualTo(name == "K11" ? ["Keys"] : Array.Empty<string>()));
            foreach (var part in large.gameObject.GetAllBelow<Panel>().Select(static panel => (ScreenRect)panel.Rectangle.ScreenArea))
            {
                Assert.That(part is { Left: > 0, Bottom: > 0 } && part.Right < width && part.Top < height, $"{part} leaves the window.");
                // The areas are gathered anew for each part, so they show the table as it stands
                // with this card large.
                Assert.That(MustStayInSight().Where(thing => ScreenRect.Intersects(thing.Area, part)), Is.Empty, $"{name} at {part}");
            }
        }
        Pictures.Keep($"large-view-{width}x{height}", Host);
    }

    [TestCase(960, 600)]
    [TestCase(1280, 800)]
    public void The_plates_end_above_the_longest_prompt_and_below_the_key_cue(int width, int height)
    {
        Host.Screen.Resize(width, height, fullScreen: false);
        StartAtChoice(Solo());
        Settle();

        // Inactive rows are included, since the cue is hidden until keys or a gamepad are used.
        var cue = Scenes.Find<KeyCue>()!.transform.Find("Rows")!.gameObject.GetAllBelow<HorizontalLayout>(includeInactive: true);
        // Screen heights grow upwards, so a bottom greater than a top means that the plate lies
        // wholly above the prompt.
        Assert.That(Table.PlateOf(TableSide.You).Rectangle.ScreenArea.Bottom, Is.GreaterThan(Table.Prompt.Rectangle.ScreenArea.Top));
        Assert.That(cue.Select(static row => ((RectangleTransform)row.transform).ScreenArea.Bottom), Is.All.GreaterThan(Table.PlateOf(TableSide.Opponent).Rectangle.ScreenArea.Top));
    }

    private static bool IsSeen(Component piece) => CanvasGroup.AlphaAt(piece.transform) > 0;

    private static IEnumerable<(string Name, ScreenRect Area)> MustStayInSight()
    {
        var cards = CardsInSight.Select(static card =>
            (NameOf(card), RayUtil.GetLargestVisibleScreenRect(card.Look.Picture.transform, new Bounds(Vector3.Zero, new Vector3(CardLook.Size)))));
        // Hit areas and graphics with no alpha are left out, as covering them hides nothing from
        // the player.
        var pieces = new Component[] { Table.Ring, Table.Decree, Table.Prompt, Table.Scores, Table.PlateOf(TableSide.You), Table.PlateOf(TableSide.Opponent) }
            .SelectMany(static piece => piece.gameObject.GetAllBelow<Graphic>()).Where(static graphic => graphic is not HitArea && IsSeen(graphic));
        return cards.Concat(pieces.Select(static graphic => (graphic.Name, (ScreenRect)graphic.Rectangle.ScreenArea)));
    }
}
