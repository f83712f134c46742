using System.Collections;
using ravirorade.vesk.data;
using Stage.UI;
using Vesk.data;
using Vesk.messages;
using Vesk.utils.localization;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Tells the player of a game that has begun without them.</summary>
public sealed class RunMatchFoundFlow(PBMMatchFound notice) : NoticeFlow
{
    internal const string FriendChallenge = "FriendChallenge";

    private ConfirmOrDenyPrompt? NewQuestion => notice.GameOptions?.GetValueOrDefault(JYGameOptions.MatchType) switch
    {
        ZOVMatchTypes.LiveType => LiveGameQuestion(),
        ZOVMatchTypes.CasualType => MatchQuestion(),
        _ => null,
    };

    protected override IEnumerator execute()
    {
        if (PlayQueue.ReceivedPBMMatchFound(notice) && !IsInWaitingRoom && NewQuestion is { } question)
            yield return Offer(question, notice.GameID!);
        else
            Acknowledge();
    }

    private ConfirmOrDenyPrompt MatchQuestion()
    {
        var isChallenge = notice.GameOptions!.GetValueOrDefault(JYGameOptions.GameType) == FriendChallenge;
        var players = (notice.playerSlots ?? []).Select(static object (player) => Markup.Escape(player.username)).ToArray();
        return Question(
            L.LT(isChallenge ? "playonline.matchCreated" : "playonline.matchFound"), L.LT("multiplayer.matchCreated", players), PromptFlavors.NotificationPrompt);
    }
}
