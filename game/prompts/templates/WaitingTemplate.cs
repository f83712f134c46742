/*
 * Registers at start what is shown during a wait. Plain spinners and those waiting for the server
 * share Build, a curtain with title and message; WaitForAnswer gets an aside with a button that
 * gives up. Both lay their content out through Night and add LateWords, whose text appears only
 * after its delay.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Skins;
using zyv.core.ui.prompt.behaviours;
using zyv.core.ui.prompt.prompts;

[assembly: RunAtStart(typeof(WaitingTemplate), nameof(WaitingTemplate.Register))]

namespace Tricks.Prompts;

/// <summary>A wheel over a night, with the spinner's words if it has any: the screen stays in sight while a request runs.</summary>
internal static class WaitingTemplate
{
    public static void Register()
    {
        Templates.For<Spinner>(Build);
        Templates.For<FlavoredSpinner>(Build, PromptFlavors.WaitingForServer);
        Templates.For<WaitForAnswer>(
            static () =>
            {
                var giveUp = new GivingUp();
                // The behaviour is passed as an argument because a static lambda cannot capture
                // it; the same instance goes on the panel below.
                var stop = new Button().Calls(giveUp, static giveUp => giveUp.Event_GiveUp());
                // As the Way of LateWords, the button starts inactive and appears together with
                // the late text.
                return Frames.Aside(Night(new LateWords { Way = Buttons.OnTable("common.waiting.stop", stop).Localized() }.Build()), first: stop, back: stop)
                    .With(new HitArea(), giveUp);
            },
            PromptFlavors.WaitingForServer);
    }

    /// <param name="words">Below the wheel.</param>
    public static SceneObject Night(params SceneObject[] words) => new("Night")
    {
        new Panel(Surfaces.NightBehindPanel),

        // On a plate, since anything may shine through the night.
        new SceneObject("Plate")
        {
            Place.Centre(0, 0), new Panel(Surfaces.TextPlate), new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            new VerticalLayout { Padding = new Border(28), Spacing = 12, Alignment = Alignment.Centre, ExpandsWidth = false },
            Marks.Spinner(72), words,
        },
    };

    private static SceneObject Build() => Frames.Curtain(Night(
        PromptWords.Title(Letters.Heading.In(Palette.Porcelain)),
        PromptWords.Message(Letters.Body.In(Palette.Porcelain), width: 280),
        new LateWords().Build()));

    /// <summary>
    /// Gives the button a target that can reach the prompt it has to end.
    /// </summary>
    private sealed class GivingUp : PromptBehaviour<WaitForAnswer>
    {
        public void Event_GiveUp() => Prompt.GiveUp();
    }
}
