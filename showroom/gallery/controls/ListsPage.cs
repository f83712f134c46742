/*
 * Shows list rows in their moods, a short chat, a long scrolling list, tabs, progress bars and
 * spinners. The ranked rows and the scrolling list draw on the same names, and the row moods come
 * from a list of this page because rows know moods that buttons do not show. Notes are placed by
 * numbers that follow from the size of the rows and tabs beside them, so both must change
 * together.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using static Tricks.Gallery.Exhibits;

namespace Tricks.Gallery;

internal static class ListsPage
{
    /// <summary>
    /// Needs at least as many names as there are row states, since Rank takes them by row. The last
    /// one contains tags, to show how a name with markup is treated.
    /// </summary>
    private static readonly string[] Names =
        ["Corvin", "Ottilie", "Mira", "Bastian", "Leontine", "Anselm", "Friederike", "Theodora", "Emil", "Κόρη", "<b>Ida</b>"];

    /// <summary>
    /// Fewer than the names, so the long list starts over: row 7 shows the first portrait again.
    /// </summary>
    private static readonly string[] Portraits =
        ["KeysWoodcutter", "MoonsWitch", "MoonsMonarch", "BellsWoodcutter", "KeysSwan", "BellsMonarch", "KeysWitch"];

    private static readonly (string Name, Mood? Mood)[] RowStates =
    [
        ("At rest", null), ("Hovered", Mood.Hovered), ("Your own", Mood.Own),
        ("Chosen", Mood.On), ("Focus", Mood.Focused), ("Disabled", Mood.Disabled),
    ];

    public static SceneObject Build() => Page("Lists", Rows(), LongList(), TabsAndProgress());

    /// <summary>
    /// Six rows with five gaps of 6 fill the 342, so each is (342 - 30) / 6 = 52 high. The first
    /// has its middle at 76 + 26 = 102 and the next follows 58 lower, which is where the notes get
    /// their y.
    /// </summary>
    private static SceneObject Rows() => Case("List rows", 30, 100, 420, 670,
        new SceneObject("Rows")
        {
            Place.TopLeft(32, 76, 276, 342), new VerticalLayout { Spacing = 6 }, RowStates.Select((state, row) => Rank(row, state.Mood)),
        },
        new SceneObject("Notes") { Place.Fill(), RowStates.Select((state, row) => Note(state.Name, 326, 102 + row * 58, 80)) },
        Texts.Heading("Discussion", "chat").Sized(356).At(32, 446),
        new SceneObject("Chat")
        {
            Place.TopLeft(32, 496, 356, 150), new VerticalLayout { Spacing = 8 },
            Bubbles.Speech("Good evening! Another game?", isOwn: false),
            Bubbles.Speech("With pleasure, I have just wound the clock for it.", isOwn: true),
            Bubbles.Speech("Then you lead.", isOwn: false),
        });

    /// <summary>
    /// The places run from 4 to 9 and the points fall by 23 a row: row 2 shows place 6 and 1434
    /// points.
    /// </summary>
    private static SceneObject Rank(int row, Mood? mood)
    {
        var piece = Lists.Row(new Button(),
            Texts.Line($"{row + 4}", Letters.Display(19), Alignment.Right).At(Place.AlongLeft(24, x: 32)),
            Texts.Name(Names[row], Letters.Label).At(Place.Fill(76, 0, 76, 0)),
            Texts.Line($"{1480 - row * 23}", Letters.Display(19), Alignment.Right).At(Place.AlongRight(60, x: 16))).Posing(mood);
        // Only the player's own row gets the extra mark at its left edge.
        return mood == Mood.Own ? piece.With(Marks.Icon("power", 20, Palette.BrassDark).At(Place.Left(12, 0, 20, 20))) : piece;
    }

    private static SceneObject LongList()
    {
        // All rows share this group, which is itself added to the list below. Row 1 starts chosen.
        var group = new ToggleGroup();
        // The query builds its rows only when it is spread into the list. Running through it a
        // second time would create another set of rows.
        var rows = Names.Select((name, row) => Lists.HighRow(new Toggle { Group = group, IsOn = row == 1 },
            new SceneObject("Portrait") { Place.Left(12, 0, 60, 60), new Image(Art.Of($"cards/portraits/{Portraits[row % Portraits.Length]}")) },
            Texts.Name(name, Letters.Display(22)).At(Place.AlongTop(32, y: 14, left: 86, right: 12)),
            Texts.Line(row % 2 == 0 ? "Online, in the menu" : "Playing solo", Letters.Note).At(Place.AlongTop(22, y: 46, left: 86, right: 12))));
        return Case("Scrolling list", 472, 100, 366, 670, Lists.Scrolling([.. rows]).With(group).At(Place.Fill(22, 68, 22, 22)));
    }

    private static SceneObject TabsAndProgress()
    {
        var focused = Tabs.Of(("Top 20", new Toggle()), ("Near you", new Toggle { IsOn = true }), ("Friends", new Toggle()));
        // The tabs are found by their labels, so a changed label has to be changed here as well.
        focused.transform.Find("Friends")!.gameObject.Posing(Mood.Focused);
        focused.transform.Find("Top 20")!.gameObject.Posing(Mood.Hovered);
        // Each of the three tabs takes 324 / 3 = 108. The note for the first stands at 33 and the
        // one for the third at 33 + 216 = 249.
        return Case("Tabs", 860, 100, 390, 670,
            Tabs.Of(("Top 20", new Toggle()), ("Near you", new Toggle()), ("Friends", new Toggle())).Sized(324).At(33, 76),
            focused.Sized(324).At(33, 142), Note("Hovered", 33, 208, 108, Alignment.Centre), Note("Focus", 249, 208, 108, Alignment.Centre),
            Title("Progress", 34, 244),
            Progress(300, new ProgressBar { Done = 11 / 21f }, "11"),
            Progress(342, new ProgressBar { Done = 11 / 21f, NewlyWon = 4 / 21f }, "15 <color=#a9741f>+4</color>"),
            Progress(384, new ProgressBar { Done = 9 / 21f, NewlyWon = 2 / 21f, IsOpponents = true }, "11 <color=#1d6570>+2</color>"),
            Progress(426, new ProgressBar(), "0"),
            Title("Spinner", 34, 486),
            Marks.Spinner().At(34, 546), Marks.Spinner(44).At(114, 554), Note("one tooth a tick", 186, 576));
    }

    /// <summary>
    /// The bars measure shares of 21 points, and Done leaves out what is newly won: 11 / 21 and 4 /
    /// 21 go with the text "15 +4". The text is passed in separately, so nothing keeps it in step
    /// with the bar.
    /// </summary>
    private static SceneObject Progress(float y, ProgressBar bar, string points) =>
        Marks.Progress(bar).Sized(246).At(34, y).With(Texts.Line(points, Letters.Display(21)).At(Place.Right(-90, 0, 72, 30)));
}
