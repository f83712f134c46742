/*
 * Lays out the page of buttons: a grid of kinds against moods, a set of special cases, the buttons
 * meant for the table, and chips, marks and an explained button. The grid and the table rows both
 * run over the shared list of states, so a state added there appears in both, and the layout must
 * have room for it. Positions are fixed numbers, mostly worked out from the middle of a row.
 * PretendedWork gives one button something to wait for.
 */
using System.Collections;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using tricks.vesk.enums;
using static Tricks.Gallery.Exhibits;

namespace Tricks.Gallery;

internal static class ButtonsPage
{
    public static SceneObject Build() => Page("Buttons", [AllStates(), Variants(), .. OnTheTable(), .. ExplainedAndMarks()]);

    /// <summary>
    /// Headings and rows both take their x from ColumnAt, which keeps each name above its buttons.
    /// </summary>
    private static SceneObject AllStates() => Case("Buttons", 30, 100, 860, 424,
    [
        .. States.Select((state, column) => Note(state.Name, ColumnAt(column), 44, 116, Alignment.Centre)),
        .. RowOf("Main action", 106, () => Buttons.Brass("Next").Sized(116)),
        .. RowOf("All others", 184, () => Buttons.Plain("Rules").Sized(116)),
        .. RowOf("Danger", 258, () => Buttons.Danger("Resign").Sized(116)),
        .. RowOf("Round", 328, () => Buttons.Round("close")),
        Note("One brass button a screen. A disabled button loses its lower edge. Rest on it to read why.", 34, 386, 790),
    ]);

    /// <summary>
    /// The left edge of a column 116 wide. The five states start at 148, 288, 428, 568 and 708, so
    /// the last one ends at 824, inside the case of 860.
    /// </summary>
    private static float ColumnAt(int column) => 148 + column * 140;

    /// <summary>
    /// Takes a function and not a finished button, because every column needs a button of its own.
    /// Here y is the middle of the row, so the label of height 24 starts at y - 12.
    /// </summary>
    private static IEnumerable<SceneObject> RowOf(string name, float y, Func<SceneObject> build)
    {
        yield return Texts.Line(name, Letters.Text(15, FontWeight.Medium)).At(Place.TopLeft(34, y - 12, 110, 24));
        foreach (var (column, (_, mood)) in States.Index())
        {
            var button = build().Posing(mood).Its(out RectangleTransform place);
            // Centres the button in its column: one 116 wide is not shifted, one 48 wide would
            // move 34 to the right. Its height is halved likewise, so pieces of different size
            // share one middle line.
            yield return button.At(ColumnAt(column) + (116 - place.Width) / 2, y - place.Height / 2);
        }
    }

    private static SceneObject Variants()
    {
        var waiting = Buttons.Brass("Signing in").ThatCanWait().Its(out Waiting always);
        // Nothing sets this back, so the button shows its waiting state for as long as the page is
        // open.
        always.IsWaiting = true;
        // Made before the button because the button's call refers to it. It is then added to that
        // same button, where it finds the Waiting that ThatCanWait provides.
        var pretence = new PretendedWork();
        return Case("More of them", 30, 552, 860, 218,
            waiting.Sized(204).At(34, 72),
            Buttons.Plain("Press and wait", new Button().Calls(pretence, static work => work.Begin()), "save")
                .Sized(220).ThatCanWait().With(pretence).At(274, 76),
            Buttons.Danger("Quit", icon: "leave").At(518, 76),
            Buttons.RoundBrass("tick").At(716, 78),
            Buttons.Round("trash").At(776, 78),
            Buttons.Plain("Zurück zur Übersicht").Sized(204).At(34, 146),
            Note("A label too long shrinks to fit", 274, 170, 240),
            Buttons.Link("Forgot your password?").At(570, 154));
    }

    private static IEnumerable<SceneObject> OnTheTable()
    {
        yield return TitleOnTable("On the table", 930, 100);
        foreach (var (row, (name, mood)) in States.Index())
        {
            // The middle of the row: 170 for the first state, 422 for the fifth. Both buttons are
            // lifted from it by their own offset, and the note takes it as it is.
            var y = 170 + row * 63;
            yield return Buttons.OnTable("Leave").Sized(140).Posing(mood).At(930, y - 21);
            yield return Buttons.RoundOnTable("settings").Posing(mood).At(1090, y - 24);
            yield return NoteOnTable(name, 1160, y, 100);
        }
        yield return Buttons.RoundOnTable("chat").With(Marks.Dot()).At(930, 472);
        // Badges with one digit and with two show how the mark copes with a wider number.
        yield return Buttons.RoundOnTable("friends").With(Badge.Of(3)).At(1010, 472);
        yield return Buttons.RoundOnTable("news").With(Badge.Of(12)).At(1090, 472);
        yield return NoteOnTable("Badges", 1160, 496, 100);
    }

    /// <summary>
    /// The notes beside the icons take their middle, 740 + 26 / 2 = 753.
    /// </summary>
    private static SceneObject[] ExplainedAndMarks() =>
    [
        Buttons.Brass("Start").Sized(150, 50).Posing(Mood.Disabled).Explained("Wait until a second\nplayer has joined.").At(1010, 618),
        Chips.Of(TricksSuits.Bells, "Bells").At(930, 694),
        Chips.Of(TricksSuits.Keys, "Keys").At(1036, 694),
        Chips.Of(TricksSuits.Moons, "Moons").At(1140, 694),
        Chips.Of(TricksSuits.Hat, "Hats").At(930, 738),
        Marks.Icon("you", 26).At(1036, 740), NoteOnTable("you", 1070, 753),
        Marks.Icon("opponent", 26).At(1140, 740), NoteOnTable("opponent", 1174, 753, 100),
    ];

    private sealed class PretendedWork : Component
    {
        /// <summary>
        /// Requires a Waiting on the same object.
        /// </summary>
        public void Begin() => StartRoutine(Work(Get<Waiting>()!));

        /// <summary>
        /// Switches the button to waiting, holds it there for two seconds and releases it.
        /// </summary>
        private static IEnumerator Work(Waiting button)
        {
            button.IsWaiting = true;
            yield return Wait.Seconds(2);
            button.IsWaiting = false;
        }
    }
}
