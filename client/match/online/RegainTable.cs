using System.Collections;
using Stage;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.match.selection;
using zyv.core.ui.prompt.finders;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.match.commands;

/// <summary>
/// Lays a table anew that has lost touch. Until the game service answers it stays in sight, with all its ways out; if that takes long,
/// the player is asked whether to stay.
/// </summary>
internal sealed class RegainTable(VeskOnlineMatch table) : Command
{
    private const float SecondsUntilQuestion = 20;

    /// <summary>A host counts as silent only after half a minute, in which the player has waited already.</summary>
    private const float SecondsUntilQuestionIfSilent = 5;

    private bool hasGoneOnElsewhere;

    /// <summary>The table has lost touch because its host refuses the player.</summary>
    public bool IsSeatRefused { get; init; }

    /// <summary>Another device of the player's is likely to have the seat.</summary>
    public bool IsSeatTaken { get; init; }

    /// <inheritdoc cref="AwaitGameService.IsHostSilent"/>
    public bool IsHostSilent { get; init; }

    /// <summary>The player has asked for the table on this device, and gets the seat even if another device has it.</summary>
    public bool IsWished { get; init; }

    /// <summary>The player has taken no other way meanwhile.</summary>
    private bool IsExpected => table.IsLive() && table.LeavesByItself;

    /// <summary>Over the table lies a summary, something that the player has opened, or the wait for an answer that may lead elsewhere.</summary>
    private static bool IsCovered =>
        ModalScopes.Find() is var scopes && (IsPrompting(scopes.Modal) || IsPrompting(scopes.Settings) || IsPrompting(scopes.Curtain));

    protected override IEnumerator execute()
    {
        var service = new AwaitGameService(table) { IsHostSilent = IsHostSilent };
        CommandUtil.Execute(service);
        var timeToAsk = Clock.UnscaledTime + (IsHostSilent ? SecondsUntilQuestionIfSilent : SecondsUntilQuestion);
        yield return StayUntil(() => service.Completed || Clock.HasReached(timeToAsk, Clock.UnscaledTime));
        if (!IsExpected)
            yield break;
        if (!service.Completed)
        {
            var reason = IsHostSilent ? "disconnect.defaultReason" : "disconnect.service";
            CommandUtil.Execute(new ZOVLeaveMatchDueToError(reason) { OffersReturn = true, Awaited = service });
            yield break;
        }

        if (!IsWished)
            yield return LookForSecondDevice(service.WasAway);
        if (hasGoneOnElsewhere && IsExpected)
        {
            CommandUtil.Execute(new ZOVLeaveMatchDueToError("disconnect.duplicatelogin") { OffersReturn = true });
            yield break;
        }

        // What covers the table may stay for long, and the service may be away again by then.
        var wasCovered = IsCovered;
        yield return StayUntil(static () => !IsCovered);
        if (IsExpected)
            CommandUtil.Execute(wasCovered ? new RegainTable(table) { IsWished = IsWished } : new ZOVReloadMatch());
    }

    private IEnumerator LookForSecondDevice(bool wasServiceAway)
    {
        // While the service is being restarted, the host refuses everybody.
        var isRefusalCertain = IsSeatRefused && !wasServiceAway;
        if (!isRefusalCertain)
        {
            var seat = new CheckSeat(table);
            yield return StayFor(seat);
            if (!seat.IsRefused)
                yield break;
            table.UnheardAnswer?.IsOutdated = true;
        }

        var players = new CountPlayersAtTable(table.GameSession!.GameID!);
        yield return StayFor(players);
        hasGoneOnElsewhere = isRefusalCertain ? SecondDevice.HasSeat(players, IsSeatTaken) : players.IsFull;
    }

    private static bool IsPrompting(ModalScope? scope) => GenericPrompterFinder.FindPrompterForScope(scope, fallbackToNoScope: false) is { IsPrompting: true };

    private IEnumerator StayFor(Command answer)
    {
        CommandUtil.Execute(answer);
        return StayUntil(() => answer.Completed);
    }

    private IEnumerator StayUntil(Func<bool> condition)
    {
        while (IsExpected && !condition())
        {
            // A card that is played now would be lost. The new table asks for it again.
            Selection.Get().EndOffer();
            yield return null;
        }
    }
}
