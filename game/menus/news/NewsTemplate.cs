/*
 * Registers at start how a DuzarozuvPrompt is built: a room with a title, a way back and a
 * scrolled list of news. The builder gives the behaviour a tile prototype and a notice for an
 * empty feed, and Screen then places both. Screen takes its parts from outside, so it also works
 * with other prototypes and without a notice. NewsPages, on the scrolled object, does the layout
 * of the tiles.
 */
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Rooms;
using Tricks.Skins;
using zyv.core.data;
using zyv.core.util;

[assembly: RunAtStart(typeof(NewsTemplate), nameof(NewsTemplate.Register))]

namespace Tricks.Menus;

/// <summary>All news in a room of its own. What doesn't fit on a page slides away behind the rail.</summary>
internal static class NewsTemplate
{
    private const float Left = 56;
    private const float Top = 96;
    private const float Width = 1168;
    /// <summary>
    /// NewsPages divides this among two rows with gaps of 24. A single page without alerts has a
    /// row step of (628 + 24) / 2 = 326, so a small tile is 302 high and a tall one 628.
    /// </summary>
    private const float PageHeight = 628;

    public static void Register() => Templates.For<DuzarozuvPrompt>(static () =>
    {
        var news = new DuzarozuvPromptBehaviour { noAlertText = Nothing() };
        // NewsTile.Build asks for a button twice, for the alert and for the picture. Either one
        // hands the tile's provider to the behaviour, which learns from it what was pressed.
        news.tilePrototype = NewsTile.Build(tile => new Button().Calls(news, tile, static (news, tile) => news.Event_SelectZoredero(tile)));
        var back = new Button().Calls(news, static news => news.Event_Dismiss());
        // Screen places the notice and the prototype, so both must be set on the behaviour by now.
        return Frames.Menu(Screen(back, news.noAlertText, news.tilePrototype), back: back).With(news);
    });

    /// <summary>Also for the older screens.</summary>
    /// <param name="tiles">Prototypes, whose copies are laid out beside them.</param>
    public static SceneObject Screen(Button back, SceneObject? instead, params SubscriptionProvider[] tiles)
    {
        var pages = new SceneObject("Pages")
        {
            new RectangleTransform(), new NewsPages { PageHeight = PageHeight, Padding = new Border { Bottom = 24 } }, new VersionedParentTransform(),
            tiles.Select(static tile => tile.gameObject),
        };
        // The window starts 8 above and left of the pages' nominal place and is 40 higher than a
        // page, while NewsPages still reckons with PageHeight itself.
        var frame = Room.Frame(
            Room.Title("news.title", back).Localized(), Lists.Scrolling(pages).At(Place.TopLeft(Left - 8, Top - 8, Width + 34, PageHeight + 40)));
        if (instead is not null)
            frame.Add(instead);
        return new SceneObject("News") { Place.Fill(), Room.Bare(), frame };
    }

    /// <summary>For a feed without any.</summary>
    private static SceneObject Nothing() => new("Nothing", active: false)
    {
        Place.Centre(520, 340), new Panel(Surfaces.Panel), EmptyList.Build("BellsSwan", "news.none"),
    };
}
