/*
 * Adds to an open table what it needs to show previews of its cards. AddPreviews puts a
 * WylInstantiator on a canvas before the table's camera, and gives each card on the playmat a
 * collider view and a reference to one shared content. BuildContent makes that content around a
 * CardText, which fills copies of the block from BuildBlock, and FaceOfCard chooses the block's
 * picture. The cards are gathered once, so the mirror must have its playmat and cards before the
 * call.
 */
using marro;
using ravirorade.wyl;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tests.table.previews;

/// <summary>What a game adds to its table so that a card that is held shows its power on a plate.</summary>
internal static class PreviewScene
{
    public const string Power = "If she is the <b>only Witch</b> in the trick, she counts as trump, even against <sprite name=\"Moons\">.";

    private const float FaceHeight = 252;

    /// <summary>On a canvas before the table's camera, so that a unit is a pixel of the design.</summary>
    public static WylInstantiator AddPreviews(this SmallTable table)
    {
        // One object in two roles: the instantiator's container and the place of the "Container"
        // object below. They have to stay the same instance.
        var place = Place.Centre(0, 0);
        var instantiator = new WylInstantiator
        {
            container = place,
            wylViewPrefab = new SceneObject("Preview") { Place.Centre(0, 0), new UnitView() }.Get<UnitView>()!,
            offset = new Vector2(12, 12),
        };
        new SceneObject("Previews")
        {
            new Canvas { Mode = CanvasMode.Camera, Camera = table.Camera, PlaneDistance = 1, ReferenceSize = new Vector2(1280, 800) },
            new SceneObject("Container") { place, instantiator },
        }.EnterScene();

        var content = BuildContent();
        // The playmat's children are piles and theirs are cards. A card that joins later gets no
        // preview.
        foreach (var card in table.Mirror.Playmat!.Children.SelectMany(pile => pile.Children))
        {
            var view = table.Card(card.EntityName!).gameObject;
            view.Add(new WylParameters { WylPrefab = content });
            view.Add(new WylColliderView());
        }
        return instantiator;
    }

    private static WylText BuildContent()
    {
        var area = Place.Centre(200, 0);
        var text = new CardText
        {
            container = area,
            EntityView = new EntityView(),
            Colliders = new WylColliderView(),
            tipViewPrefab = BuildBlock(),
            inlineIcons = Markup.Icons,
        };
        _ = new SceneObject("Content")
        {
            Place.Centre(0, 0), text.EntityView, text, text.Colliders, new BoxCollider { enabled = false }, new SceneObject("Area") { area },
        };
        return text;
    }

    private static WylTextView BuildBlock()
    {
        var label = new Label("", Letters.Text(15.5f).In(Palette.Porcelain)) { BlocksRays = false };
        // The margin is 252 + 26 = 278, that is 10 more than the 268 at which the text is placed.
        var block = new WylTextView { container = Place.Top(0, 0, 200, 0), label = label, margin = FaceHeight + 26 };
        _ = new SceneObject("Block")
        {
            block.container, block, Parts.Coat(Surfaces.TextPlate), new PoolableItem(),
            new SceneObject("Face") { Place.Top(0, 10, FaceHeight / 7 * 5, FaceHeight), new Image { BlocksRays = false }, new FaceOfCard() },
            new SceneObject("Text") { Place.AlongTop(0, FaceHeight + 16, 14, 14), label },
        };
        return block;
    }

    private sealed class CardText : WylText
    {
        protected override bool setText()
        {
            // Moons9 gets the text and true, Hat7 an empty text and false, so tests meet both
            // kinds of card.
            mainText = getTipSource()!.EntityName!.EndsWith('9') ? Power : "";
            return mainText != "";
        }
    }

    private sealed class FaceOfCard : Observer
    {
        /// <summary>
        /// For Moons9 this loads cards/faces/Moons9. The name comes from the parent's data, and
        /// without a parent or data the path ends after the slash.
        /// </summary>
        public override void DirtyUpdate() => Get<Image>()!.Sprite = Assets.Load<Sprite>($"cards/faces/{parent?.data?.EntityName}");
    }
}
