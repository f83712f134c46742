/*
 * Builds a slider from a track, a wheel and a number at the right. The slider moves its Filling
 * and Handle, while the skin only grows the wheel inside the handle and lights its focus ring. The
 * number is refreshed by the slider's onChanged and whenever its object is activated.
 */
using Stage;
using Stage.UI;
using Tricks.Look;

namespace Tricks.Skins;

/// <summary>A brass wheel that runs along a groove.</summary>
internal static class Sliders
{
    private const float Knob = 40;
    private const float NumberWidth = 48;

    private static readonly PanelLook Groove = PanelLook.Plain(Palette.Hex(0xd9caa6), Paints.Round);
    private static readonly PanelLook Done = PanelLook.Plain(Palette.Brass, Paints.Round);
    private static readonly PanelLook Rim = Paints.Lined(null, Paints.Round, Paints.Line(Palette.Ink, 2.2f));

    /// <summary>With its value on the right: in percent, unless it has whole numbers.</summary>
    public static SceneObject WithNumber(Slider? control = null)
    {
        control ??= new Slider();
        var number = new SliderNumber { Label = Texts.Fitted("", Letters.Display(19), Alignment.Right) };
        control.onChanged.Call(number, static number => number.Show());
        // The number's 48 is added to the 240 of the slider itself, so the piece is 288 wide.
        return Build(control, new SceneObject("Number") { Place.AlongRight(NumberWidth), number.Label }).With(number).Sized(240 + NumberWidth, Knob);
    }

    private static SceneObject Build(Slider slider, SceneObject number)
    {
        var (skin, wheel) = (new Skin(), Place.Fill());
        // Grows the wheel from 40 to 44 inside the handle, so the transform that the slider moves
        // keeps its own scale.
        skin.Grows(Mood.Hovered, wheel, 1.1f);
        (slider.Filling, slider.Handle) = (Place.Fill(), Place.Centre(Knob, Knob));

        // Left and right are the slider's own.
        slider.Navigation = slider.Navigation with { Mode = NavigationMode.Vertical };

        // Half a knob stays free at both ends, so the wheel doesn't stick out: of 288, 20 go on
        // the left and 68 on the right, leaving 200 to travel.
        var track = new SceneObject("Track")
        {
            Place.Fill(Knob / 2, 0, Knob / 2 + NumberWidth, 0),
            new SceneObject("Groove") { Band(), Parts.Coat(Groove) },
            new SceneObject("Filling") { slider.Filling, new SceneObject("Done") { Band(), Parts.Coat(Done) } },
            new SceneObject("Rim") { Band(), Parts.Coat(Rim) },
            new SceneObject("Handle")
            {
                slider.Handle,
                new SceneObject("Wheel") { wheel, Parts.Picture("controls/slider-knob") },
                Parts.Focus(skin, Paints.RoundRing, Place.Fill(1)),
            },
        };

        // A press on the number must not throw the wheel to the end.
        var piece = Parts.Control("Slider", slider, skin, track, number);
        piece.Get<HitArea>()!.BlocksRays = false;
        // Takes over from the hit area just silenced, and ends 48 short of the right edge, where
        // the number begins.
        return piece.With(new SceneObject("Reach") { Place.Fill(0, 0, NumberWidth, 0), new HitArea() });
    }

    /// <summary>
    /// A band 10 high at mid-height that reaches 5 beyond its parent at either end. Even an empty
    /// filling thus keeps a round end 10 wide.
    /// </summary>
    private static RectangleTransform Band() =>
        new() { AnchorMin = new Vector2(0, 0.5f), AnchorMax = new Vector2(1, 0.5f), SizeDelta = new Vector2(10, 10) };

    private sealed class SliderNumber : Component, IOnActivated
    {
        [Authored]
        public Label Label { get; init; } = null!;

        /// <summary>
        /// A value set before this has no change to report, so the label is also written here.
        /// </summary>
        public void OnActivated() => Show();

        public void Show()
        {
            var slider = Get<Slider>()!;
            // Rounded to no decimals and without a sign: a fraction of 0.754 reads 75, a whole
            // value of 7 reads 7.
            Label.Text = $"{(slider.WholeNumbers ? slider.Value : slider.Fraction * 100):0}";
        }
    }
}
