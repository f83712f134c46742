/*
 * Registers the rule pages as assets and builds the prompt that shows them, with the contents, a
 * scrolling page and buttons for turning. Register runs at the start and must come first, because
 * Build requires the pages by the names given there. A click on a row, a turning button or an
 * arrow key asks RulesPromptBehaviour for a page by name; its onPageShown then moves the Bookmark,
 * which marks the row and sets title and number. The Bookmark's place is the one record of the
 * open page, and it counts on the rows having the order of RulesPages.All.
 */
using ravirorade.settings;
using Stage;
using Stage.Events;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;
using tricks.match;
using Vesk.utils.localization;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.behaviours;
using zyv.core.ui.prompt.prompts;

[assembly: RunAtStart(typeof(RulesTemplate), nameof(RulesTemplate.Register))]

namespace Tricks.Menus;

/// <summary>The open rule book, the same in the menus and at the table: its contents on the left, one of the <see cref="RulesPages"/> on the right.</summary>
internal static class RulesTemplate
{
    public const float ListLeft = 30;
    public const float ListWidth = 236;
    /// <summary>
    /// With the row 3 lower than its step, fifteen rows end at 104 + 14 × 41 + 38 = 716, within the
    /// panel's 744. A sixteenth would end at 757 and stick out.
    /// </summary>
    public const float RowStep = 41;
    public const float PageLeft = 310;
    public const float Top = 104;
    /// <summary>
    /// Lies between the contents, which end at 30 + 236 = 266, and the pages, which begin at 310.
    /// </summary>
    private const float Spine = 284;

    private static readonly PanelLook SpineLine = PanelLook.Plain(Palette.BrassDark.At(0.6f), Paints.Round);

    public static void Register()
    {
        // The loop variable is new for each page, so each lambda keeps its own. The page is built
        // when the asset is asked for, not here.
        foreach (var page in RulesPages.All)
            Assets.Register(AssetOf(page), () => page.Build().Named(page.Name));
        Templates.For<FlavoredDismissablePrompt>(Build, PromptFlavors.Rules);
    }

    /// <summary>The name of the template that <see cref="Register"/> makes of a page.</summary>
    public static string AssetOf(RulesPage page) => $"Rules/{page.Name}";

    private static SceneObject Build()
    {
        var closing = new DismissablePromptBehaviour();
        var close = closing.Dismissing();
        var sheet = Lists.Scrolling().At(Place.Fill(PageLeft - 8, Top - 8, 14, 16)).Its(out ScrollView view);

        // Where a language needs more room than a page has, keys must be able to scroll.
        view.VerticalBar!.Navigation = new Navigation(NavigationMode.Horizontal);

        var book = new RulesPromptBehaviour
        {
            pages = Array.ConvertAll(RulesPages.All, static page =>
                new RulesPromptBehaviour.NamedSection { Name = page.Name, Prefab = Assets.Require<SceneObject>(AssetOf(page)) }),
            contentsAnchor = view.Content!,
            contentsScrollRect = view,
        };
        // Kept in the order of the pages, since the bookmark uses one index for both.
        var rows = RulesPages.All.Select((page, index) => Row(book, page).At(ListLeft, Top + index * RowStep)).ToArray();
        var title = Texts.Line("", Letters.Display(34)).Named("Page title").At(Place.AlongTop(56, y: 30, left: PageLeft, right: 280));
        var number = Texts.Line("", Letters.Text(16, FontWeight.Medium).In(Palette.QuietInk), Alignment.Centre).At(Place.TopRight(142, 32, 88, 42));
        var bookmark = new Bookmark
        {
            Book = book,
            Rows = Array.ConvertAll(rows, static row => row.Get<ListRow>()!),
            Title = title.Get<Label>()!,
            Number = number.Get<Label>()!,
        };
        // The bookmark follows what the book has shown, not what was clicked, so rows, arrows and
        // turning buttons needn't tell it anything.
        book.onPageShown.Call(bookmark, static (bookmark, page) => bookmark.MoveTo(page));
        // Done in a second pass: the bookmark needs the finished rows, and these components need
        // the bookmark.
        foreach (var row in rows)
            row.Add(new ArrowsTurnPages { Bookmark = bookmark });

        // Since left and right turn the pages, the rest of the book lies above the first row.
        var next = Turner(bookmark, "next", pages: 1, x: 100);
        // Explicit navigation looks for no neighbours by itself, so the way down has to be named
        // along with the way up. This needs at least two pages.
        rows[0].Get<Button>()!.Navigation = new Navigation(NavigationMode.Explicit) { Up = next.Get<Button>(), Down = rows[1].Get<Button>() };

        var panel = OpenBook(close).With(rows).With(
            Texts.Line("rules.challenge", Letters.Text(15, FontWeight.SemiBold).In(Palette.Danger)).Localized()
                .At(Place.AlongTop(22, y: 78, left: PageLeft, right: 30)).With(new OnlyInChallenge()),
            title, sheet, Turner(bookmark, "previous", pages: -1, x: 230), number, next);
        return Frames.Panel(panel, first: rows[0].Get<Button>(), back: close).With(closing, book, bookmark, new PanelCrossFade(), new LeavesNothingBehind());
    }

