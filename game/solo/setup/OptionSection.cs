using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Vesk.utils.localization;
using zyv.core.ui.prompt.behaviours;

namespace Tricks.Solo;

/// <summary>
/// One option in the set-up's panel: a heading, a stepper, and a line on what the choice means. The screen's behaviour keeps the
/// choice and writes the heading, so it must stand above this in the tree.
/// </summary>
internal sealed class OptionSection : PromptBehaviour
{
    public const float Width = 468;

    [Authored] private string option = "";
    [Authored] private string[] noteKeys = [];
    [Authored] private Label note = null!;

    [Authored]
    public Label Heading { get; private set; } = null!;

    [Authored]
    public Stepper Stepper { get; private set; } = null!;

    /// <summary>Also for the choice that it starts with, which the stepper tells only if it isn't the first.</summary>
    [Authored]
    public readonly WiredEvent Explained = new();

    public static OptionSection Build(SetupOptions.Choices choices)
    {
        var section = new OptionSection { option = choices.Name, noteKeys = [.. choices.All.Select(choice => choice.Note)], Stepper = new Stepper() };
        section.Stepper.Calls(section, static (section, index) => section.Explain(index));
        section.Heading = Frame(choices.Name, "", choices.Icon, Steppers.Of([], section.Stepper), "", out section.note).With(section).GetBelow<Label>()!;
        return section;
    }

    /// <summary>The same layout round any control.</summary>
    public static SceneObject Frame(string name, string heading, string icon, SceneObject control, string words, out Label note) => new(name)
    {
        new RectangleTransform(), LayoutElement.Fixed(Width, 176),
        Texts.Heading(heading, icon).Sized(Width).At(0, 0),
        control.Sized(Width, 58).At(0, 48),
        Texts.Line(words, Letters.Text(16).In(Palette.QuietInk), Alignment.Centre).Its(out note).At(Place.AlongTop(26, y: 115)),
    };

    protected override void initialize()
    {
        var kept = transform.GetAbove<ConfigureGamePromptBehaviour>()!.GetGameOption(option)!;
        Stepper.Choices = [.. kept.possibleChoices.Select(choice => L.LT(choice.choiceLocKey)!)];
        Stepper.Value = kept.value;
        Explain(kept.value);
    }

    private void Explain(int index)
    {
        note.Text = L.LT(noteKeys[index])!;
        Explained.Raise();
    }
}
