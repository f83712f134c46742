/*
 * Shows a piece of published content as a tile with a picture, two texts and a link. Register puts
 * Build into the assets under the class's name at the start; Build makes a tile with a stock
 * picture, and Take later fills it from the content. The two localizers and the link are
 * components on the tile's own parts, so Take changes only them and the picture.
 */
using localization;
using marro;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Skins;

[assembly: RunAtStart(typeof(BroadcastTile), nameof(BroadcastTile.Register))]

namespace Tricks.Menus;

/// <summary>The panel that published content can fill: a picture above words, and the way to a web page. It fills its parent.</summary>
internal sealed class BroadcastTile : Component, IBundledPanel
{
    private const float WordsHeight = 176;

    [Authored] private Image picture = null!;
    [Authored] private GlxLocalizer title = null!;
    [Authored] private GlxLocalizer text = null!;
    [Authored] private URLObjectBehaviour link = null!;

    public static void Register() => Assets.Register(nameof(BroadcastTile), Build);

    /// <summary>
    /// Copes with partial content. Without a sprite the present picture stays, be it the stock one
    /// or that of an earlier call.
    /// </summary>
    public void Take(PanelContent content, Sprite? sprite)
    {
        title.locKey = content.Words?.GetValueOrDefault("title") ?? "";
        text.locKey = content.Words?.GetValueOrDefault("text") ?? "";
        picture.Sprite = sprite ?? picture.Sprite;
        link.url = content.Link;
        // The link component sits on the "more" button, so this hides the whole button when there
        // is no address to open.
        link.gameObject.IsActive = !string.IsNullOrEmpty(content.Link);
    }

    private static SceneObject Build()
    {
        var tile = new BroadcastTile
        {
            picture = new Image { Sprite = Art.Of("cards/grounds/Keys"), Covers = true, BlocksRays = false },
            title = new GlxLocalizer(),
            text = new GlxLocalizer(),
            link = new URLObjectBehaviour(),
        };
        var panel = Panels.NewsTile(new SceneObject("Picture") { Place.Fill(), tile.picture }, "", "", wordsHeight: WordsHeight);
        // Relies on NewsTile making the title's label before the text's. The "more" button is
        // added only later, so its label isn't among these.
        var words = panel.GetAllBelow<Label>();
        words[0].gameObject.Add(tile.title);
        words[1].gameObject.Add(tile.text);
        // Raises the lower edge of the text above the link, which reaches from 12 to 12 + 32 = 44
        // and so has 8 to spare. The left edge stays as it was.
        words[1].Rectangle.OffsetMin = words[1].Rectangle.OffsetMin with { Y = 52 };

        var more = Buttons.Link("news.more", new Button().Calls(tile.link, static link => link.Event_OpenURL())).Localized().Its(out Label moreWords);
        moreWords.Alignment = Alignment.Left;
        return panel.At(Place.Fill()).Named(nameof(BroadcastTile)).With(tile).With(more.With(tile.link).At(Place.BottomLeft(10, 12, 160, 32)));
    }
}