    /// <summary>Two empty pages.</summary>
    public static SceneObject OpenBook(Button close) => Panels.Titled("settings.rules", close).Localized().Sized(1190, 744)
        .With(new SceneObject("Spine") { Place.AlongLeft(2, x: Spine, top: 36, bottom: 36), Parts.Coat(SpineLine) });

    /// <summary>
    /// Vertical navigation leaves left and right free for turning pages. An emblem ends at 20 + 34
    /// = 54, so the title begins at 62 beside one and at 14 without.
    /// </summary>
    private static SceneObject Row(RulesPromptBehaviour book, RulesPage page)
    {
        var button = new Button { Navigation = new Navigation(NavigationMode.Vertical) }.Calls(book, page.Name, static (book, page) => book.Event_SwapPage(page));
        var words = Texts.Line(page.TitleKey, Letters.Display(19)).Localized().At(Place.Fill(page.Emblem is null ? 14 : 62, 0, 8, 0));
        SceneObject[] content = page.Emblem is null ? [words] : [new SceneObject("Emblem") { Place.Left(20, 0, 34, 34), Parts.Picture(page.Emblem) }, words];
        return Lists.Row(button, content).Named(page.Name).Sized(ListWidth, RowStep - 3);
    }

    /// <summary>
    /// The step wraps round in Bookmark.Turn, where the added row count keeps the index from going
    /// negative: back from the first of 15 pages is (0 - 1 + 15) % 15 = 14, the last. Measured from
    /// the right, next covers 100 to 142 and previous begins at 230, which leaves exactly the 88 of
    /// the page number between them.
    /// </summary>
    private static SceneObject Turner(Bookmark bookmark, string icon, int pages, float x) =>
        Buttons.Round(icon, new Button().Calls(bookmark, pages, static (bookmark, pages) => bookmark.Turn(pages)))
            .Named(icon).At(Place.TopRight(x, 32, 42, 42));

    /// <summary>The pages take megabytes as pixels and as objects, and are seldom read twice.</summary>
    private sealed class LeavesNothingBehind : Component, IOnDestroyed
    {
        public void OnDestroyed() => Redraw.RequestAndForgetEarlier();
    }

    /// <summary>On each row of the contents, along which the focus goes with the pages.</summary>
    private sealed class ArrowsTurnPages : Component, IOnMove
    {
        [Authored]
        public Bookmark Bookmark { get; init; } = null!;

        public void OnMove(MoveEventData move)
        {
            // Up and down are left to the button's own navigation.
            if (move.Direction is not (MoveDirection.Left or MoveDirection.Right))
                return;
            Bookmark.Turn(move.Direction == MoveDirection.Left ? -1 : 1);
            // Must come after the turn, because Row reads the place that the turn has changed;
            // before it, the focus would stay on the old row.
            Bookmark.Row.Get<Button>()!.Select(move);
            move.Use();
        }
    }

    private sealed class OnlyInChallenge : Component, IOnStarted
    {
        /// <summary>
        /// Without match options, as TryFind may return null, the pattern fails and the line is
        /// hidden too.
        /// </summary>
        public void OnStarted() => gameObject.IsActive = MatchOptions.TryFind() is { IsChallenge: true };
    }

    /// <summary>Tells which page is open, however the reader came there.</summary>
    private sealed class Bookmark : Component
    {
        /// <summary>
        /// Index into both Rows and RulesPages.All. It starts at the first page, and MoveTo alone
        /// changes it.
        /// </summary>
        private int place;

        [Authored]
        public RulesPromptBehaviour Book { get; init; } = null!;

        [Authored]
        public ListRow[] Rows { get; init; } = [];

        [Authored]
        public Label Title { get; init; } = null!;

        [Authored]
        public Label Number { get; init; } = null!;

        public ListRow Row => Rows[place];

        /// <summary>
        /// Takes the mark from the old row before place changes, or that row couldn't be found any
        /// more. The name must be one from RulesPages.All, since FindIndex gives -1 for others and
        /// that is no valid index. Readers count from 1, hence place + 1.
        /// </summary>
        public void MoveTo(string name)
        {
            Rows[place].IsChosen = false;
            place = Array.FindIndex(RulesPages.All, page => page.Name == name);
            Rows[place].IsChosen = true;
            (Title.Text, Number.Text) = (L.LT(RulesPages.All[place].TitleKey), L.LT("rules.page", place + 1, Rows.Length));
        }

        /// <summary>After the last page comes the first.</summary>
        public void Turn(int pages) => Book.Event_SwapPage(RulesPages.All[(place + pages + Rows.Length) % Rows.Length].Name);
    }
}
