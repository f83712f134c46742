using System.Collections;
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
                var stop = new Button().Calls(giveUp, static giveUp => giveUp.Event_GiveUp());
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

    /// <summary>A wheel that turns on and on without a word looks as if the game were stuck.</summary>
    private sealed class LateWords : Component, IOnStartedRoutine
    {
        private const float SecondsWithout = 3;

        [Authored] private readonly SceneObject words = new("Words", active: false) { Texts.Fitted("common.waiting", Letters.Body.In(Palette.Porcelain), Alignment.Centre) };

        /// <summary>Out of the wait.</summary>
        [Authored]
        public SceneObject? Way { get; init; }

        public SceneObject Build()
        {
            Way?.IsActive = false;
            return new SceneObject("When it takes long")
            {
                new VerticalLayout { Spacing = 18, Alignment = Alignment.Centre, ExpandsWidth = false }, this, words.Localized(), Way is null ? Array.Empty<SceneObject>() : [Way],
            };
        }

        public IEnumerator OnStarted()
        {
            yield return Wait.RealSeconds(SecondsWithout);
            words.IsActive = true;
            Way?.IsActive = true;
        }
    }

    private sealed class GivingUp : PromptBehaviour<WaitForAnswer>
    {
        public void Event_GiveUp() => Prompt.GiveUp();
    }
}
