/*
 * Builds the pressable tile for a piece of news and switches it between two shapes. Build makes an
 * alert band and a picture tile under one provider, each with its own button, skin and renderers.
 * When the model changes, modelChanged shows one and hides the other. NewsPages reads IsAlert and
 * Size to place the tile, and WordsByShape then fits the picture tile's words to the room that it
 * got.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using zyv.core.data;
using zyv.core.duzaRozuv;
using zyv.core.duzaRozuv.data;
using zyv.core.duzaRozuv.messages;

namespace Tricks.Menus;

/// <summary>One piece of news, to be pressed: an alert is a band, everything else a picture above words.</summary>
internal sealed class NewsTile : Subscriber<ZoreDeroTypeData>
{
    [Authored] private SceneObject alert = null!;
    [Authored] private SceneObject news = null!;
    /// <summary>
    /// Null leaves the choice to the feed's layout.
    /// </summary>
    [Authored] private NewsSize? size;

    /// <summary>
    /// False as well while there is no model, so an empty tile counts as ordinary news.
    /// </summary>
    public bool IsAlert => Model is { IsAlert: true };

    /// <summary>Unless the template says otherwise, by the feed's layout.</summary>
    public NewsSize Size => size ?? (Data?.TryGetOne<ZoreDeroTileBaseData>()?.Layout == DuzaRozuvProvider.layoutRectangle ? NewsSize.Large : NewsSize.Small);

    /// <summary>An inactive prototype.</summary>
    /// <param name="press">Makes a button that opens the tile's page.</param>
    /// <param name="flag">The key of a word on the picture's corner.</param>
    public static SubscriptionProvider Build(Func<SubscriptionProvider, Button> press, NewsSize? size = null, string? flag = null)
    {
        var provider = new SubscriptionProvider();
        var picture = Panels.NewsTile(NewsPicture.Build(), "", "", flag).Localized();
        WordsByShape.On(picture);
        var tile = new NewsTile { size = size, alert = Pressable(Panels.Alert("", ""), radius: 20), news = Pressable(picture, radius: 18) };
        // Nothing needs the object by name: the caller reaches it through the provider that it now
        // carries.
        _ = new SceneObject("Tile", active: false) { Place.Fill(), provider, tile, tile.alert, tile.news };
        return provider;

        SceneObject Pressable(SceneObject panel, float radius)
        {
            // Both panels must have the title as their first label and the text as their second.
            // The line that WordsByShape adds to the picture tile comes after these and so doesn't
            // shift them.
            var labels = panel.GetAllBelow<Label>().ToArray();
            labels[0].gameObject.Add(new DuzaRozuvNameRenderer());
            labels[1].gameObject.Add(new DuzaRozuvDescriptionRenderer());
            labels[1].Truncates = true;

            // The skin and the panel share this place. Pressing moves the panel down by 3, while
            // the control around it has a place of its own and stays where it is.
            var (skin, place) = (new Skin(), Place.Fill());
            skin.Moves(Mood.Pressed, place, down: 3);
            panel.At(place).With(new SceneObject("Light") { skin.Coat(Mood.Hovered, Paints.Lined(null, radius, Paints.Line(Palette.Brass, 4, inside: 3))) });
            var button = press(provider);
            var control = Parts.Control(panel.Name, button, skin, panel).At(Place.Fill());
            FocusRank.MarkFirst(button);
            return control.With(Parts.Focus(skin, Paints.FocusRing(radius))).With(new DoubleClickGuard.Guarded());
        }
    }

    protected override void modelChanged()
    {
        base.modelChanged();
        (alert.IsActive, news.IsActive) = (IsAlert, !IsAlert);
    }

    /// <summary>The larger the tile, the more it says.</summary>
    private sealed class WordsByShape : Element, IOnStarted, IOnResized
    {
        /// <summary>
        /// Serves for width and height alike. On a page 628 high a small tile has 302 and stays
        /// below it, a tall one exceeds it.
        /// </summary>
        private const float Small = 400;
        /// <summary>
        /// Matters where alerts take from the page. One alert leaves 628 - 108 = 520, so a small
        /// tile is 248 high, and 0.43 of that is 106.6, just under this.
        /// </summary>
        private const float LeastForWords = 107;

        [Authored] private Label title = null!;
        [Authored] private Label text = null!;
        [Authored] private SceneObject more = null!;

        /// <summary>
        /// Call it before the tile is wrapped in its button; the tile's first two labels must be
        /// title and text.
        /// </summary>
        public static void On(SceneObject tile)
        {
            var labels = tile.GetAllBelow<Label>().ToArray();
            var more = Texts.Line("news.more", Letters.Text(16, FontWeight.SemiBold).In(Paints.Teal)).Localized().At(Place.AlongBottom(24, y: 16, left: 20, right: 20));
            tile.With(more).With(new WordsByShape { title = labels[0], text = labels[1], more = more });
        }

        /// <summary>
        /// Sets the shape once at the start, without waiting for a change of size.
        /// </summary>
        public void OnStarted() => OnResized();

        /// <summary>
        /// Needs a RoomForWords on the same object, whose height it sets.
        /// </summary>
        public void OnResized()
        {
            var (isWide, isHigh) = (Rectangle.Width > Small, Rectangle.Height > Small);

            // In a wide tile the same words take fewer lines.
            Get<RoomForWords>()!.Height = Math.Max(LeastForWords, Rectangle.Height * (isWide ? 0.36f : 0.43f));
            title.FontSize = isWide ? 30 : Letters.Heading.Size;
            // In a high tile the text ends 46 above the bottom, because the line for more reaches
            // from 16 to 40. Otherwise that line is hidden and 10 are enough.
            text.Rectangle.SetOffsets(new Vector2(20, isHigh ? 46 : 10), new Vector2(-20, isWide ? -56 : -48));
            more.IsActive = isHigh;
        }
    }
}
