using System.Collections;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.prompt.commands;
using RequestErrors = zyv.core.networking.commands.ZyvWebRequestCommand.ErrorCodes;

namespace ravirorade.match.commands;

/// <summary>Says why a running game could not be entered, unless its start has said so already.</summary>
/// <param name="status">Of the <see cref="ZOVPlayTurnCommand"/> or <see cref="PlayVeskOnlineMatch"/> that has failed.</param>
public sealed class ContinueGameFailed(ErrorInfo status) : Command
{
    /// <summary>The player has read a message of the start's own, or is wherever else somebody wanted them.</summary>
    public static bool IsSettled(ErrorInfo status) => status.Succeeded || status.Code == PlayMatchCommand.StartFailed;

    public static LocalizedString MessageFor(ErrorInfo status) => new("dialogmessages.continuegame.failure", L.LT(ReasonFor(status)));

    protected override IEnumerator execute()
    {
        if (!IsSettled(status))
            yield return new ShowMessage(MessageFor(status));
    }

    /// <returns>A text key.</returns>
    private static string ReasonFor(ErrorInfo status)
    {
        // A start that got no seat wraps what the service's request has ended in.
        var request = status.Exception?.InnerException ?? (status.Code is RequestErrors.HttpError or RequestErrors.NetworkError ? status.Exception : null);
        return request?.Message switch
        {
            null => "dialogmessages.continuegame.failure.service",
            var answer when answer.Contains("Response code: 404") || answer.Contains("Response code: 501") => "dialogmessages.continuegame.failure.gameended",
            var answer when answer.Contains("Response code: ") => "dialogmessages.continuegame.failure.service",
            _ => "dialogmessages.continuegame.failure.offline",
        };
    }
}
