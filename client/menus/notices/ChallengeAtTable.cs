using System.Collections;
using marro.matchMaking;
using marro.src.account;
using ravirorade.match.commands;
using ravirorade.menus.prompts;
using ravirorade.settings;
using Stage;
using tricks.menus;
using Vesk.data;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.notifications;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>A friend has begun a game while the player sits at another table. Only a yes leaves that one, and it waits.</summary>
public sealed class ChallengeAtTable : GameOffer
{
    private readonly GameID game;
    private readonly ChallengePrompt question;

    private ChallengeAtTable(NotificationID? notice, GameID game, ChallengePrompt question) => (NoticeID, this.game, this.question) = (notice, game, question);

    /// <inheritdoc cref="ChallengePrompt.Friend"/>
    public string Friend => question.Friend;

    protected override NotificationID? NoticeID { get; }

    private static PlayQueue PlayQueue => Finder.FindOrThrow<PlayQueue>();

    /// <summary>The first that the player hasn't heard of, unless the friend has taken it back.</summary>
    public static ChallengeAtTable? Find() => !AccountUtils.IsLoggedIn() || Finder.FindOrThrow<Notifications>() is not { Initialized: true } notices
        ? null
        : notices.All.Select(From).FirstOrDefault(static challenge => challenge is not null && ContinueGamesBadge.IsUnderWay(challenge.game));

    protected override IEnumerator execute() => Offer(question, game);

    /// <summary>A yes is settled only on the way to the game. If this one has ended before the answer, the menus ask again.</summary>
    protected override void Acknowledge()
    {
        if (!question.Result && (!ZOVExitMatch.IsTooLate || question.IsDeclined))
            GameNotices.Settle(game);
    }

    protected override IEnumerator Ask(ConfirmOrDenyPrompt question) => RunSettingsFlow.ShowWhileGameLasts(question);

    protected override Command Enter(ZOVPlayTurnCommand start) => new GoToOtherTable(game) { WordsIfCalledOff = question.NewWordsIfCalledOff() };

    private static ChallengeAtTable? From(Notification notice) => notice.Payload switch
    {
        PBMTurnReady { TurnNumber: <= 1 } turn when PlayQueue.IsNews(turn) => From(notice, turn.GameID, turn.playerSlots, turn.GameOptions),
        PBMMatchFound match when PlayQueue.IsNews(match) => From(notice, match.GameID, match.playerSlots, match.GameOptions),
        _ => null,
    };

    private static ChallengeAtTable? From(Notification notice, GameID? game, AccountIDUsernameMetadata[]? players, Dictionary<string, string>? options) =>
        game is not null && options.IsChallengeToPlayer()
            ? new ChallengeAtTable(notice.NotificationID, game, new ChallengePrompt(players ?? [], options, "notices.challenge.attable"))
            : null;
}
