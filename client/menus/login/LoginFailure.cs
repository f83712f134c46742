using Stage;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.networking.commands;
using zyv.core.platform.auth;

namespace ravirorade.menus.commands;

/// <summary>What a failed login means for the player.</summary>
internal static class LoginFailure
{
    /// <summary>Or an address that nobody has, or an account that was banned.</summary>
    public const int WrongPassword = 403;

    /// <summary>This version of the game may not play online any more.</summary>
    public const int TooOld = 1210000;

    private const int Broken = 500;
    private const int BannedAddress = 1010010;

    private const string DontMatch = "dialogmessages.login.errors.invalidlogin";

    public const string Unexpected = "dialogmessages.login.errors.default";

    /// <summary>The remembered password was refused, and nobody has typed anything.</summary>
    public const string Outdated = "dialogmessages.login.errors.outdated";

    /// <summary>The same password would be refused again.</summary>
    public static bool IsRefusal(ErrorInfo failure) => failure.Code is 401 or WrongPassword or 426;

    /// <summary>The service has said nothing about the password.</summary>
    public static bool IsOutOfReach(ErrorInfo failure) =>
        failure.Code is CoreErrors.GENERIC_INTERRUPTION or CoreErrors.UNEXPECTED_EXCEPTION || IsUnanswered(failure.Code);

    /// <summary>It is worth another try by hand. A remembered password only is where it was refused, and not where the service has failed.</summary>
    public static bool CanBeMended(ErrorInfo failure, bool hasPlayerTyped) =>
        failure.Code == WrongPassword || (hasPlayerTyped && failure.Code is not (401 or 426 or TooOld or BannedAddress));

    /// <returns>A text key. A failure that nobody has foreseen is logged.</returns>
    public static string MessageFor(ErrorInfo failure, bool hasPlayerTyped)
    {
        // The service's own reason wins, but for a wrong password: it doesn't know whether anybody has typed that.
        if (IsRefusal(failure) && failure.Exception is AuthResponseError { LocKey: { } reason and not DontMatch } && L.Has(reason))
            return reason;

        switch (failure.Code)
        {
            // A service may also mean that the game is too old, so the words speak of both.
            case (int)ApiStatus.EmailNotVerified: return "dialogmessages.login.errors.unconfirmed";
            case 426 or TooOld: return "dialogmessages.login.errors.upgradeclient";
            case WrongPassword: return hasPlayerTyped ? DontMatch : Outdated;
            case ZyvWebRequestCommand.ErrorCodes.NetworkError: return "dialogmessages.login.errors.no.internet";
            case var code when IsUnanswered(code): return "dialogmessages.login.errors.couldnotconnect";
            case 1010000: return "dialogmessages.login.errors.gatewaydown";
            case BannedAddress: return "dialogmessages.login.errors.ipbanned";
            case 1010020 or 1010030: return "dialogmessages.login.errors.maintenance";
            case 1010040: return "dialogmessages.login.errors.serverfull";
        }
        Log.Error($"Got unexpected login failure: {failure.Code}{(failure.Exception is { } cause ? $", {cause.Message}" : "")}");
        return Unexpected;
    }

    /// <summary>A service that breaks may do so at this very login, which then isn't tried again by itself.</summary>
    private static bool IsUnanswered(int code) => code is 404 or 1111001 || (code != Broken && ZyvWebRequestCommand.ErrorCodes.IsUnanswered(code));
}
