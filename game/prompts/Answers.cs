using Stage.UI;
using zyv.core.ui.prompt.behaviours;

namespace Tricks.Prompts;

/// <summary>Controls that end a prompt, for the skins to dress: <c>Buttons.Brass("button.yes", answer.Giving(true))</c>.</summary>
internal static class Answers
{
    public static Button Dismissing(this DismissablePromptBehaviour behaviour) =>
        new Button().Calls(behaviour, static behaviour => behaviour.Event_Dismiss());

    public static Button Giving<TChoice>(this ChoicePromptBehaviour<TChoice> behaviour, TChoice choice) =>
        new Button().Calls(behaviour, choice, static (behaviour, choice) => behaviour.Event_Resolve(choice));
}
