/*
 * Builds rows for the ranking in two kinds: one to be copied in the list, and one for the player's
 * own place. Both get their columns from Lay, which hands out the changing pieces as RankPieces.
 * Filled then attaches the renderers that write into those pieces, and a provider on the same
 * object to feed them. InList stops before that, for callers who fill the pieces themselves.
 */
using ravirorade.menus;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using zyv.core.data;

namespace Tricks.Menus;

/// <summary>A player's place, figure, name and points, side by side.</summary>
internal static class RankRow
{
    public const float Height = 58;

    private static readonly PanelLook Hairline = PanelLook.Plain(Palette.BrassDark.At(0.35f));
    private static readonly PanelLook OwnGround = Paints.Lined(Palette.Chosen, 12, Paints.Line(Palette.BrassDark, 1.4f));
    private static readonly PanelLook OwnPlate = Paints.Inked(Palette.Chosen, 18);

    /// <summary>For the list. The player's own is marked.</summary>
    public static SubscriptionProvider Build() => Filled(InList(out var pieces, out var highlight), pieces, highlight);

    /// <summary>For the player's own place, which stays in sight below the list.</summary>
    public static SubscriptionProvider BuildOwn()
    {
        // The plate is always there in this row, so the star alone serves as the highlight.
        var star = Star();
        return Filled(Lay(star, Letters.Display(21), out var pieces).With(Parts.Coat(OwnPlate)), pieces, star);
    }

    /// <summary>A row of the list for whoever fills it in.</summary>
    /// <param name="highlight">Marks the player's own.</param>
    public static SceneObject InList(out RankPieces pieces, out SceneObject highlight)
    {
        // Ground and star are one object, so that a single switch marks the row or clears it.
        highlight = new SceneObject("Own") { Place.Fill(2), Parts.Coat(OwnGround), Star() };
        return Lay(highlight, Letters.Text(17, FontWeight.Medium), out pieces)
            .With(new SceneObject("Hairline") { Place.AlongBottom(1.2f, y: 0, 10, 10), Parts.Coat(Hairline) }).Sized(480, Height);
    }

    /// <summary>
    /// Covers 10 to 30 from the left. The column of the place starts at 28, but its number is set
    /// to the right and so keeps clear.
    /// </summary>
    private static SceneObject Star() => Marks.Icon("power", 20, Palette.BrassDark).At(Place.Left(10, 0, 20, 20));

    /// <summary>
    /// The highlight is placed before the columns, so that its ground lies behind them.
    /// </summary>
    private static SceneObject Lay(SceneObject highlight, TextStyle nameStyle, out RankPieces pieces)
    {
        var portrait = new Image { BlocksRays = false };
        var name = Texts.Name("", nameStyle).Its(out Label label);
        pieces = new RankPieces(Texts.Fitted("", Letters.Display(20), Alignment.Right), portrait, label, Texts.Fitted("", Letters.Display(20), Alignment.Right));
        // From the left, the place covers 28 to 68, the portrait 80 to 122, and the name starts at
        // 138. The points take 88 + 14 = 102 from the right and the name stops at 108, so a long
        // name can't run into them. Change one column and its neighbours must follow.
        return new SceneObject("Rank")
        {
            new RectangleTransform(), highlight,
            new SceneObject("Place") { Place.AlongLeft(40, x: 28), pieces.Rank },
            new SceneObject("Portrait") { Place.Left(80, 0, 42, 42), portrait },
            name.At(Place.Fill(138, 0, 108, 0)),
            new SceneObject("Points") { Place.AlongRight(88, x: 14), pieces.Score },
        };
    }

    /// <summary>
    /// Expects pieces and highlight from the same row, since the renderers write straight into
    /// them.
    /// </summary>
    private static SubscriptionProvider Filled(SceneObject row, RankPieces pieces, SceneObject highlight)
    {
        pieces.Name.gameObject.Add(new SubscriberNameRenderer { text = pieces.Name });
        return row.With(
            new LeaderboardRankRenderer { rank = pieces.Rank, score = pieces.Score, highlight = highlight }, new Portrait { figure = pieces.Portrait })
            .Add<SubscriptionProvider>();
    }

    /// <summary>
    /// Chooses the figure by the player's name alone, again whenever that data changes. The name
    /// must not be null by then.
    /// </summary>
    private sealed class Portrait : VersionedSubscriber<NameLookup>
    {
        [Authored] public Image figure = null!;

        protected override void dirtyUpdate() => figure.Sprite = Portraits.Small(Model.Name!);
    }
}

/// <summary>What is different in each <see cref="RankRow"/>.</summary>
internal readonly record struct RankPieces(Label Rank, Image Portrait, Label Name, Label Score);
