using System.Collections;
using marro.src.account;
using ravirorade.match.commands;
using ravirorade.menus.prompts;
using ravirorade.vesk.data;
using Stage.UI;
using tricks.menus;
using Vesk.data;
using Vesk.messages;
using Vesk.utils.localization;
using zyv.core.commands;
using zyv.core.notifications;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Tells the player that a game waits for them, or that a friend has begun one.</summary>
public sealed class RunTurnReadyNotificationFlow(PBMTurnReady notice) : NoticeFlow
{
    private ConfirmOrDenyPrompt? NewQuestion => notice.GameOptions?.GetValueOrDefault(JYGameOptions.MatchType) switch
    {
        ZOVMatchTypes.LiveType => LiveGameQuestion(),
        ZOVMatchTypes.CasualType => TurnQuestion(),
        _ => null,
    };

    /// <summary>The player knows nothing of it yet.</summary>
    internal static bool IsFriendsChallenge(PBMTurnReady notice) => notice.TurnNumber <= 1 && notice.GameOptions.IsChallengeToPlayer();

    /// <summary>Or on its way. It marks each game that waits for the player.</summary>
    private static bool IsListInSight =>
        CommandRegistry.IsRunning<RunOnlineMatchesFlow>() && RunLoginPromptFlow.FindPrompter() is { CurrentPrompt: null };

    /// <summary>The player has opened the game, and waited for somebody. A friend who is asked for one may not have come yet.</summary>
    private bool HasJustBeenJoined =>
        notice.TurnNumber <= 1 && !notice.GameOptions!.IsBetweenFriends() && notice.GameOptions!.GetValueOrDefault(JYGameOptions.CreatorID) == AccountUtils.GetLocalAccountID().ToString();

    private string Opponent => Array.Find(notice.playerSlots ?? [], static player => player.accountID != AccountUtils.GetLocalAccountID())?.username ?? "";

    protected override IEnumerator execute()
    {
        // Without an answer the notice may well be true, and a click would tell.
        var check = new CheckActiveInGame(notice.GameID!);
        yield return check;

        // The way back from an online table logs the player in anew.
        if (!AccountUtils.IsLoggedIn())
            yield break;
        if ((check.ActiveInGame || check.IsUndecided) && PlayQueue.IsNews(notice) && !IsInWaitingRoomOf(notice.GameID) && NewQuestion is { } question)
            yield return Offer(question, notice.GameID!);
        else
            Acknowledge();
    }

    protected override void Acknowledge()
    {
        PlayQueue.ReceivedPBMTurnReady(notice);
        base.Acknowledge();
    }

    private ConfirmOrDenyPrompt? TurnQuestion()
    {
        if (IsFriendsChallenge(notice))
            return new ChallengePrompt(notice.playerSlots ?? [], notice.GameOptions!);
        if (IsListInSight)
            return null;
        var words = new NotificationPopupData(
            "playonline.yourTurn", "multiplayer.yourTurn", (notice.playerSlots ?? []).Select(static player => player.username ?? ""), notice.GameID, isActionable: true);
        var message = HasJustBeenJoined ? $"{L.LT("notices.joined", Markup.Escape(Opponent.AsPlayerName()))}\n{words.Body}" : words.Body;
        return Question(words.Title, message, PromptFlavors.NotificationPrompt);
    }
}
