/*
 * Builds the scene objects of an arrow and gives a ZELUArrow the handles to move them by. The
 * transforms, groups and emitter are created in the component's initializer and then placed into
 * the tree, so the component and the scene share the same instances. The hand (body, tail and tip)
 * hangs below rotationRoot and turns as one; the reticle stands outside it and keeps upright.
 */
using Stage;
using Stage.Effects;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;
using Tricks.Skins;
using Tricks.Table;
using zyv.core.ui;

namespace Tricks.Older;

/// <summary>Points from a card to its target like the hand of a clock. It goes below a canvas, and lies over all of it.</summary>
internal static class BrassArrow
{
    /// <summary>
    /// Both the drawn length of the body and the limit told to the component; the two must stay
    /// equal.
    /// </summary>
    private const float BodyLength = 512;

    /// <summary>
    /// Runs across the body's width, from light to dark, and so turns along with the hand.
    /// </summary>
    private static readonly Fill Shine = Fill.Linear(
        Vector2.Zero, Vector2.Right, new ColourStop(0, Palette.BrassLight), new ColourStop(0.5f, Palette.Brass), new ColourStop(1, Palette.Hex(0xc98a2c)));

    private static readonly PanelLook Body = Paints.Inked(Shine, radius: 0, line: 3);
    private static readonly PanelLook Hub = Paints.Lined(Palette.Lacquer, Paints.Round, Paints.Line(Palette.Ink, 13), Paints.Line(Palette.Brass, 7));
    private static readonly PanelLook Target = CardPlace.Dashed(fill: 0.16f, line: 1, Paints.Round);

    public static SceneObject Build()
    {
        var arrow = new ZELUArrow
        {
            arrowRoot = Place.Fill(),
            rotationRoot = Place.Centre(0, 0),
            headRoot = Place.Centre(0, 0),
            head = new CanvasGroup { BlocksRays = false },
            reticle = new CanvasGroup { BlocksRays = false },
            reticleEmitter = new Particles(Sparkles.Glow),
            bodyMask = Place.Centre(40, 0).WithPivot(0.5f, 0),
            maxUnstrestchedBodyLength = BodyLength,
            tailGroup = new CanvasGroup { BlocksRays = false },
        };
        return new SceneObject("Arrow")
        {
            Place.Fill(), arrow,
            new SceneObject("Shown")
            {
                arrow.arrowRoot,
                new SceneObject("Reticle")
                {
                    Place.Centre(104, 104), arrow.reticle, new Panel(Target) { BlocksRays = false },
                    new SceneObject("Glow") { Place.Centre(0, 0), arrow.reticleEmitter },
                },
                new SceneObject("Hand")
                {
                    arrow.rotationRoot,
                    new SceneObject("Cut")
                    {
                        arrow.bodyMask, new Mask(), new SceneObject("Body") { Place.Bottom(0, 0, 14, BodyLength), new Panel(Body) { BlocksRays = false } },
                    },
                    new SceneObject("Tail") { Place.Centre(38, 38), arrow.tailGroup, new Panel(Hub) { BlocksRays = false } },
                    new SceneObject("Tip") { arrow.headRoot, arrow.head, new SceneObject { Place.Centre(66, 124, 0, 62), Parts.Picture("table/arrow-head") } },
                },
            },
        };
    }
}
