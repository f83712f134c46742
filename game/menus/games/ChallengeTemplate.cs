/*
 * Builds the screen for ChallengePrompt and registers its builder at start. Playing and leaving
 * the matter open go through BoolChoicePromptBehaviour as true and false. Declining is a third
 * answer that a bool can't hold, so the nested Declining passes it straight to the prompt. Both
 * behaviours are attached to the same frame.
 */
using ravirorade.menus.prompts;
using Stage;
using Stage.UI;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;
using zyv.core.ui.prompt.behaviours;

[assembly: RunAtStart(typeof(ChallengeTemplate), nameof(ChallengeTemplate.Register))]

namespace Tricks.Menus;

/// <summary>A friend's challenge, with its three answers side by side. The way back is the one that leaves all open.</summary>
internal static class ChallengeTemplate
{
    private const float Width = 620;
    /// <summary>
    /// Three buttons take 492 of the 620, so 128 remain for the margins and the gaps.
    /// </summary>
    private const float ButtonWidth = 164;

    public static void Register() => Templates.For<ChallengePrompt>(static () =>
    {
        var (answer, declining) = (new BoolChoicePromptBehaviour(), new Declining());
        // The cross gives the same false as the button for later.
        var (play, close) = (answer.Giving(true), answer.Giving(false));
        var decline = new Button().Calls(declining, static declining => declining.Event_Decline());
        var box = PromptWords.Box(
            Answer(Buttons.Danger("notices.decline", decline)), Answer(Buttons.Plain("button.later", answer.Giving(false))), Answer(Buttons.Brass("notices.play", play)));
        ((RectangleTransform)box.transform).Width = Width;
        return Frames.Panel(box.WithCross(close), first: play, back: close).With(answer, declining);
    });

    private static SceneObject Answer(SceneObject button) => button.Localized().Sized(ButtonWidth, 54);

    private sealed class Declining : PromptBehaviour<ChallengePrompt>
    {
        public void Event_Decline() => Prompt.Decline();
    }
}
