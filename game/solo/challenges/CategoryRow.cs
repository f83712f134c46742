/*
 * Shows one category of challenges as a row of the ladder and keeps it in step with progress,
 * saves and the current selection. Build makes the row and its three difficulty buttons; start
 * then finds the surrounding screen and listens to its selection, and modelChanged repaints the
 * row from its model. A click on the row only presses on to one of the buttons, and the highlight
 * follows from the selection. That highlight also serves as the record of whether the row is
 * chosen.
 */
using ravirorade.challenges;
using ravirorade.data;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Vesk;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.data;
using zyv.core.match;
using static ravirorade.utils.ZOVConstants;

namespace Tricks.Solo;

/// <summary>
/// A rung of the ladder: a category's portrait and name, how far the player has come in it, and a button for each of its challenges.
/// A click beside the buttons chooses the one that is next to be won.
/// </summary>
internal sealed class CategoryRow : Subscriber<ChallengeEntryMatchInitData>, IOnClick
{
    public const float Width = 520;
    public const float Height = 94;

    private const float PortraitSize = 70;
    private const float PortraitMiddle = 44;

    private static readonly PanelLook ChosenGround = Paints.Lined(Palette.Chosen, 16, Paints.Line(Palette.BrassDark, 1.4f));
    private static readonly PanelLook Chain = PanelLook.Plain(Colour.White);
    private static readonly Colour Faded = Palette.Hex(0x75694b);

    /// <summary>
    /// Build fills these parts before the row enters a scene; the other methods use them without a
    /// check.
    /// </summary>
    [Authored] private ChallengeBranchRenderer branch = null!;
    [Authored] private Panel highlight = null!;
    [Authored] private Panel link = null!;
    [Authored] private Image portrait = null!;
    [Authored] private Panel veil = null!;
    [Authored] private Label title = null!;
    [Authored] private Label note = null!;

    /// <summary>
    /// Found in start, and needed by modelChanged and WhatOpens, so start has to run before the
    /// first model is shown.
    /// </summary>
    private ChallengesSelectPromptBehaviour screen = null!;

    /// <summary>
    /// One saved game among the category's challenges is enough, whatever its difficulty.
    /// </summary>
    private bool HasSave => Model.Challenges.Values.Any(static challenge => Saves.GetSaveForGame(challenge.gameID!) is not null);

    private bool HasUnsaved => Model.Challenges.Values.Any(static challenge => Saves.IsUnsaved(challenge.gameID!));

    private static SaveMetaDataProvider Saves => Finder.FindOrThrow<SaveMetaDataProvider>();

    /// <summary>From the row's left edge to the middle of that difficulty's button.</summary>
    public static float ColumnOf(ChallengeDifficulties difficulty) => 316 + 78 * (int)difficulty;

    public static SceneObject Build()
    {
        var row = new CategoryRow
        {
            branch = new ChallengeBranchRenderer { initialChallengeGameID = ChallengeLadder.FirstGameID },
            highlight = Parts.Coat(ChosenGround),
            link = Parts.Coat(Chain),
            portrait = new Image { BlocksRays = false },
            veil = Parts.Coat(Surfaces.PortraitVeil),
            title = Texts.Fitted("", Letters.Display(22), Alignment.Left),
            note = Texts.Fitted("", Letters.Note, Alignment.Left),
        };
        var piece = new SceneObject("Category")
        {
            new SubscriptionProvider(), row.branch, row, new SubscriberNameRenderer { text = row.title }, new HitArea(),

            // It reaches to the next row's portrait, which covers its end.
            new SceneObject("Link") { Place.TopLeft(PortraitMiddle - 4, Height / 2, 8, Height), row.link },
            new SceneObject("Highlight") { Place.Fill(0, 6, 0, 6), row.highlight },
            new SceneObject("Portrait")
            {
                Place.Left(PortraitMiddle - PortraitSize / 2, 0, PortraitSize, PortraitSize), row.portrait,
                new SceneObject("Veil") { Place.Fill(-0.5f), row.veil },
            },
            new SceneObject("Name") { Place.TopLeft(92, 22, 192, 32), row.title },
            new SceneObject("Note") { Place.TopLeft(92, 52, 200, 24), row.note },
        };
        // The buttons can only be made now, because ButtonFor adds them to the finished piece. The
        // branch's easy, medium and hard places take Normal, Heroic and Legendary.
        row.branch.challengeEasy = ButtonFor(ChallengeDifficulties.Normal);
        row.branch.challengeMedium = ButtonFor(ChallengeDifficulties.Heroic);
        row.branch.challengeHard = ButtonFor(ChallengeDifficulties.Legendary);
        return piece.Sized(Width, Height);

        SubscriptionProvider ButtonFor(ChallengeDifficulties difficulty)
        {
            const float size = ChallengeButton.Size;
            // ColumnOf gives the middle of the button, while Place.Left wants its left edge, hence
            // half the size less.
            var button = ChallengeButton.Build(difficulty, row.branch).At(Place.Left(ColumnOf(difficulty) - size / 2, 0, size, size));
            // Add returns the button just added, so this is the button's own provider and not the
            // one that the row itself carries.
            return piece.Add(button).Get<SubscriptionProvider>()!;
        }
    }

