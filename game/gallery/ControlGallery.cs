/*
 * Builds the scene that Showpieces offers as "controls": one root for pointer events and one
 * canvas with the pieces on it. The events root is needed for the buttons to answer the pointer,
 * and the ray caster for the canvas to be hit. The button panel spans 50 to 850 across, so the
 * pieces that stand directly on the table begin at 900, clear of it.
 */
using Stage;
using Stage.Events;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using tricks.vesk.enums;

namespace Tricks.Gallery;

/// <summary>Every finished piece in every state.</summary>
internal static class ControlGallery
{
    public static SceneObject[] Build() =>
    [
        new SceneObject("Events") { new EventSystem(), new PlainInputModule() },
        new SceneObject("Gallery")
        {
            Design.Canvas(), new CanvasRayCaster(),
            Ground.Build(),
            new SceneObject("Buttons")
            {
                Place.TopLeft(50, 50, 800, 200), new Panel(Surfaces.Panel),
                Buttons.Brass("Next").At(30, 30), Buttons.Plain("Rules", icon: "rules").At(250, 34), Buttons.Danger("Resign").At(440, 34), Buttons.Round("close").At(640, 36),
                Buttons.Plain("Zurück zum Hauptmenü").At(30, 120),
            },
            Buttons.OnTable("Leave").At(900, 60), Buttons.RoundOnTable("settings").At(1080, 57),
            Chips.Of(TricksSuits.Bells, "Trump").At(900, 140),
            Bubbles.Prompt($"Follow with {Chips.InText(TricksSuits.Moons, "Moons")}"),
            new SceneObject("Plate") { Place.TopLeft(900, 220, 214, 74), new Panel(Surfaces.Plate), new Panel(Surfaces.PlateGlow) },
        },
    ];
}
