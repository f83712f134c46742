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

    /// <summary>That is how it has lost touch.</summary>
    public bool IsSeatRefused { get; init; }

    /// <summary>And so another device of the player's is likely to have the seat.</summary>
    public bool IsSeatTaken { get; init; }

    /// <summary>The player has taken no other way meanwhile.</summary>
    private bool IsExpected => table.IsLive() && table.LeavesByItself;

    /// <summary>By a summary that is still being read, by whatever the player has opened, or by a wait for an answer that may lead elsewhere.</summary>
    private static bool IsCovered => ModalScopes.Find() is var scopes && (IsPrompting(scopes.Modal) || IsPrompting(scopes.Settings) || IsPrompting(scopes.Curtain));

    protected override IEnumerator execute()
    {
        var service = new AwaitGameService(table);
        CommandUtil.Execute(service);
        var timeToAsk = Clock.UnscaledTime + SecondsUntilQuestion;
        yield return StayUntil(() => service.Completed || Clock.HasReached(timeToAsk, Clock.UnscaledTime));
        if (!IsExpected)
            yield break;
        if (!service.Completed)
        {
            CommandUtil.Execute(new ZOVLeaveMatchDueToError("disconnect.service") { OffersReturn = true, Awaited = service });
            yield break;
        }

        // While the service is being restarted, the host refuses everybody.
        if (IsSeatRefused && !service.WasAway)
        {
            var players = new CountPlayersAtTable(table.GameSession!.GameID!);
            CommandUtil.Execute(players);
            yield return StayUntil(() => players.Completed);
            if (!IsExpected)
                yield break;
            if (SecondDevice.HasSeat(players, IsSeatTaken))
            {
                CommandUtil.Execute(new ZOVLeaveMatchDueToError("disconnect.duplicatelogin") { OffersReturn = true });
                yield break;
            }
        }

        // That may take long, and the service may be away again.
        var wasCovered = IsCovered;
        yield return StayUntil(static () => !IsCovered);
        if (IsExpected)
            CommandUtil.Execute(wasCovered ? new RegainTable(table) : new ZOVReloadMatch());
    }

    private static bool IsPrompting(ModalScope? scope) => GenericPrompterFinder.FindPrompterForScope(scope, fallbackToNoScope: false) is { IsPrompting: true };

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
