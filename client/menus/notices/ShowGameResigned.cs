using System.Collections;
using Networking.game.messages.pbm;
using zyv.core.notifications;
using zyv.core.data;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Tells the player that an opponent has given up.</summary>
public sealed class ShowGameResigned(PBMGameResigned notice) : NoticeFlow
{
    protected override IEnumerator execute()
    {
        var words = new NotificationPopupData(
            "multiplayer.matchResignedTitle", "multiplayer.matchResigned",
            (notice.playerSlots ?? []).Select(static player => player.username ?? ""), notice.GameID, isActionable: false);
        yield return Show(new FlavoredDismissablePrompt(
            new DataComposition(new BasicDescription(words.Body), new BasicName(words.Title)), PromptFlavors.GenericPrompt));
        Acknowledge();
    }
}
