/*
 * Builds the scene objects of a stepper and wires them to its component. Of hands the stepper its
 * caption, beads and two arrow buttons, then the choices, and lays them out over a pill; Arrow
 * makes the disc around each button. A press on a disc calls Step with -1 or 1, and the stepper
 * itself then updates caption and beads.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using static Tricks.Skins.Paints;

namespace Tricks.Skins;

/// <summary>A pill with the words of a <see cref="Stepper"/>'s choice, a bead for each choice, and a brass disc at either end.</summary>
internal static class Steppers
{
    private const float Height = 58;
    /// <summary>
    /// Leaves 5 above and 5 below a disc: 58 - 48 = 10.
    /// </summary>
    private const float DiscSize = Height - 10;

    private static readonly PanelLook Pill = Inked(Paper, Round, 2.2f);
    private static readonly PanelLook Disc = Inked(BrassFill, Round, 2.2f);
    private static readonly PanelLook DiscHovered = Inked(LitBrass, Round, 2.2f);
    private static readonly PanelLook DiscPressed = Inked(PressedBrass, Round, 2.2f);

    public static SceneObject Of(string[] choices, Stepper? stepper = null)
    {
        var skin = new Skin();
        stepper ??= new Stepper();
        (stepper.Caption, stepper.Beads) = (Texts.Fitted("", Letters.Display(24)), new Beads());
        stepper.Previous = new InnerButton().Calls(stepper, -1, static (stepper, step) => stepper.Step(step));
        stepper.Next = new InnerButton().Calls(stepper, 1, static (stepper, step) => stepper.Step(step));
        // Set after caption and beads, because the setter writes the current choice into both.
        stepper.Choices = choices;

        // Silent but for keys, since each arrow brings its own sounds for the pointer.
        return Parts.SilentControl("Stepper", stepper, skin,
                new SceneObject("Pill") { Parts.Coat(Pill) },
                new SceneObject("Words") { Place.Fill(Height, 0, Height, 10), stepper.Caption },
                new SceneObject("Beads") { Place.AlongBottom(8, y: 5, left: Height, right: Height), stepper.Beads },
                Arrow("previous", stepper.Previous, Place.Left(5, 0, DiscSize, DiscSize)),
                Arrow("next", stepper.Next, Place.Right(5, 0, DiscSize, DiscSize)))
            .With(Parts.SoundsOfKeys()).With(Parts.Focus(skin, RoundRing)).Sized(Height * 5, Height);
    }

    private static SceneObject Arrow(string icon, Button button, RectangleTransform place)
    {
        var face = Place.Fill();
        // This skin follows the arrow's button, not the stepper. Only the face shrinks; the hit
        // area outside it keeps its size.
        var skin = new Skin().Grows(Mood.Pressed, face, 0.92f);
        return new SceneObject(icon)
        {
            place, new HitArea(), button, skin, Parts.Sounds(),
            new SceneObject("Face")
            {
                face, skin.Coats(Disc, (Mood.Hovered, DiscHovered), (Mood.Pressed, DiscPressed)),
                new SceneObject("Icon") { Place.Centre(DiscSize * 0.6f, DiscSize * 0.6f), Parts.Icon(icon, Palette.Ink) },
            },
        };
    }
}
