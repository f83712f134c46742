/*
 * Builds the gallery page for controls that hold a value: sliders, toggles, steppers, text fields
 * and drop-downs. Build puts three cases side by side, and the method for each case sets its
 * controls at fixed places within it. Posing gives a control the look of a mood without a pointer
 * or key, so that moods which could not occur together are seen at once. The e-mail field alone
 * has a rule behind it, which Judge applies.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using static Tricks.Gallery.Exhibits;

namespace Tricks.Gallery;

internal static class ValuesPage
{
    private static readonly string[] Qualities = ["Low", "Medium", "High"];

    public static SceneObject Build() => Page("Values", SlidersAndSteppers(), TextFields(), Choices());

    private static SceneObject SlidersAndSteppers()
    {
        // Only the arrow is posed, not the whole stepper, so the component is fetched with Its and
        // its Next button is posed by itself. Steppers.Of must have made that button by then.
        var hovered = Steppers.Of(["Short", "Normal", "Long"], new Stepper { Value = 2 }).Its(out Stepper stepper);
        stepper.Next!.gameObject.Posing(Mood.Hovered);
        // Rows are numbered after Pressed is left out, so they leave no gap. Slider values repeat
        // every three rows: 0.4, 0.55, 0.7, then 0.4 again. Four rows fit: a fifth slider would
        // start at 72 + 4 * 56 = 296, and the next title stands at 306.
        return Case("Sliders", 30, 100, 540, 670,
        [
            Title("Toggles", 360, 22),
            .. States.Where(state => state.Mood != Mood.Pressed).SelectMany((state, row) => new[]
            {
                Sliders.WithNumber(new Slider { Value = 0.4f + row % 3 * 0.15f }).Sized(226).Posing(state.Mood).At(22, 72 + row * 56),
                Note(state.Name, 262, 92 + row * 56, 84, Alignment.Centre),
                Toggles.Switch(new Toggle { IsOn = true }).Posing(state.Mood).At(360, 77 + row * 56),
                Toggles.Switch().Posing(state.Mood).At(446, 77 + row * 56),
            }),
            Title("Steppers", 34, 306),
            Note("wrap round; a bead for each choice", 164, 329, 350),
            Steppers.Of(["Short", "Normal", "Long"], new Stepper { Value = 1 }).Sized(222).At(34, 362),
            Note("At rest", 34, 432, 222, Alignment.Centre),
            hovered.Sized(222).At(284, 362), Note("Next hovered", 284, 432, 222, Alignment.Centre),
            Steppers.Of(["On", "Off"]).Sized(222).Posing(Mood.Focused).At(34, 462), Note("Focus", 34, 538, 222, Alignment.Centre),
            Steppers.Of(["Short", "Normal", "Long"]).Sized(222).Posing(Mood.Disabled).At(284, 462), Note("Disabled", 284, 538, 222, Alignment.Centre),
            Steppers.Of(["Short: 16 points", "Normal: 21 points", "Long: 35 points"], new Stepper { Value = 1 }).Sized(472).At(34, 576),
        ]);
    }

    private static SceneObject TextFields()
    {
        var address = new TextField { Text = "mira@" };
        var wrong = Fields.OneLine("E-mail", address).Its(out FieldError error);
        address.Calls(error, static (error, text) => Judge(error, text));
        // The text was there before the callback was attached, so the first verdict is asked for
        // by hand. Without this the sample would show no error until the text changed.
        Judge(error, address.Text);
        return Case("Text fields", 592, 100, 366, 670,
        [
            .. Field("Empty", 76, Fields.OneLine("Name")),
            .. Field("Typing", 146, Fields.OneLine("Name", new TextField { Text = "Mira" }).Posing(Mood.Selected)),
            .. Field("Error", 216, wrong),
            .. Field("Secret", 312, Fields.Secret("Password", new TextField { Text = "clockwork" })),
            .. Field("Disabled", 382, Fields.OneLine("Name", new TextField { Text = "Mira" }).Posing(Mood.Disabled)),
            Note("Several lines", 34, 470),
            Fields.SeveralLines("Tell us what you think of the game.").Sized(298, 142).At(34, 492),
        ]);
    }

    /// <summary>
    /// Passes just when the text has exactly one @ with something on both sides. "mira@" has
    /// nothing after it and fails, and so does a text with two of them, which splits into three
    /// parts.
    /// </summary>
    private static void Judge(FieldError error, string address) =>
        error.Message = address.Split('@') is [not "", not ""] ? "" : "This is no e-mail address.";

    private static SceneObject[] Field(string name, float y, SceneObject field) => [Note(name, 34, y + 22, 74), field.Sized(220).At(112, y)];

    /// <summary>
    /// The notes beside the open list are 36 apart, a third of the sheet's 120 less its padding of
    /// 6 above and below, so they must move when its height, padding or number of options changes.
    /// The long list has 14 sizes, from 1024 x 640 to 2688 x 1680.
    /// </summary>
    private static SceneObject Choices() => Case("Drop-downs", 980, 100, 270, 670,
    [
        .. Choice("Closed", 76, mood: null),
        .. Choice("Focus", 140, Mood.Focused),
        .. Choice("Disabled", 204, Mood.Disabled),
        .. Choice("Open", 268, Mood.On),

        // A list that is really open would keep the pointer from everything else.
        new SceneObject("Open list")
        {
            Place.TopLeft(32, 312, 136, 120), new Panel(DropDowns.Sheet), new VerticalLayout { Padding = 6 },
            Option("Low", mood: null), Option("Medium", Mood.Hovered), Option("High", Mood.On),
        },
        Note("hovered", 184, 372, 70), Note("chosen", 184, 408, 70),
        Note("A long list scrolls", 32, 470, 200),
        DropDowns.Of([.. Enumerable.Range(8, 14).Select(size => $"{size * 128} x {size * 80}")], new DropDown { Value = 2 }).Sized(206).At(32, 492),
    ]);

    private static SceneObject[] Choice(string name, float y, Mood? mood) =>
        [DropDowns.Of(Qualities, new DropDown { Value = 2 }).Sized(136).Posing(mood).At(32, y), Note(name, 184, y + 19, 70)];

    /// <summary>
    /// A row on its own, with no drop-down behind it: its mood is a pose, and choosing it changes
    /// no value.
    /// </summary>
    private static SceneObject Option(string text, Mood? mood)
    {
        var row = DropDowns.Row().Posing(mood).Its(out Label label);
        label.Text = text;
        return row;
    }
}
