/*
 * Draws the banner of a challenge from the name of its image. Build makes five blank images,
 * places them and keeps them in the fields; dirtyUpdate then looks the name up in Casts and
 * changes only their sprites. PortraitOf reads the same table for callers that want the medallion
 * figure's portrait alone. Sprites are found by path, so the names in Casts must match the art
 * under cards/.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using tricks.vesk.enums;
using zyv.core.data;

namespace Tricks.Solo;

/// <summary>A challenge's banner: two figures face each other on the grounds of their suits, with the challenge's medallion between them.</summary>
internal sealed class ChallengePicture : VersionedSubscriber<ImageLookup>
{
    /// <summary>
    /// Used by both the window's mask and the rim, so that the line follows the corners the mask
    /// cuts.
    /// </summary>
    private const float Radius = 14;

    private static readonly PanelLook Rim = Paints.Lined(null, Radius, Paints.Line(Palette.Ink, 3));

    /// <summary>By the picture's name in the set-up. The medallion of a category's first challenge stands for the whole category.</summary>
    private static readonly Dictionary<string, (string Left, string Medallion, string Right)> Casts = new()
    {
        ["Challenge01"] = ("MoonsQuorl", "MoonsSwan", "KeysQuorl"),
        ["Challenge02"] = ("KeysSwan", "MoonsQuorl", "MoonsSwan"),
        ["Challenge03"] = ("MoonsWoodcutter", "MoonsTreasure", "KeysWoodcutter"),
        ["Challenge04"] = ("BellsSwan", "BellsQuorl", "KeysSwan"),
        ["Challenge05"] = ("BellsQuorl", "BellsSwan", "MoonsMonarch"),
        ["Challenge06"] = ("BellsSwan", "BellsWitch", "MoonsWitch"),
        ["Challenge07"] = ("BellsWoodcutter", "BellsMonarch", "KeysWoodcutter"),
        ["Challenge08"] = ("BellsMonarch", "BellsWoodcutter", "KeysWitch"),
        ["Challenge09"] = ("BellsMonarch", "KeysMonarch", "MoonsMonarch"),
        ["Challenge10"] = ("BellsGift", "KeysTreasure", "MoonsGift"),
        ["Challenge11"] = ("KeysWoodcutter", "BellsTreasure", "MoonsTreasure"),
        ["Challenge12"] = ("BellsTreasure", "MoonsTreasure", "KeysTreasure"),
        ["Challenge13"] = ("HatQuorl", "HatWoodcutter", "BellsQuorl"),
        ["Challenge14"] = ("HatMonarch", "HatSwan", "MoonsWitch"),
        ["Challenge15"] = ("Keys", "MoonsWitch", "Bells"),
        ["Challenge16"] = ("Moons", "KeysWitch", "Hat"),
    };

    [Authored] private Image leftGround = null!;
    [Authored] private Image leftFigure = null!;
    [Authored] private Image rightGround = null!;
    [Authored] private Image rightFigure = null!;
    [Authored] private Image medallion = null!;

    public static Vector2 Size => new(536, 180);

    public static Sprite PortraitOf(string name) => Art.Of($"cards/portraits/{Casts[name].Medallion}");

    public static SceneObject Build()
    {
        var picture = new ChallengePicture { leftGround = Blank(), leftFigure = Blank(), rightGround = Blank(), rightFigure = Blank(), medallion = Blank() };
        return new SceneObject("Picture")
        {
            picture,
            new SceneObject("Window")
            {
                Place.Fill(), new Mask { Radius = Radius },
                Half(picture.leftGround, picture.leftFigure, side: -1), Half(picture.rightGround, picture.rightFigure, side: 1),
            },
            new SceneObject("Seam") { Place.Centre(3, Size.Y), Parts.Coat(PanelLook.Plain(Palette.Ink)) },
            new SceneObject("Medallion") { Place.Centre(136, 136), picture.medallion },
            new SceneObject("Rim") { Place.Fill(), Parts.Coat(Rim) },
        }.Sized(Size.X, Size.Y);
    }

    protected override void dirtyUpdate()
    {
        // The keys have the form of ChallengeLadder's Scenario, such as Challenge07, which the
        // ladder stores as the scenario image. A name that is null or not in Casts throws here, so
        // a new step in the ladder needs its own entry.
        var cast = Casts[Model.ImageName!];
        (leftGround.Sprite, leftFigure.Sprite) = Standing(cast.Left);
        (rightGround.Sprite, rightFigure.Sprite) = Standing(cast.Right);
        medallion.Sprite = Art.Of($"cards/medallions/{cast.Medallion}");
    }

    /// <summary>
    /// The suit whose name begins the figure's name picks the ground: MoonsSwan stands on Moons. A
    /// bare suit such as Keys names both ground and figure. If no suit matches, First throws.
    /// </summary>
    private static (Sprite Ground, Sprite Figure) Standing(string figure) =>
        (Art.Of($"cards/grounds/{Enum.GetNames<TricksSuits>().First(figure.StartsWith)}"), Art.Of($"cards/figures/{figure}"));

    private static Image Blank() => new() { BlocksRays = false };

    /// <summary>The right one is the left one's mirror image.</summary>
    private static SceneObject Half(Image ground, Image figure, int side)
    {
        // Each half is 536 / 2 = 268 wide and its middle lies 536 / 4 = 134 from the banner's, so
        // the two meet at the seam.
        var place = Place.Centre(Size.X / 2, Size.Y, side * Size.X / 4, 0);
        // Side 1 gives a scale of -1, side -1 a scale of 1. Ground and figure both belong to this
        // object, so the figure's offset of -24 is mirrored along with the art.
        place.LocalScale = new Vector3(-side, 1, 1);
        return new SceneObject("Half") { place, ground, new SceneObject("Figure") { Place.Bottom(-24, -2, 150, 182), figure } };
    }
}
