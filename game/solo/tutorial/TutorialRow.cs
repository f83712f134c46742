/*
 * Builds one inactive row that the screen copies for its tutorials, with the button, the discs and
 * the texts all fed from the row's own SubscriptionProvider. When its progression data changes, a
 * row works out its number and whether it is next from the siblings above it, so the order in the
 * tree is the order of the tutorials.
 */
using ravirorade.data;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using zyv.core.data;

namespace Tricks.Solo;

/// <summary>One tutorial of the list: its number, or a tick on brass once it is complete, then its title and what it teaches.</summary>
internal sealed class TutorialRow : Subscriber<ProgressionData>
{
    /// <summary>
    /// Clear of the disc, which starts at 16 and is 46 wide, so ends at 62.
    /// </summary>
    private const float WordsLeft = 76;

    [Authored] private TutorialSelectPromptBehaviour screen = null!;
    [Authored] private Label number = null!;
    [Authored] private SceneObject tick = null!;

    /// <summary>
    /// Read at the moment of the click, so the provider must have its data by then.
    /// </summary>
    private DataComposition Entry => Get<SubscriptionProvider>()!.Data!;

    /// <summary>Inactive, for the screen to copy.</summary>
    public static SceneObject Build(TutorialSelectPromptBehaviour screen)
    {
        var row = new TutorialRow
        {
            screen = screen,
            number = Texts.Fitted("", Letters.Display(22)),
            tick = Disc("Complete", Palette.Brass, Marks.Icon("tick", 26, Palette.Ink).At(Place.Centre(26, 26))),
        };
        var title = new SubscriberNameRenderer { text = Texts.Fitted("", Letters.Display(22), Alignment.Left) };
        var piece = Lists.HighRow(
            new Button().Calls(row, static row => row.screen.Event_Play(row.Entry)),
            Disc("Number", Palette.Porcelain, new SceneObject("Words") { Place.Fill(), row.number }), row.tick,
            new SceneObject("Title") { Place.AlongTop(32, y: 14, left: WordsLeft, right: 12), title.text, title },
            Texts.Line("", Letters.Note).At(Place.AlongTop(24, y: 46, left: WordsLeft, right: 12)).With(new SubscriberDescriptionRenderer()));
        piece.IsActive = false;
        return piece.With(new SubscriptionProvider(), row);
    }

    protected override void modelChanged()
    {
        // Siblings without a provider or data drop out, as OfType skips nulls, so they don't use
        // up a number. With two tutorials above, this row shows 3.
        var before = transform.Parent!.Children.TakeWhile(sibling => sibling != transform)
            .Select(sibling => sibling.Get<SubscriptionProvider>()?.Data?.GetOne<ProgressionData>()).OfType<ProgressionData>().ToList();
        (number.Text, tick.IsActive) = ($"{before.Count + 1}", Model.Complete);

        // True for one row at most: the first that isn't complete. With the first done and two
        // open, the second is next, and the third isn't because the second is unfinished. An empty
        // list passes the test, so an unfinished first row qualifies.
        var isNext = !Model.Complete && before.TrueForAll(earlier => earlier.Complete);
        if (isNext)
            FocusRank.MarkFirst(Get<Button>()!);
    }

    private static SceneObject Disc(string name, Colour colour, SceneObject content) =>
        new(name) { Place.Left(16, 0, 46, 46), Parts.Coat(Paints.Inked(colour, Paints.Round)), content };
}
