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
    public static SubscriptionProvider Build()
    {
        var ground = new SceneObject("Own") { Place.Fill(2), Parts.Coat(OwnGround), Star() };
        return Build(ground, Letters.Text(17, FontWeight.Medium)).With(new SceneObject("Hairline") { Place.AlongBottom(1.2f, y: 0, 10, 10), Parts.Coat(Hairline) })
            .Sized(480, Height).Get<SubscriptionProvider>()!;
    }

    /// <summary>For the player's own place, which stays in sight below the list.</summary>
    public static SubscriptionProvider BuildOwn() => Build(Star(), Letters.Display(21)).With(Parts.Coat(OwnPlate)).Get<SubscriptionProvider>()!;

    private static SceneObject Star() => Marks.Icon("power", 20, Palette.BrassDark).At(Place.Left(10, 0, 20, 20));

    private static SceneObject Build(SceneObject highlight, TextStyle nameStyle)
    {
        var place = new LeaderboardRankRenderer
        {
            rank = Texts.Fitted("", Letters.Display(20), Alignment.Right),
            score = Texts.Fitted("", Letters.Display(20), Alignment.Right),
            highlight = highlight,
        };
        var portrait = new Portrait { figure = new Image { BlocksRays = false } };
        return new SceneObject("Rank")
        {
            new RectangleTransform(), new SubscriptionProvider(), place, portrait, highlight,
            new SceneObject("Place") { Place.AlongLeft(40, x: 28), place.rank },
            new SceneObject("Portrait") { Place.Left(80, 0, 42, 42), portrait.figure },
            Texts.Name("", nameStyle).Its(out Label name).At(Place.Fill(138, 0, 108, 0)).With(new SubscriberNameRenderer { text = name }),
            new SceneObject("Points") { Place.AlongRight(88, x: 14), place.score },
        };
    }

    private sealed class Portrait : VersionedSubscriber<NameLookup>
    {
        [Authored] public Image figure = null!;

        protected override void dirtyUpdate() => figure.Sprite = Portraits.Small(Model.Name!);
    }
}
