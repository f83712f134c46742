using Stage;
using Tricks.Prompts;
using Tricks.Skins;
using zyv.core.ui.prompt.behaviours;
using zyv.core.ui.prompt.prompts;

[assembly: RunAtStart(typeof(QuestionTemplate), nameof(QuestionTemplate.Register))]

namespace Tricks.Prompts;

/// <summary>Yes or no; the way back is no.</summary>
internal static class QuestionTemplate
{
    public static void Register() => Templates.For<ConfirmOrDenyPrompt>(static () =>
    {
        var answer = new BoolChoicePromptBehaviour();
        var (yes, no) = (answer.Giving(true), answer.Giving(false));
        var panel = PromptWords.Box(
            Buttons.Plain("button.no", no).Localized().Sized(190, 54),
            Buttons.Brass("button.yes", yes).Localized().Sized(190, 54));
        return Frames.Panel(panel, first: yes, back: no).With(answer);
    });
}
