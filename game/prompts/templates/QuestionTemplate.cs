/*
 * Binds the flavours of the yes-or-no prompt to builders for their panels. Register runs at start
 * and supplies the text keys; Offer, Summons and Warning wrap them in lambdas, so each run of a
 * builder makes a new panel with its own BoolChoicePromptBehaviour. The buttons get their answers
 * from that behaviour through Giving, and the same instance is then put on the panel. Offer and
 * Warning share Build and differ in which answer they hand it as the safe one.
 */
using Stage;
using Stage.UI;
using Tricks.Prompts;
using Tricks.Skins;
using zyv.core.ui.prompt.behaviours;
using zyv.core.ui.prompt.prompts;

[assembly: RunAtStart(typeof(QuestionTemplate), nameof(QuestionTemplate.Register))]

namespace Tricks.Prompts;

/// <summary>
/// Yes or no; the way back is no. The answer that loses nothing is brass, stands on the right and has the keys; one that ends
/// something is red. A question's flavour puts verbs on its buttons.
/// </summary>
internal static class QuestionTemplate
{
    private const float ButtonWidth = 206;

    public static void Register()
    {
        // Names no flavour, so Templates.For receives an empty array.
        Offer("button.yes", "button.no");
        Offer("tutorials.challenges.yes", "button.later", PromptFlavors.TutorialChallengePrompt);
        Offer("playonline.join", "playonline.keepwaiting", PromptFlavors.LeaveOtherGame);
        Offer("menu.multiplayer", "button.later", PromptFlavors.LostLobby);
        // Spelled out because Offer has no step at which the finished panel could go through
        // OverModal.
        Templates.For<ConfirmOrDenyPrompt>(static () => OverModal.LiftOverSettings(BuildOffer("disconnect.return", "button.later")), PromptFlavors.LostTable);
        Offer("notices.play", "button.later", PromptFlavors.NotificationPrompt);
        Offer("notices.results", "button.later", PromptFlavors.NotificationPrompt, PromptFlavors.GameResults);
        Summons("notices.play", PromptFlavors.NoCancelNotificationPrompt);
        Warning("menu.quit", "quitapplication.confirm.stay", PromptFlavors.Quit);
        Warning("settings.resign", "settings.keepplaying", PromptFlavors.Resign);
        Warning("multiplayer.calloff", "multiplayer.calloff.keep", PromptFlavors.CallOff);
        Warning("settings.fortwo.end", "settings.keepplaying", PromptFlavors.EndGameForTwo);
        Warning("settings.tutorial.leave.yes", "settings.keepplaying", PromptFlavors.LeaveTutorial);
        Warning("friends.remove.yes", "friends.remove.no", PromptFlavors.RemoveFriend);
        Warning("continuegame.new", "continuegame.back", PromptFlavors.UnreadableSave);
    }

    private static void Offer(string yes, string no, params string[] flavors) => Templates.For<ConfirmOrDenyPrompt>(() => BuildOffer(yes, no), flavors);

    private static SceneObject BuildOffer(string yes, string no)
    {
        var answer = new BoolChoicePromptBehaviour();
        return Build(answer, Buttons.Plain(no, answer.Giving(false)), Buttons.Brass(yes, answer.Giving(true)));
    }

    /// <summary>Only yes is left to say.</summary>
    private static void Summons(string yes, string flavor) => Templates.For<ConfirmOrDenyPrompt>(() =>
    {
        // True is the only answer given here: there is no cross, and Frames.Panel gets no way
        // back.
        var answer = new BoolChoicePromptBehaviour();
        var going = answer.Giving(true);
        return Frames.Panel(PromptWords.Box(Buttons.Brass(yes, going).Localized().Sized(ButtonWidth, 54)), first: going).EnterPresses(going).With(answer);
    }, flavor);

    private static void Warning(string yes, string no, string flavor) => Templates.For<ConfirmOrDenyPrompt>(() =>
    {
        var answer = new BoolChoicePromptBehaviour();
        // The roles are the reverse of an offer: no is the safe answer. For PromptFlavors.Quit the
        // focus starts on "quitapplication.confirm.stay", which gives false, while the red
        // "menu.quit" gives true.
        return Build(answer, Buttons.Danger(yes, answer.Giving(true)), Buttons.Brass(no, answer.Giving(false))).With(new PanelCrossFade());
    }, flavor);

    private static SceneObject Build(BoolChoicePromptBehaviour answer, SceneObject other, SceneObject safe)
    {
        // The cross and the way back give false whichever button is safe, so backing out of an
        // offer declines it although its focus starts on yes.
        var close = answer.Giving(false);
        var panel = PromptWords.Box(other.Localized().Sized(ButtonWidth, 54), safe.Localized().Sized(ButtonWidth, 54)).WithCross(close);
        return Frames.Panel(panel, first: safe.Get<Button>(), back: close).With(answer);
    }
}
