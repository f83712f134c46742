/*
 * Turns the notice of a found match into a question, or lets it pass without one. execute offers
 * the question only if the queue counts the notice as news, the player is not in that game's
 * waiting room and the match type has a question. In every other case it acknowledges at once.
 */
using System.Collections;
using ravirorade.vesk.data;
using ravirorade.menus.prompts;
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

    /// <summary>
    /// Missing options or a type other than live and casual give null, and execute then
    /// acknowledges without asking.
    /// </summary>
    private ConfirmOrDenyPrompt? NewQuestion => notice.GameOptions?.GetValueOrDefault(JYGameOptions.MatchType) switch
    {
        ZOVMatchTypes.LiveType => LiveGameQuestion(),
        ZOVMatchTypes.CasualType => MatchQuestion(),
        _ => null,
    };

    protected override IEnumerator execute()
    {
        if (PlayQueue.IsNews(notice) && !IsInWaitingRoomOf(notice.GameID) && NewQuestion is { } question)
            yield return Offer(question, notice.GameID!);
        else
            Acknowledge();
    }

    protected override void Acknowledge()
    {
        PlayQueue.ReceivedPBMMatchFound(notice);
        base.Acknowledge();
    }

    private ConfirmOrDenyPrompt MatchQuestion()
    {
        // Without slots the message gets no names. The options can't be null here, since only a
        // casual type read from them leads to this method.
        var players = notice.playerSlots ?? [];
        return notice.GameOptions!.GetValueOrDefault(JYGameOptions.GameType) == FriendChallenge
            ? new ChallengePrompt(players, notice.GameOptions!)
            : Question(
                L.LT("playonline.matchFound"), L.LT("multiplayer.matchCreated", [.. players.Select(static player => Markup.Escape(player.username.AsPlayerName()))]),
                PromptFlavors.NotificationPrompt);
    }
}
