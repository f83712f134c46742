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
    public static FlavoredDismissablePrompt NewMessage(IEnumerable<string> players)
    {
        var words = new NotificationPopupData("multiplayer.matchResignedTitle", "multiplayer.matchResigned", players, gameID: null, isActionable: false);
        return new FlavoredDismissablePrompt(new DataComposition(new BasicDescription(words.Body), new BasicName(words.Title)), PromptFlavors.GenericPrompt);
    }

    protected override IEnumerator execute()
    {
        yield return Show(NewMessage((notice.playerSlots ?? []).Select(static player => player.username ?? "")));
        Acknowledge();
    }
}
