using marro.matchMaking;
using ravirorade.data;
using ravirorade.menus.prompts.behaviours;
using ravirorade.notifications;
using Stage;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.data;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Tells the player of one notice, which counts as seen from then on, whatever the player answers.</summary>
public abstract class NoticeFlow : GameOffer
{
    private readonly ZOVNotifications notices = Scenes.Find<ZOVNotifications>() ?? throw new InvalidOperationException($"Could not find {nameof(ZOVNotifications)}");

    protected static PlayQueue PlayQueue => Finder.FindOrThrow<PlayQueue>();

    /// <summary>Where the player will see the game begin, unless it should have begun long ago.</summary>
    protected static bool IsInWaitingRoomOf(GameID? game) =>
        Scenes.Find<WaitingForPlayersPromptBehaviour>() is { Prompt: { Resolved: false, PromptData: var room } }
        && room.GetOne<IDComponent<GameID>>().ID == game && !room.GetOne<PendingGameData>().IsOverdue;

    protected override NotificationID? NoticeID => notices.CurrentID;

    protected override void Acknowledge() => notices.AcknowledgeNotification();

    /// <param name="title">As the player reads it.</param>
    /// <param name="message">As the player reads it, with all names escaped.</param>
    protected static ConfirmOrDenyPrompt Question(string title, string message, params string[] flavors) => flavors.Aggregate(
        new ConfirmOrDenyPrompt(new DataComposition(new BasicDescription(message), new BasicName(title))), static (question, flavor) => question.WithFlavor(flavor));

    /// <summary>Nobody can say no to a game against the clock: it runs already.</summary>
    protected static ConfirmOrDenyPrompt LiveGameQuestion() =>
        Question(L.LT("playonline.yourTurn"), L.LT("prompt.readylivegame"), PromptFlavors.NoCancelNotificationPrompt);
}
