using System.Collections;
using marro;
using ravirorade.data;
using ravirorade.match.behaviours;
using ravirorade.menus.commands;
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

        // An online match whose connection breaks now would lead the player back to a table.
        Finder.TryFind<VeskOnlineMatch>()?.IsWatched = true;

        // Pointers reach the cards until the curtain has fallen, and an answer would come too late.
        Selection.Get().EndOffer();
        var consumer = Finder.FindOrThrow<ZOVMatchMessageConsumer>();
        consumer.TerminateEarly();

        // The rules play on while the curtain falls, and what they send doesn't fit a mirror that has missed messages.
        consumer.Suspend();
        if (!options.IsOfflineMatch)
            yield return TellServer(match, data.GetOne<IDComponent<GameID>>().ID);
        else if (resign)
            ResignOffline(match, options);

        var toTheMenus = new ChangeScene(SceneNames.Menus, forced: true).Then(new RunPostMatchFlow(options, returnToMenus: false));
        yield return CommandUtil.Execute(toTheMenus.WhileRidingDirty(new FlavoredSpinner(PromptFlavors.GameStart), rimsOnBackOrder: true));
    }

    private IEnumerator? TellServer(VeskMatch match, GameID gameID)
    {
        // A live game can't wait for the player. On a dead connection the word would be lost, and nobody would know.
        if ((resign || match.IsLive) && match is VeskOnlineMatch { IsInTouch: false })
            return new ResignCasualGame(gameID, notifyOnFailure: true);
        if (!resign)
            return match.LeavePlaymatWithoutResigning();
        match.Write(new ResignPBMGame(gameID));
        return null;
    }

    private static void ResignOffline(VeskMatch match, GameOptionsData options)
    {
        options.Resigned = true;
        match.Resign();
        match.DeleteSaveGame();
    }
}
