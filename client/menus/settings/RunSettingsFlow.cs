using System.Collections;
using marro.src.account;
using ravirorade.match.commands;
using ravirorade.menus.commands;
using ravirorade.menus.prompts;
using Stage;
using tricks.match;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.finders;
using zyv.core.ui.prompt.prompters;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.settings;

/// <summary>Shows the settings, and starts what the player has closed them for. Whatever leads back does so by a new flow.</summary>
public sealed class RunSettingsFlow(SettingsPromptTab startingTab) : Command
{
    internal static IModalPrompter? FindPrompter() => GenericPrompterFinder.FindPrompterForScope(ModalScopes.Find().Settings, fallbackToNoScope: true);

    /// <summary>The rules alone, in the settings' place. Closed, they uncover whatever lay below.</summary>
    internal static DisplayGenericPrompt ShowRules() =>
        Show(new FlavoredDismissablePrompt(new DataComposition(), [PromptFlavors.Rules, SettingsPrompt.PlaceFlavor]));

    internal static DisplayGenericPrompt Show(IPrompt prompt) => new(ModalScopes.Find().Settings, prompt);

    protected override IEnumerator execute()
    {
        var prompter = FindPrompter();
        var settings = new SettingsPrompt(startingTab);
        yield return Show(settings);
        if (settings.Result == SettingsPromptResult.Account && !AccountUtils.IsLoggedIn())
            yield return new AwaitSilentLogin();

        switch (settings.Result)
        {
            case SettingsPromptResult.Feedback:
                CommandUtil.Execute(new RunFeedbackFlow());
                break;
            case SettingsPromptResult.Resign:
                var asking = AskToResign();
                yield return asking;
                if (!prompter.IsLive() || ZOVExitMatch.IsTooLate)
                    break;

                // With no settings in the way, a table that has lost touch comes back as soon as it can.
                CommandUtil.Execute(asking switch
                {
                    { IsUndecided: true } => Show(new FlavoredDismissablePrompt("dialogmessages.resignfromgame.failure", title: null)),
                    { IsTooLate: true } => new ZOVReloadMatch(),
                    { IsAgreed: true } => new ZOVExitMatch(resign: true),
                    _ => new RunSettingsFlow(SettingsPromptTab.General),
                });
                break;
            case SettingsPromptResult.SaveAndExit:
                CommandUtil.Execute(new ZOVExitMatch(resign: false));
                break;
            case SettingsPromptResult.Account when AccountUtils.IsLoggedIn():
                CommandUtil.Execute(new RunAccountActionsFlow());
                break;
            case SettingsPromptResult.Account:
                var login = new LogInAsAnother();
                yield return login;
                prompter = login.Place;
                ComeBack(SettingsPromptTab.General);
                break;
            case SettingsPromptResult.Rules:
                yield return ShowRules();
                ComeBack(SettingsPromptTab.Gameplay);
                break;
            case SettingsPromptResult.Eula:
                yield return Show(new EulaPrompt(actionRequired: false));
                ComeBack(SettingsPromptTab.General);
                break;
        }

        void ComeBack(SettingsPromptTab tab)
        {
            // The end of the scene dismisses all prompts too.
            if (prompter.IsLive())
                CommandUtil.Execute(new RunSettingsFlow(tab));
        }
    }

    /// <summary>About the match at the table. The results may arrive before the answer, and then there is nothing to decide.</summary>
    internal static AskToGiveUp AskToResign()
    {
        var isOnline = MatchOptions.TryFind() is { IsOfflineMatch: false };
        var isFirstTrick = isOnline && CalledOffGame.IsStillPossible;
        return new AskToGiveUp(isOnline ? MatchModel.Find().GameID : null, isFirstTrick, QuestionToResign, ShowWhileGameLasts)
        {
            // A table that has lost touch may not have heard that the opponent gave up first.
            IsCertain = () => !isFirstTrick && Finder.TryFind<VeskOnlineMatch>() is { IsInTouch: true },
        };
    }

    /// <summary>In words that are true for that match.</summary>
    private static ConfirmOrDenyPrompt QuestionToResign(bool isFirstTrick) => MatchOptions.TryFind() switch
    {
        { IsTutorial: true } => Question("settings.tutorial.leave.question", "settings.tutorial.leave.title", PromptFlavors.LeaveTutorial),
        { IsPassAndPlay: true } => Question("settings.fortwo.end.question", "settings.fortwo.end.title", PromptFlavors.EndGameForTwo),
        { IsOfflineMatch: false } when isFirstTrick => CalledOffGame.NewQuestion(),
        { IsOfflineMatch: false } => Question("lobby.resign.confirmation", "settings.resign.title", PromptFlavors.Resign),
        _ => Question("playonline.confirmresign", "settings.resign.title", PromptFlavors.Resign),
    };

    /// <summary>The results may arrive before the answer. There is nothing to decide then, and they lead on themselves.</summary>
    internal static IEnumerator ShowWhileGameLasts(ConfirmOrDenyPrompt question)
    {
        var asking = Show(question);
        CommandUtil.Execute(asking);
        while (!asking.Completed)
        {
            if (ZOVExitMatch.IsTooLate && !question.Resolved)
                question.Resolve(false);
            yield return null;
        }
    }

    private static ConfirmOrDenyPrompt Question(string message, string title, string flavor) =>
        new ConfirmOrDenyPrompt(PromptTexts.AsData(message, title)).WithFlavor(flavor);
}
