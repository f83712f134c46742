/*
 * Registers the builders of the tutorial's dialogs at start, so that a TutorialPrompt finds its
 * look by its keys. Each builder wraps a Narrator panel in a frame and differs in the behaviour
 * and buttons it hands over.
 */
using ravirorade.match.tutorial;
using Stage;
using Stage.UI;
using Tricks.Matches;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;
using tricks.match;
using Vesk.tutorialScripts;
using zyv.core.ui.prompt.behaviours;

[assembly: RunAtStart(typeof(LessonTemplates), nameof(LessonTemplates.Register))]

namespace Tricks.Matches;

/// <summary>The narrator's three dialogs. None brings a night: that is the table's, so that cards can lie above it.</summary>
internal static class LessonTemplates
{
    public static void Register()
    {
        Templates.For<TutorialPrompt>(Remark, TutorialConstants.ClickToContinue);
        Templates.For<TutorialPrompt>(Task, TutorialConstants.Persistent);
        // Shares its first key with Remark; the event command tells the two apart.
        Templates.For<TutorialPrompt>(LastQuestion, TutorialConstants.ClickToContinue, TricksTutorialEventCommand.EndOfTutorialChoicePrompt);
    }

    private static SceneObject Remark()
    {
        // Made before the panel, because the brass button and the Enter key both use the one
        // dismissing button taken from it.
        var closing = new DismissablePromptBehaviour();
        var next = closing.Dismissing();
        return Frames.Aside(Narrator.Build(new TutorialPromptBehaviour(), Buttons.Brass("lesson.next", next).Localized().Sized(132, 44))).EnterPresses(next)
            .With(closing).WithSettingsKey();
    }

    /// <summary>
    /// Without buttons the player can't dismiss it from the panel itself.
    /// </summary>
    private static SceneObject Task() => Frames.Notice(Narrator.Build(new TutorialPromptBehaviour()));

    private static SceneObject LastQuestion()
    {
        // Serves both as the panel's behaviour and as the receiver of all three buttons, so it
        // must be the same instance throughout.
        var answer = new TricksEndOfTutorialPromptBehaviour();
        var playOn = new Button().Calls(answer, static answer => answer.Event_KeepPlaying());
        var leave = new Button().Calls(answer, static answer => answer.Event_ExitTutorial());
        var play = new Button().Calls(answer, static answer => answer.Event_PlayRealGame());
        var panel = Narrator.Build(
            answer,
            Buttons.Plain("lesson.playon", playOn).Localized().Sized(118, 44),
            Buttons.Plain("lesson.leave", leave).Localized().Sized(92, 44),
            Buttons.Brass("lesson.play", play).Localized().Sized(126, 44));
        return Frames.Aside(panel, first: play, back: playOn);
    }
}
