/*
 * Builds the dialogs for lists of news and for alerts, and registers the picture that alerts fall
 * back on. A list has a template tile and one page; pressing a tile asks the page to show that
 * tile's content. An alert uses its whole prompt box as the template instead. The page is hidden
 * by its animator while staying active, so KeysWhileOpen switches its input on and off by the
 * animator's flag.
 */
using lib.duzarozuv;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Motion;
using Tricks.Older;
using Tricks.Prompts;
using Tricks.Skins;
using zyv.core.data;
using zyv.core.duzaRozuv;
using zyv.core.duzaRozuv.messages;
using zyv.core.input.context;

[assembly: RunAtStart(typeof(NewsDialogs), nameof(NewsDialogs.Register))]

namespace Tricks.Older;

/// <summary>The older lists of news, whose tiles open a page within the list, and the older alert.</summary>
internal static class NewsDialogs
{
    /// <summary>Above it the drawing is empty.</summary>
    private static readonly Rect AreaOfWheel = new(23, 0, 204, 204);

    /// <summary>
    /// Runs at start through the assembly attribute. Only the recipe is registered here; the sprite
    /// is cut from the drawing when the recipe is run.
    /// </summary>
    public static void Register() =>
        Assets.Register(ZoreDeroAlertImageRenderer.FallbackPath, static () => new Sprite(Art.Of("cards/figures/Bells").Texture, AreaOfWheel));

    /// <param name="dialog">Says which tiles it lists.</param>
    public static SceneObject List(DuzaRozuvTilesDialogRenderer dialog)
    {
        // The page comes before the tile, whose button needs it. Its parameter must be the same
        // flag that KeysWhileOpen reads.
        var (back, page) = (dialog.GoingBack(), new ShowDuzaRozuvNewsSubpage { subpageParam = Motions.Visible });
        dialog.tileTemplate = Tile(page);
        return Frames.Menu(NewsTemplate.Screen(back, instead: null, dialog.tileTemplate), back: back).For(dialog).With(page).With(Page(page));
    }

    public static SceneObject Alert(DuzaRozuvAlertDialogRenderer dialog)
    {
        var ok = dialog.GoingBack();
        var panel = PromptWords.Box(out var title, out var message, Buttons.Brass("common.dialog.ok", ok).Localized());
        title.gameObject.Add(new DuzaRozuvNameRenderer());
        message.gameObject.Add(new DuzaRozuvDescriptionRenderer());
        // The provider is put on the panel itself, above the title and the message, so their
        // renderers lie below the template they belong to.
        panel.Add(dialog.tileTemplate = new SubscriptionProvider());
        panel.With(AlertPicture().Its(out ZoreDeroAlertImageRenderer picture));
        // The box already has its title and message, and With adds the picture after them, so it
        // has to be moved to the top.
        picture.transform.MoveFirst();

        var published = new SceneObject("Published", active: false) { new RectangleTransform(), LayoutElement.Fixed(height: 280) };
        panel.With(published).With(new DuzaRozuvPrefabLoader { container = published });
        // Takes over the index of the group that holds the OK button, which pushes that group
        // down. If the buttons were at 3, the published part is now at 3 and the buttons at 4.
        // This needs the button's parent to be a direct child of the panel.
        published.transform.Index = ok.transform.Parent!.Index;
        return Frames.Panel(panel, first: ok, back: ok).EnterPresses(ok).For(dialog);
    }

    /// <summary>The one that was published for the alert, or else a bell.</summary>
    private static SceneObject AlertPicture()
    {
        var picture = new Image { KeepsAspect = true, BlocksRays = false };
        return new SceneObject("Picture") { new RectangleTransform(), picture, LayoutElement.Fixed(height: 120), new ZoreDeroAlertImageRenderer { image = picture } };
    }

    /// <summary>It is marked as new until it has been opened.</summary>
    private static SubscriptionProvider Tile(ShowZoreDeroNews page)
    {
        var (isNew, report) = (new ZoreDeroNewTileBehaviour(), new SendZoreDeroTileAnalytics { displayType = SendZoreDeroTileAnalytics.displayTypeLanding });
        // Build hands the unfinished tile to this function, so the button can pass it on when
        // pressed. One press opens the page, marks the tile as seen and reports the click, in that
        // order.
        var tile = NewsTile.Build(
            tile => new Button().Calls(page, tile, static (page, tile) => page.AttemptShowSubpage(tile))
                .Calls(isNew, static isNew => isNew.Event_ZoreDeroTileSeen()).Calls(report, static report => report.Event_SendTileClickedAnalytics()),
            flag: "older.news.new");
        // The flag is found by its name in the tile's template, inactive parts included. If that
        // part were renamed there, First would throw here.
        var flag = tile.gameObject.GetAllBelow<Transform>(includeInactive: true).First(static part => part.Name == "Flag").gameObject;
        isNew.isNewTile.Call(flag, static (flag, isNew) => flag.IsActive = isNew);
        tile.gameObject.With(isNew, report);
        return tile;
    }

    private static SceneObject Page(ShowDuzaRozuvNewsSubpage page)
    {
        var (url, link) = (new DuzaRozuvURLRenderer(), new DuzaRozuVubpageLinkController());
        var button = new Button().Calls(url, static url => url.Event_OnClick());
        var close = new Button().Calls(page, static page => page.HideSubpage());
        page.subpage = new SubscriptionProvider();
        var panel = NewsDetailsTemplate.Panel(page.subpage, button, close).Its(out Label words);
        // The text is a key, so it has to be set before the label is localized.
        words.Text = "duzarozuv.link";
        words.gameObject.Localized();
        // The link button is shown only for news with a link and is hidden again for news without
        // one.
        link.hasURLLink.Call(button, static (button, hasLink) => button.gameObject.IsActive = hasLink);
        page.subpage.gameObject.With(url, link);

        // Pictures that come after its start are unknown to it.
        page.subpage.gameObject.IsActive = false;

        var frame = Frames.Panel(panel, first: button, back: close).With(new KeysWhileOpen()).Its(out CreateInputContext keys);
        // The page gets the frame's own animator, so the flag that opens it is the one
        // KeysWhileOpen looks at on the same object.
        page.subpageAnim = frame.Get<Animator>();
        keys.UpdateContextLayer(OlderDialogs.Layer, combineLayers: false);
        // Nothing is open yet, so the keys start switched off, and the first Unblock signal after
        // opening turns them on.
        keys.enabled = false;
        return frame;
    }

    /// <summary>The page stays active, unseen, and must not take the keys meanwhile.</summary>
    private sealed class KeysWhileOpen : Component, IHearsSignals
    {
        public void HearSignal(string signal)
        {
            // Unblock comes up in both directions, so the flag decides: true after opening gives
            // the page the keys, false after closing takes them away. Other signals change
            // nothing. Both components must be on this object.
            if (signal == Signals.Unblock)
                Get<CreateInputContext>()!.enabled = Get<Animator>()!.GetBool(Motions.Visible);
        }
    }
}
