using System.Collections;
using marro;
using Networking.lobby.responses;
using Stage;
using Vesk.json.events;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.session.commands;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>
/// A step between the lobby's screens, which may ask the lobby for something. If the connection is lost meanwhile, the game provider
/// tells the player and leads home, so the step only ends.
/// </summary>
public abstract class LobbyStep : MenuStep
{
    /// <summary>For a request that the lobby may have granted.</summary>
    public const string Unanswered = "playonline.unanswered";

    protected const float LongestWait = 30;

    protected LobbySessionProvider Lobby { get; } = Finder.FindOrThrow<LobbySessionProvider>();

    /// <summary>Only found when needed: a step that is made after its scene has ended is never taken.</summary>
    protected ZOVLobbyGameProvider Games => field ??= Finder.FindOrThrow<ZOVLobbyGameProvider>();

    /// <summary>None if it no longer waits.</summary>
    protected DataComposition? Find(GameID gameID) => Games.Initialized && Games.All.TryGetValue(gameID, out var game) ? game : null;

    /// <summary>The player has had enough of waiting.</summary>
    protected bool HasGivenUp { get; private set; }

    /// <summary>The player waits for it, but not for ever, not when a match has begun meanwhile, and not for what a break has swallowed.</summary>
    protected IEnumerator Await(IEnumerator answer)
    {
        var deadline = Clock.UnscaledTime + LongestWait;
        var breaks = Games.MendedBreaks;
        var wait = new WaitForAnswer();
        yield return answer.WithInterruptOnAction(() => HasSceneEnded || Games.MendedBreaks > breaks || Clock.HasReached(deadline, Clock.UnscaledTime))
            .WhilePlayerWaits(wait);
        HasGivenUp = wait.IsGivenUp;
    }

    /// <summary>Asks again after a break that has swallowed the request.</summary>
    /// <param name="ask">Makes the request.</param>
    /// <param name="isWanted">Whether the list, which is up to date again, shows nothing of it.</param>
    protected IEnumerator AskAcrossBreaks(Func<IEnumerator> ask, Func<bool> isWanted)
    {
        int breaks;
        do
        {
            breaks = Games.MendedBreaks;
            yield return Await(ask());
        }
        while (!HasSceneEnded && Games.MendedBreaks > breaks && isWanted());
    }

    /// <summary>
    /// Tells why the lobby has refused a request, or that it hasn't answered and may have done it all the same. A success needs no words.
    /// Nor does a match that begins instead, as when two players change over to each other's games at once.
    /// </summary>
    protected IEnumerator SayHowItWent<TSuccess>(WriteToSessionAndAwaitResponse<TSuccess, LobbyJoinFailed> request) where TSuccess : ZYVEvent
    {
        if (HasSceneEnded || LobbySessionProvider.IsMatchStarting)
            return new Noop();

        return request switch
        {
            { FailureResponse: { } refusal } => new DisplayGenericPrompt(ModalScopes.Find().Curtain, new FlavoredDismissablePrompt(ReasonFor(refusal), title: null)),
            { ResponseResult: SessionResponseResult.NONE } => Say(Unanswered),
            _ => new Noop(),
        };
    }

    /// <summary>The lobby names a text, or writes one itself.</summary>
    internal static LocalizableText ReasonFor(LobbyJoinFailed refusal) => new(ServiceWords.CanBeRead(refusal.Message) ? refusal.Message : "playonline.error.refused");
}
