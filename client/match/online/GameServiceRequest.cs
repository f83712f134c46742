using System.Text.RegularExpressions;
using ravirorade.menus.commands;
using Stage;
using vorn.src.preferences;
using zyv.core;
using zyv.core.networking;
using zyv.core.networking.commands;
using zyv.core.platform.authentication;
using zyv.core.platform.providers;

namespace ravirorade.match.commands;

/// <summary>Asks the service that keeps the online games something, in the name of whoever is logged in.</summary>
/// <param name="question">The operation with its parameters, such as "getgames?client=tricks".</param>
/// <param name="ignore404">A 404 is a usual answer to this question, and isn't logged.</param>
/// <param name="timeout">In seconds.</param>
public sealed partial class GameServiceRequest(string question, bool ignore404 = false, int timeout = ZyvWebRequestCommand.DefaultTimeoutSeconds)
    : ZyvWebRequestCommand(Prefs.GameURL + question, timeout: timeout, requestInitializer: TokenHeader.Add, ignore404: ignore404)
{
    private readonly PlatformToken? login = PlatformProvider.Token;

    /// <summary>Without a service, nobody has online games, and nothing need be asked.</summary>
    public static bool HasService => !ServerAddress.IsPlaceholder(Prefs.GameURL);

    /// <summary>
    /// Signs the player out if the service no longer accepts the login, unless the login was renewed while the question was on its way: then
    /// the answer speaks of the one before. <see cref="SignInAgain"/> gets the player another.
    /// </summary>
    /// <returns>Whether the login is over.</returns>
    public bool EndLoginIfRefused()
    {
        if (Response.Code != 401 || login != PlatformProvider.Token)
            return false;
        if (login is not null)
            Finder.FindOrThrow<PlatformProvider>().Disconnect(clearToken: true);
        return true;
    }

    /// <summary>Writes question and answer into the log, if "NetworkLogging" is on. A player session opens a seat, so its id is masked.</summary>
    public void LogAs(string name)
    {
        if (Prefs.NetworkLogging)
            Log.Info($"{name}: {(string)Prefs.GameURL}{question}\n{PlayerSession.Replace(Response.Text ?? "", "$1…")}");
    }

    [GeneratedRegex("""("PlayerSessionId"\s*:\s*")(\\.|[^"\\])*""", RegexOptions.IgnoreCase)]
    private static partial Regex PlayerSession { get; }
}
