/*
 * Puts the tally, the completed achievements and the dialog's open slots into one scrolling panel.
 * The constructor hands the dialog its slot renderers and its congratulations, which the dialog
 * then fills and shows itself. The completed rows belong to this class instead: Show fills them
 * from the list of achievements, and adds rows when it has too few.
 */
using offlineChallenges;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Rooms;
using Tricks.Skins;
using Vesk.utils.localization;
using vorn.src.challenges;

namespace Tricks.Solo;

/// <summary>The panel: under the tally what is done, and after it the dialog's slots with what is still to do.</summary>
internal sealed class AchievementList
{
    private readonly Label tally = Texts.Fitted("", Letters.Display(28), Alignment.Left);
    /// <summary>
    /// Grows to the largest number of completed achievements shown so far and never shrinks; rows
    /// beyond the present number are only hidden. Their order here is their order on screen.
    /// </summary>
    private readonly List<AchievementSlot> doneRows = [];
    private readonly SceneObject doneHeading = Heading("achievements.done", "tick");
    private readonly SceneObject openHeading = Heading("achievements.open", "trophy");
    private readonly ScrollView view;

    public AchievementList(GameChallengeDialogRenderer dialog, int slots)
    {
        dialog.ChallengeRenderers = [.. Enumerable.Range(0, slots).Select(_ => AchievementSlot.Build())];
        dialog.congratulations = Congratulations();
        // The order of the children is the order on screen. Show relies on it: it inserts
        // completed rows directly before the open heading, which keeps them between the two
        // headings and above the dialog's slots.
        var list = Lists.Scrolling([dialog.congratulations, doneHeading, openHeading, .. dialog.ChallengeRenderers.Select(slot => slot.gameObject)]);
        view = list.Get<ScrollView>()!;
        // A leaving slot shrinks to height 0, and spacing between rows would still leave a gap
        // where it was.
        view.Content!.Get<VerticalLayout>()!.Spacing = 0;
        Panel = new SceneObject("Achievements")
        {
            Room.PanelPlace(), new Panel(Surfaces.Panel),
            Marks.Icon("trophy", 36, Palette.BrassDark).At(44, 30),
            new SceneObject("Tally") { Place.AlongTop(44, y: 26, left: 104, right: 30), tally },
            Rule(Place.AlongTop(2, y: 80, left: 28, right: 28)),
            list.At(Place.Fill(20, 82, 16, 98)),
            Rule(Place.AlongBottom(2, y: 96, left: 28, right: 28)),
            Texts.Paragraph("achievements.note", Letters.Note, Alignment.Centre).Localized().At(Place.AlongBottom(74, y: 18, left: 28, right: 28)),
        };
    }

    public SceneObject Panel { get; }

    public ScrollBar Bar => view.VerticalBar!;

    public void ScrollToTop() => view.Content!.AnchoredPosition = Vector2.Zero;

    public void Show(IReadOnlyList<ChallengeDefinition> all)
    {
        var done = all.Where(achievement => achievement.LastCheckedProgressCompleted).ToList();
        // With 5 of 13 done both headings show. With none done neither does, since the list then
        // holds nothing but open slots, and with all 13 done only the first remains.
        tally.Text = L.LT("challenges.completed.some", done.Count, all.Count);
        (doneHeading.IsActive, openHeading.IsActive) = (done.Count > 0, done.Count > 0 && done.Count < all.Count);

        while (doneRows.Count < done.Count)
        {
            doneRows.Add(AchievementSlot.Build());
            // A new row is first added at the end. Taking the open heading's index then moves it
            // to just before that heading, which slides down by one, so the next new row lands
            // below this one.
            view.Content!.gameObject.Add(doneRows[^1].gameObject).transform.Index = openHeading.transform.Index;
        }
        foreach (var (index, row) in doneRows.Index())
        {
            row.gameObject.IsActive = index < done.Count;
            // Hidden rows keep their old content, which is overwritten before they show again.
            if (index < done.Count)
                row.Render(done[index]);
        }
    }

    private static SceneObject Heading(string key, string icon) => new(key)
    {
        new RectangleTransform(), LayoutElement.Fixed(height: 52), Texts.Heading(key, icon).Localized().At(Place.AlongBottom(36, y: 4, left: 19, right: 10)),
    };

    private static SceneObject Rule(RectangleTransform place) => new("Rule") { place, Parts.Coat(PanelLook.Plain(Palette.BrassDark.At(0.6f), Paints.Round)) };

    private static SceneObject Congratulations() => new SceneObject("Congratulations", active: false)
    {
        new RectangleTransform(), LayoutElement.Fixed(height: 104), Parts.Coat(Paints.Inked(Palette.Chosen, 16)),
        Texts.Line("achievements.all.title", Letters.Display(28), Alignment.Centre).At(Place.AlongTop(40, y: 18)),
        Texts.Line("achievements.all.note", Letters.Body, Alignment.Centre).At(Place.AlongTop(26, y: 58)),
    }.Localized();
}
