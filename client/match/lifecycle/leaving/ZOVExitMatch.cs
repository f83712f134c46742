using System.Collections;
using marro;
using ravirorade.data;
using ravirorade.match.behaviours;
using Vesk.utils.ids;
using vorn.match;
using vorn.src.matchMaking.messages;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match;
using zyv.core.match.selection;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.match.commands;

/// <summary>The player's own way from the table to the menus. Once the results have arrived it does nothing: they lead there.</summary>
/// <param name="resign">Otherwise the game can be continued later.</param>
public sealed class ZOVExitMatch(bool resign) : Command
{
    protected override IEnumerator execute()
    {
        var match = Finder.FindOrThrow<VeskMatch>();
        var data = Finder.FindOrThrow<ZOVMatchHub>().MatchData!;
        var options = data.GetOne<GameOptionsData>();
        if (Finder.FindOrThrow<SimpleGameMessageQueue>().GameCompletedRcvd)
            yield break;

        // Pointers reach the cards until the curtain has fallen, and an answer would come too late.
        Selection.Get().EndOffer();
        var consumer = Finder.FindOrThrow<ZOVMatchMessageConsumer>();
        consumer.TerminateEarly();
        if (options.IsOfflineMatch)
        {
            // The rules play on while the curtain falls, and what they send doesn't fit a mirror that has missed messages.
            consumer.Suspend();
            if (resign)
                ResignOffline(match, options);
        }
        else if (resign)
        {
            match.Write(new ResignPBMGame(data.GetOne<IDComponent<GameID>>().ID));
        }
        else
        {
            yield return match.LeavePlaymatWithoutResigning();
        }

        var toTheMenus = new ChangeScene(SceneNames.Menus, forced: true).Then(new RunPostMatchFlow(options, returnToMenus: false));
        yield return CommandUtil.Execute(toTheMenus.WhileRidingDirty(new FlavoredSpinner(PromptFlavors.GameStart), rimsOnBackOrder: true));
    }

    private static void ResignOffline(VeskMatch match, GameOptionsData options)
    {
        options.Resigned = true;
        match.Resign();
        match.DeleteSaveGame();
    }
}
