/*
 * Builds a rule book with its contents on the left and one scrolled page on the right. For each
 * entry of RulesPages.All, Section puts an inactive object into the viewport, and
 * TableOfContentsView gets the list of sections, a row to copy and a place for the rows.
 * Activating a section's object makes its Page fetch the content the first time and write the
 * heading every time. Links finds a section by name when a word in the text refers to it.
 */
using ravirorade.settings;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;
using Vesk.utils.localization;
using vorn.src.menus;

namespace Tricks.Older;

/// <summary>The rule book with the pages of its twin, which are only written when somebody turns to them.</summary>
internal static class RulesScreen
{
    public static SceneObject Build()
    {
        var dialog = new RulesDialog();
        var close = dialog.GoingBack();
        var contents = new TableOfContentsView { rowPrefab = Row() };
        // The height is given as 0 because the fitter takes it from the rows, which are put in
        // later.
        var rows = new SceneObject("Contents")
        {
            Place.TopLeft(RulesTemplate.ListLeft, RulesTemplate.Top, RulesTemplate.ListWidth, 0),
            new VerticalLayout { Spacing = 3 }, new ContentFitter { Height = Fit.Preferred },
        };
        contents.rowContainer = rows.transform;
        var sheet = Lists.Scrolling().At(Place.Fill(RulesTemplate.PageLeft - 8, RulesTemplate.Top - 8, 14, 16)).Its(out contents.scrollRect);
        var links = new Links { Contents = contents };
        var title = Texts.Line("", Letters.Display(34)).At(Place.AlongTop(56, y: 30, left: RulesTemplate.PageLeft, right: 100)).Its(out Label heading);
        // The order of the pages becomes the order of the sections. The scroll area must exist by
        // now, since its viewport is the parent of the pages.
        foreach (var page in RulesPages.All)
            contents.sections.Add(Section(page, heading, contents.scrollRect.Viewport.gameObject));
        return Frames.Panel(RulesTemplate.OpenBook(close).With(rows, title, sheet.With(links)), back: close).For(dialog).With(contents);
    }

    /// <summary>
    /// The row is 3 lower than RowStep, and the layout of the list adds a spacing of 3, so rows
    /// repeat at exactly RowStep.
    /// </summary>
    private static TOCSectionRow Row()
    {
        var row = new TOCSectionRow { button = new Button(), Animator = new Animator { Controller = ChosenRow.Motion } };
        row.button.Calls(row, static row => row.SetCurrentSection());
        var words = Texts.Line("", Letters.Display(19)).Its(out row.label).At(Place.Fill(14, 0, 8, 0));
        Lists.Row(row.button, words).Sized(RulesTemplate.ListWidth, RulesTemplate.RowStep - 3).With(row, row.Animator);
        FocusRank.MarkFirst(row.button);
        return row;
    }

    private static TOCSection Section(RulesPage page, Label heading, SceneObject viewport)
    {
        var section = new TOCSection { label = page.TitleKey };
        // The object starts inactive so that its page is not copied until it is opened. It bears
        // the page's name, and Links depends on that to find the section.
        viewport.Add(new SceneObject(page.Name, active: false)
        {
            Place.AlongTop(0), new VerticalLayout(), new ContentFitter { Height = Fit.Preferred }, section, new Page { Asset = RulesTemplate.AssetOf(page), TitleKey = page.TitleKey, Heading = heading },
        });
        return section;
    }

    /// <summary>Copies its page when it is first opened.</summary>
    private sealed class Page : Component, IOnCreated, IOnActivated
    {
        [Authored] public string Asset { get; init; } = "";
        [Authored] public string TitleKey { get; init; } = "";
        [Authored] public Label Heading { get; init; } = null!;

        public void OnCreated() => Assets.Require<SceneObject>(Asset).Copy(transform);

        /// <summary>
        /// The heading is one label shared by the pages, so it is written at each activation and
        /// not only at the first.
        /// </summary>
        public void OnActivated() => Heading.Text = L.LT(TitleKey);
    }

    /// <summary>Leads from a word on one page to the page about it.</summary>
    private sealed class Links : Component, IRulesPages
    {
        [Authored] public TableOfContentsView Contents { get; init; } = null!;

        /// <summary>
        /// The name must match exactly. If no section has it, Find gives null and the current page
        /// stays open.
        /// </summary>
        public void Event_SwapPage(string newPage) => Contents.sections.Find(section => section.Name == newPage)?.MakeCurrentSection();
    }
}
