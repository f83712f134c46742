/*
 * Builds a settings dialog out of the game's own panels, sliders, switches and buttons, with
 * values that are only for show. The Dialog component sits on the panel itself and is created
 * first, because both closing buttons call it. The panel is returned inactive, so whoever places
 * it has to open it.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Gallery;

/// <summary>A panel that comes and goes over the gallery, put together as a screen of the game would be.</summary>
internal static class SampleDialog
{
    public static SceneObject Build(CanvasGroup behind)
    {
        // Needed by name twice: as the control of its row and as the dialog's First.
        var music = new Slider { Value = 0.5f };
        var dialog = new Dialog { Behind = behind, First = music };
        var piece = Panels.OverNight(Panels.Titled("Settings", close: Closing()).At(Place.Centre(520, 520)).With(
            Texts.Heading("Sound", "sound").Sized(440).At(40, 104),
            Setting("Music", 154, Sliders.WithNumber(music)),
            Setting("Mute all sound", 202, Toggles.Switch()),
            Texts.Heading("Picture", "settings").Sized(440).At(40, 268),
            Setting("Quality", 318, DropDowns.Of(["Low", "Medium", "High"])),
            Buttons.Brass("Done", Closing()).At(Place.Bottom(0, 44, 220, 54))));
        piece.IsActive = false;
        return piece.With(dialog);

        // Makes a new button on each call, as the title's cross and "Done" each need their own.
        // The dialog is passed as an argument, so the static lambda captures nothing.
        Button Closing() => new Button().Calls(dialog, static dialog => dialog.Close());
    }

    /// <summary>
    /// The label takes all spare width, which pushes the control to the right end of the row.
    /// </summary>
    private static SceneObject Setting(string name, float y, SceneObject control) => new(name)
    {
        Place.AlongTop(44, y, left: 40, right: 40), new HorizontalLayout { Alignment = Alignment.Left },
        Texts.Line(name, Letters.Label).With(LayoutElement.Flexible(width: 1)), control,
    };
}