    public void OnClick(PointerEventData pointer)
    {
        // Locked challenges drop out here. If all are locked the list is empty, and the click does
        // nothing.
        var open = Model.Challenges.Values.Where(challenge => !ProgressionData.Of(challenge).Locked).ToList();
        // Picks the first open challenge not yet won, in the model's order: with Normal won,
        // Heroic open and Legendary locked, that is Heroic. If all open ones are won it takes the
        // last of them. A row already highlighted ignores the click, so the player's own choice of
        // difficulty within it stays.
        if (pointer.Button == PointerButton.Left && !highlight.enabled && open.Count > 0)
            ButtonOf(open.Find(challenge => !ProgressionData.Of(challenge).Complete) ?? open[^1]).Select(pointer);
    }

    protected override void start()
    {
        screen = GetAbove<ChallengesSelectPromptBehaviour>()!;
        screen.Selection.OnSelectionChanged += ShowChoice;
    }

    protected override void modelChanged()
    {
        // The first challenge stands for the whole category: its picture is the portrait, its lock
        // greys the row, and its completion colours the link to the next row.
        var first = Model.Challenges.Values.First();
        var standing = ProgressionData.Of(first);
        portrait.Sprite = ChallengePicture.PortraitOf(first.clientMatchOptions!.ScenarioImage!);
        veil.enabled = standing.Locked;
        // The last row among its siblings has no next one to be linked to.
        link.enabled = transform.Parent!.Children[^1] != transform;
        link.Colour = standing.Complete ? Palette.Brass : Palette.Hex(0xcbb68c);
        (title.Colour, note.Colour) = standing.Locked ? (Faded, Faded) : (Palette.Ink, Palette.QuietInk);
        // The first case that holds wins: a locked row tells what opens it, then an unsaved game
        // goes before a saved one, and only a row with neither tells how many challenges are won.
        note.Text = standing.Locked ? WhatOpens(first) : HasUnsaved ? L.LT("challenges.underway.unsaved") : HasSave ? L.LT("challenges.underway") : HowFar();

        // The selection may have been made before this model arrived, so the highlight is worked
        // out again here. The next line depends on the result.
        ShowChoice(screen.Selection.Selected);
        if (highlight.enabled)
            FocusRank.MarkFirst(ButtonOf(screen.Selection.Selected!));
    }

    /// <summary>
    /// Selection changes can arrive while the row has no model yet, and then it counts as not
    /// chosen.
    /// </summary>
    private void ShowChoice(MatchInitData? chosen) => highlight.enabled = Model?.Challenges.Values.Contains(chosen) ?? false;

    private Button ButtonOf(MatchInitData challenge) => branch.ControlFor(ChallengeDifficultyData.Of(challenge))!.Get<Button>()!;

    /// <summary>
    /// The screen names the challenge that has to be won first, and the note gives only that
    /// challenge's category.
    /// </summary>
    private string WhatOpens(MatchInitData challenge) => L.LT("challenges.locked", L.LT(screen.WhatOpens(challenge).category));

    /// <summary>
    /// The case for all won must stand before the general one, which would match it too. With three
    /// challenges, 0 won reads as open, 2 as some and 3 as all.
    /// </summary>
    private string HowFar() => Model.Challenges.Values.Count(challenge => ProgressionData.Of(challenge).Complete) switch
    {
        0 => L.LT("challenges.open"),
        var won when won == Model.Challenges.Count => L.LT("challenges.completed.all"),
        var won => L.LT("challenges.completed.some", won, Model.Challenges.Count),
    };
}
