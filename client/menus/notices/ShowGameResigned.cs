using System.Collections;
using Networking.game.messages.pbm;
using zyv.core.data;
using zyv.core.notifications;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Tells the player that an opponent has given up.</summary>
public sealed class ShowGameResigned(PBMGameResigned notice) : NoticeFlow
{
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
        yield return Show(NewMessage((notice.playerSlots ?? []).Select(static player => player.username ?? "")));
        Acknowledge();
    }
}
