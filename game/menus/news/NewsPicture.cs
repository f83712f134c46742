using Stage;
using Stage.UI;
using Tricks.Look;
using tricks.vesk.enums;
using zyv.core.data;
using zyv.core.duzaRozuv;
using zyv.core.duzaRozuv.data;

namespace Tricks.Menus;

/// <summary>What a piece of news brings to be looked at; without that, the wheel of one of the suits, always of the same one.</summary>
internal sealed class NewsPicture : Subscriber<ZoreDeroTileBaseData>
{
    private static readonly string[] Suits = [.. Enum.GetNames<TricksSuits>().Except([nameof(TricksSuits.Invalid)])];

    [Authored] private Image ground = null!;
    [Authored] private Image wheel = null!;

    /// <summary>Fills its parent.</summary>
    public static SceneObject Build()
    {
        var (picture, brought) = (new NewsPicture { ground = Covering(), wheel = new Image { KeepsAspect = true, BlocksRays = false } }, Covering());
        var card = new SceneObject("Card", active: false) { Place.Fill(), picture.ground, new SceneObject("Wheel") { InTheMiddle(), picture.wheel } };
        return new SceneObject("News picture")
        {
            Place.Fill(), picture, card,
            new SceneObject("Brought") { Place.Fill(), brought, new ZoreDeroImageRenderer { image = brought, standIn = card } },
        };
    }

    protected override void modelChanged()
    {
        var suit = Suits[(uint)Model.GetTileHash() % Suits.Length];
        (ground.Sprite, wheel.Sprite) = (Art.Of($"cards/grounds/{suit}"), Art.Of($"cards/figures/{suit}"));
    }

    /// <summary>In its drawing the wheel stands low.</summary>
    private static RectangleTransform InTheMiddle()
    {
        var place = Place.Fill();
        (place.AnchorMin, place.AnchorMax) = (new Vector2(0, 0.11f), new Vector2(1, 1.21f));
        return place;
    }

    private static Image Covering() => new() { Covers = true, BlocksRays = false };
}
