using System.Collections;
using marro;
using Networking.game.messages.pbm;
using ravirorade.utils;
using tricks.match;
using tricks.vesk.networking;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.notifications;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Tells the player that an opponent has given up. Whoever has read that has done with the game, as if it had been opened in the list.</summary>
public sealed class ShowGameResigned(PBMGameResigned notice) : NoticeFlow
{
    /// <summary>In seconds. A game that is still on the list by then can be opened there.</summary>
    private const float LongestWait = 5;

    private readonly Notifications notices = Finder.FindOrThrow<Notifications>();
    private GameGains? gains;

    /// <summary>Until the player has read it, here or on another device, or has opened the game in the list.</summary>
    private bool IsNews => notices.Initialized && NoticeID is { } id && notices.TryGet(id, out _);

    /// <param name="players">Their names. That of whoever is logged in is left out.</param>
    /// <param name="gains">What the game has brought, if it counts only now.</param>
    public static FlavoredDismissablePrompt NewMessage(IEnumerable<string> players, GameGains? gains = null)
    {
        var words = new NotificationPopupData("multiplayer.matchResignedTitle", "multiplayer.matchResigned", players, gameID: null, isActionable: false);
        var body = gains?.InWords() is { Length: > 0 } told ? $"{words.Body}\n\n{told}" : words.Body;
        return new FlavoredDismissablePrompt(new DataComposition(new BasicDescription(body), new BasicName(words.Title)), PromptFlavors.GenericPrompt);
    }

    protected override IEnumerator execute()
    {
        var message = NewMessage((notice.playerSlots ?? []).Select(static player => player.username ?? ""));
        CommandUtil.Execute(CloseOnceOld(message));
        yield return Show(message);

        // It went with its scene, and nobody has read it.
        if (!message.Resolved)
            yield break;
        if (IsNews && notice.GameID is { } game)
            yield return DoneWith(game).InterruptAfter(LongestWait).WhileRidingDirty(new FlavoredSpinner(PromptFlavors.WaitingForServer));

        // Only now, since a list in sight then asks for the games anew.
        Acknowledge();
        if (gains?.InWords() is { Length: > 0 } told)
            yield return Show(new FlavoredDismissablePrompt(new DataComposition(new BasicDescription(told)), PromptFlavors.GenericPrompt));
    }

    /// <summary>A click on the game in the list may come in the same moment as the notice, and says the same.</summary>
    private IEnumerator CloseOnceOld(FlavoredDismissablePrompt message)
    {
        while (IsNews && !message.Resolved && !HasSceneEnded)
            yield return null;
        if (!IsNews)
            message.Dismiss();
    }

    /// <summary>If it has left the list, another device has told of it in this moment, and it has counted there.</summary>
    private IEnumerator DoneWith(GameID game)
    {
        var list = new GetReconnectableGames(ZOVConstants.PlatformClient) { LogsErrors = false };
        yield return list;
        if (JSON.Deserialize<TricksGameResults>(list.FindEnded(game)?.gameResults) is not { results: { } players } results || FruitlessGame.MessageFor(results) is not null)
            yield break;
        gains = OnlineTally.CountAfterwards(game, players, results.saveData);
        yield return new ResignCasualGame(game, notifyOnFailure: false);
    }
}
