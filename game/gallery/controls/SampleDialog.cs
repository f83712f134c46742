using Stage;
using Stage.Animation;
using Stage.Events;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;
using Tricks.Skins;

namespace Tricks.Gallery;

/// <summary>A panel that comes and goes over the gallery, put together as a screen of the game would be.</summary>
internal sealed class SampleDialog(CanvasGroup behind) : Component, IHearsSignals, IOnCancel
{
    private SceneObject? opener;

    private Animator Animator => Get<Animator>()!;

    public static SceneObject Build(CanvasGroup behind)
    {
        var dialog = new SampleDialog(behind);
        var piece = Panels.OverNight(Panels.Titled("Settings", close: Closing()).At(Place.Centre(520, 520)).With(
            Texts.Heading("Sound", "sound").Sized(440).At(40, 104),
            Setting("Music", 154, Sliders.WithNumber(new Slider { Value = 0.5f })),
            Setting("Mute all sound", 202, Toggles.Switch()),
            Texts.Heading("Picture", "settings").Sized(440).At(40, 268),
            Setting("Quality", 318, DropDowns.Of(["Low", "Medium", "High"])),
            Buttons.Brass("Done", Closing()).At(Place.Bottom(0, 44, 220, 54))));
        piece.IsActive = false;
        return piece.With(dialog);

        Button Closing() => new Button().Calls(dialog, static dialog => dialog.Close());
    }

    public void Open()
    {
        opener = EventSystem.Current?.Selected;
        (gameObject.IsActive, behind.Interactable) = (true, false);
        Animator.SetBool(Motions.Visible, true);
        GetBelow<Slider>()!.Select();
    }

    public void Close()
    {
        behind.Interactable = true;
        Animator.SetBool(Motions.Visible, false);
        EventSystem.Current?.Select(opener);
    }

    public void OnCancel(EventData cancel) => Close();

    // Keys would still reach the controls of a panel that is merely invisible.
    public void HearSignal(string signal)
    {
        if (signal == Signals.Hidden)
            gameObject.IsActive = false;
    }

    private static SceneObject Setting(string name, float y, SceneObject control) => new(name)
    {
        Place.AlongTop(44, y, left: 40, right: 40), new HorizontalLayout { Alignment = Alignment.Left },
        Texts.Line(name, Letters.Label).With(LayoutElement.Flexible(width: 1)), control,
    };
}
