/*
 * Builds two forms of the prompt about a saved game: Offer, to continue or start anew, and one for
 * a damaged save, registered under its own key. Both use Box for the panel and NewGame for that
 * answer. Each makes one behaviour for the answers and one for closing, binds the buttons to them,
 * and then adds both to the frame.
 */
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Skins;
using Tricks.Solo;
using zyv.core.ui.prompt.behaviours;

[assembly: RunAtStart(typeof(ContinueTemplate), nameof(ContinueTemplate.Register))]

namespace Tricks.Solo;

/// <summary>The question about a saved game. Keys begin at the answer that loses nothing, and so does Escape.</summary>
internal static class ContinueTemplate
{
    private const float ButtonWidth = 206;
    /// <summary>
    /// Index of the message among the children of the panel that Box returns. It must agree with
    /// the order in which PromptWords.Box adds them.
    /// </summary>
    private const int Message = 1;

    public static void Register()
    {
        Templates.For<ContinueOfflineGamePrompt>(Offer);
        Templates.For<ContinueOfflineGamePrompt>(static () =>
        {
            var (question, leaving) = (new ContinueOfflineGamePromptBehaviour(), new DismissablePromptBehaviour());
            var (newGame, back) = (NewGame(question), leaving.Dismissing());
            var panel = Box("continuegame.damaged.title", "continuegame.damaged.message", leaving.Dismissing(),
                Buttons.Plain("continuegame.back", back), Buttons.Brass("continuegame.new", newGame));
            // Unlike in Offer, keys begin at the new game here, as no answer continues the save.
            return Frames.Panel(panel, first: newGame, back).With(question, leaving);
        }, ContinueOfflineGamePrompt.DamagedSave);
    }

    private static SceneObject Offer()
    {
        var (question, leaving) = (new ContinueOfflineGamePromptBehaviour(), new DismissablePromptBehaviour());
        var (goOn, close) = (new Button().Calls(question, static question => question.Event_Continue()), leaving.Dismissing());
        var panel = Box("continuegame.title", "", close,
            Buttons.Danger("continuegame.new", NewGame(question)), Buttons.Brass("continuegame.continue", goOn));
        // Box was given an empty message, and SavedStanding goes onto that message's object
        // instead.
        panel.transform.Children[Message].gameObject.Add(new SavedStanding());
        // The paragraph is added to the panel first and then moved to index 2, directly after the
        // message.
        panel.Add(Texts.Paragraph("continuegame.new.note", PromptWords.BoxMessage, Alignment.Centre).Localized()).transform.Index = Message + 1;
        return Frames.Panel(panel, first: goOn, back: close).EnterPresses(goOn).With(question, leaving, new PanelCrossFade());
    }

    private static Button NewGame(ContinueOfflineGamePromptBehaviour question) => new Button().Calls(question, static question => question.Event_NewGame());

    private static SceneObject Box(string title, string message, Button close, SceneObject left, SceneObject right) =>
        PromptWords.Box(title, message, left.Sized(ButtonWidth, 54), right.Sized(ButtonWidth, 54)).WithCross(close);
}
