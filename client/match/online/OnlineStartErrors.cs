using Vesk;
using Vesk.utils.localization;
using static zyv.core.networking.commands.ZyvWebRequestCommand;

namespace zyv.core.match;

/// <summary>Why the way to an online table has failed, and what the player reads of it.</summary>
/// <remarks>If the game service doesn't even name the game's host, its request's own failure is the reason.</remarks>
public static class OnlineStartErrors
{
    private const string GameEnded = "dialogmessages.continuegame.failure.gameended";

    /// <summary>The match's host is out of reach, or has hung up.</summary>
    public static readonly ErrorInfo HostAway = Because(500, "dialogmessages.continuegame.playeractivationfailure");

    /// <summary>The host has taken the connection, and then said nothing.</summary>
    public static readonly ErrorInfo HostSilent = Because(501, "dialogmessages.continuegame.playeractivationfailure");

    /// <summary>The host doesn't know the seat, or can't be understood. With another seat it may go well.</summary>
    public static readonly ErrorInfo SeatLost = Because(502, "disconnect.defaultReason");

    public static readonly ErrorInfo NoConnection = Because(503, "network.checkConnection");

    /// <summary>The service says that the player has no part in the game any more.</summary>
    public static readonly ErrorInfo NotInGame = Because(504, "multiplayer.matchremoved");

    /// <summary>The service no longer accepts the player's login.</summary>
    public static readonly ErrorInfo LoginOver = Because(505, "dialogmessages.continuegame.failure.login");

    /// <summary>The host talks, but lays no table.</summary>
    public static readonly ErrorInfo NoTable = Because(506, "match.start.failure");

    /// <summary>The player has sat down on another device in the same moment.</summary>
    public static readonly ErrorInfo SeatTaken = Because(507, "disconnect.duplicatelogin");

    /// <param name="refusal">What the service's request has ended in. None if it has answered, but named no seat.</param>
    public static ErrorInfo NoSeat(Exception? refusal) =>
        new() { Code = 1, Exception = new InvalidOperationException("Could not establish game context", refusal) };

    /// <summary>The game has ended, and the player hasn't seen how.</summary>
    /// <param name="game">With its results.</param>
    public static ErrorInfo Ended(SaveMetaData game) => new() { Code = 508, Exception = new Reason(GameEnded) { EndedGame = game } };

    /// <inheritdoc cref="Ended"/>
    public static SaveMetaData? EndedGameIn(ErrorInfo failure) => (failure.Exception as Reason)?.EndedGame;

    /// <summary>The service knows of no such game that the player could enter.</summary>
    public static bool IsOver(ErrorInfo failure) =>
        failure.Equals(NotInGame) || EndedGameIn(failure) is not null || RefusalIn(failure) is ErrorStatusException { Response.IsNotFound: true };

    public static LocalizedString MessageFor(ErrorInfo failure)
    {
        if (failure.Exception is Reason { EndedGame: null } reason)
            return reason.Message;

        return new("dialogmessages.continuegame.failure", L.LT(RefusalIn(failure) switch
        {
            _ when IsOver(failure) => GameEnded,
            null or ErrorStatusException => "dialogmessages.continuegame.failure.service",
            _ => "dialogmessages.continuegame.failure.offline",
        }));
    }

    private static Exception? RefusalIn(ErrorInfo failure) =>
        failure.Exception?.InnerException ?? (failure.Code is ErrorCodes.HttpError or ErrorCodes.NetworkError ? failure.Exception : null);

    private static ErrorInfo Because(int code, string textKey) => new() { Code = code, Exception = new Reason(textKey) };

    private sealed class Reason(string textKey) : Exception(textKey)
    {
        public SaveMetaData? EndedGame { get; init; }
    }
}
