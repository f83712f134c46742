/*
 * Builds all the pages at once and puts them into one scene under a row of tabs. Pages come from
 * Exhibits inactive, and each tab's toggle switches its own page on or off. Prompts and
 * explanations get objects of their own beside the gallery.
 */
using Stage;
using Stage.Events;
using Stage.UI;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Skins;
using zyv.core.input.context;

namespace Tricks.Gallery;

/// <summary>Every finished piece in every state, on pages. All of them work: press, type, scroll, or steer with the arrows.</summary>
internal static class ControlGallery
{
    public static SceneObject[] Build()
    {
        // The tabs follow this order.
        SceneObject[] pages = [ButtonsPage.Build(), ValuesPage.Build(), ListsPage.Build(), SurfacesPage.Build(), LettersPage.Build(), IconsPage.Build()];
        return
        [
            new SceneObject("Gallery")
            {
                Design.Canvas(), new CanvasRayCaster(), Ground.Build(),
                new SceneObject("Pages")
                {
                    Place.Centre(Design.Size.X, Design.Size.Y), new CreateHeirarchicalInputContext(), pages,
                    Texts.Line("Controls", Letters.PanelTitle.In(Palette.Porcelain)).At(40, 18),
                    Tabs.Of([.. pages.Select(TabFor)]).At(Place.TopRight(30, 30, 780, 42)),
                },
            },
            Prompters.OfScene(),
            Explanations.OfScene(),
        ];
    }

    /// <summary>
    /// The page's name doubles as the label of its tab, so renaming a page renames the tab too.
    /// </summary>
    private static (string, Toggle) TabFor(SceneObject page) =>
        (page.Name, new Toggle().Calls(page, static (page, isOn) => page.IsActive = isOn));
}
