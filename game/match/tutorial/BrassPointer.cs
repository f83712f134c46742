using marro;
using obel.drisk;
using ravirorade.match.tutorial;
using Stage;
using Stage.Animation;
using Tricks.Look;
using Tricks.Motion;
using Tricks.Table;
using zyv.core.prefabs.implementations.byflavor;

namespace Tricks.Matches;

/// <summary>The rig that swings over the one card that a lesson allows. It holds nobody up, and goes at once.</summary>
internal static class BrassPointer
{
    /// <summary>From the card's upper edge to its middle: its tip is still clear of a card that rises under the pointer.</summary>
    private const float Height = 66;

    /// <summary>From the card's middle to its index strip: the rest may lie under its neighbour.</summary>
    private const float ToIndex = -48;

    public static void Register() => Assets.Register($"{CardFlights.Folder}/{TutorialEffects.DoinkerFXName}", Build, TutorialEffects.DoinkerFXName);

    private static SceneObject Build()
    {
        var drawing = new Sprite(Art.Of("controls/lesson-pointer").Texture) { PixelsPerUnit = 1 };
        return new SceneObject(TutorialEffects.DoinkerFXName)
        {
            new PrefabByFlavorMetadata(), new ObelRenderAnimator(),
            new Animator { Controller = AnimatorController.Playing(new Clip().At(0).Call<ObelRenderAnimator>(static rig => rig.Event_Unblock())) },
            new SceneObject("Root")
            {
                new ObelRenderRoot(), new TransformBlendRootModule { positionEndBlend = 1, rotationEndBlend = 1, scaleEndBlend = 1 },
                new SceneObject("Above the card")
                {
                    new Transform { LocalPosition = new Vector3(ToIndex, CardLook.Size.Y / 2 + Height, 0) },
                    new SceneObject("Pointer")
                    {
                        new SpriteRenderer { Picture = drawing, SortingOrder = TableLayers.Hinted }, new Animator { Controller = Motions.LessonPointer },
                    },
                },
            },
        };
    }
}
