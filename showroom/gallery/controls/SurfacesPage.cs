/*
 * Builds the gallery page that shows the panel looks beside finished pieces that use them: an
 * alert, a news tile, a lesson, ribbons and a prompt bubble. Build places the pieces by hand, and
 * what is nested is measured from the panel that holds it, so a moved panel takes its contents
 * along. Sample makes the plain labelled specimens, and Parade the picture inside the news tile.
 * The brass button leads on to SampleDialog.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using tricks.vesk.enums;
using static Tricks.Gallery.Exhibits;

namespace Tricks.Gallery;

internal static class SurfacesPage
{
    /// <summary>
    /// The right edge is kept by sums: the alert is 1220 wide from 30 and the lesson 454 wide from
    /// 796, so both end at 1250. Nested places add up: the panel on a panel, at 34, 100 inside one
    /// at 30, 240, shows at 64, 340.
    /// </summary>
    public static SceneObject Build() => Page("Surfaces",
        Panels.Alert("No online games on Tuesday, 3 to 5 in the morning",
                "We are winding the clock. Games in progress are saved and wait for you.", Buttons.Plain("Got it").Sized(130))
            .Sized(1220).At(30, 100),
        new SceneObject("Panel")
        {
            Place.TopLeft(30, 240, 400, 530), new Panel(Surfaces.Panel), Texts.SmallRibbon("Round 3"),
            Texts.Heading("A heading", "trophy").Sized(332).At(34, 44),
            new SceneObject("Panel on a panel")
            {
                Place.TopLeft(34, 100, 332, 180), new Panel(Surfaces.PanelOnPanel), NoteOnTable("Panel on a panel", 0, 42, 332, Alignment.Centre),
                Steppers.Of(["Short", "Normal", "Long"]).Sized(272).At(30, 84),
            },
            Sample("Score chart", Surfaces.ScoreChart, 34, 312, 332, 84),
            Buttons.Brass("Open a panel", new Button().Calls(SampleDialog.Show)).Sized(332).At(34, 434),
        },
        Panels.NewsTile(Parade(), "The winter parade", "Six new challenges until the sixth of January.", flag: "New")
            .At(Place.TopLeft(456, 216, 280, 290)),
        new SceneObject("Lesson")
        {
            Place.TopLeft(796, 216, 454, 176), new Panel(Surfaces.LessonPanel), Panels.Tip(Side.Left),
            Title("A lone Witch is trump", 32, 20),
            Texts.Paragraph("Corvin led a Moon, so you must play a Moon as well. Your 9 is the Witch.")
                .At(Place.AlongTop(50, y: 62, left: 32, right: 32)),
            Texts.Line($"Now play your 9 of {Chips.InText(TricksSuits.Moons, "Moons")}", Letters.Name).At(32, 120),
            new SceneObject("Steps") { Place.BottomRight(28, 35, 84, 10), new Beads { Count = 6, Chosen = 3 } },
        },
        Sample("Plate", Surfaces.Plate, 776, 428, 214, 74),
        Sample("Whose turn it is", Surfaces.Plate, 1026, 428, 214, 74).With(new Panel(Surfaces.PlateGlow)),
        Sample("Seat", Surfaces.Seat, 456, 536, 168, 74),
        Sample("Closed", Surfaces.ClosedSeat, 640, 536, 96, 74),
        Sample("Text under a large card", Surfaces.TextPlate, 776, 536, 464, 74),
        Bubbles.Prompt($"Follow with {Chips.InText(TricksSuits.Moons, "Moons")}").At(456, 684),
        Texts.Ribbon("Victory").At(Place.TopLeft(850, 666, 0, 76)));

    private static SceneObject Parade() => new("Parade")
    {
        new Panel(Palette.Hex(0x663c81)),
        new SceneObject("Figure") { Place.Bottom(0, -24, 200, 200), new Image(Art.Of("cards/figures/MoonsMonarch")) { KeepsAspect = true } },
    };

    /// <summary>
    /// The name serves twice, as the object's name and as the words on the surface. The note takes
    /// the full width to centre itself and lies at half the height, at 37 on a plate 74 high.
    /// </summary>
    private static SceneObject Sample(string name, PanelLook surface, float x, float y, float width, float height) => new(name)
    {
        Place.TopLeft(x, y, width, height), new Panel(surface), NoteOnTable(name, 0, height / 2, width, Alignment.Centre),
    };
}
