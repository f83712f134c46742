using System.Collections;
using marro;
using ravirorade.menus.commands;
using Stage;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.match.commands;

/// <summary>Tells the player why the match can't go on, and then leads to the menus. A save stays as it is.</summary>
/// <param name="errorKey">A text key.</param>
public sealed class ZOVLeaveMatchDueToError(string errorKey) : Command
{
    /// <summary>Whether the match goes on, so that the player may go straight back to it.</summary>
    public bool OffersReturn { get; init; }

    /// <summary>The wait for the game service. Once that answers, the player goes back to the table without a press.</summary>
    internal AwaitGameService? Awaited { get; init; }

    protected override IEnumerator execute()
    {
        var consumer = Finder.FindOrThrow<ZOVMatchMessageConsumer>();
        var table = Finder.TryFind<VeskOnlineMatch>();
        table?.LeavesByItself = false;
        var question = new ConfirmOrDenyPrompt(errorKey).WithFlavor(PromptFlavors.LostTable);
        var telling = new DisplayGenericPrompt(ModalScopes.Find().Menus, OffersReturn ? question : new FlavoredDismissablePrompt(errorKey, title: null));
        CommandUtil.Execute(telling);
        var isWished = true;
        while (!telling.Completed)
        {
            if (Awaited is { IsBack: true } && !question.Resolved)
            {
                question.Resolve(true);
                isWished = false;
                SecondDevice.GiveWayIfRefused(table!.GameSession!.GameID!);
            }
            yield return null;
        }

        // Whoever goes back asks anew, and the service is to hear one question at a time from each table.
        Awaited?.Dispose();

        // The player has taken another way out meanwhile.
        if (!consumer.IsLive())
            yield break;
        if (question.Result)
        {
            table!.LeavesByItself = true;
            CommandUtil.Execute(new RegainTable(table) { IsWished = isWished });
            yield break;
        }
        consumer.TerminateEarly();
        var toTheMenus = new ChangeScene(SceneNames.Menus, forced: true).Then(new RunLandingFlow());
        CommandUtil.Execute(toTheMenus.WhileRidingDirty(new FlavoredSpinner(PromptFlavors.GameStart), rimsOnBackOrder: true));
    }
}
