using System.Collections;
using Networking.game;
using Vesk.json;
using Vesk.utils.ids;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.networking.commands;
using zyv.core.platform.providers;

namespace tricks.menus.commands;

/// <summary>Asks the game server for a match between the player and a friend.</summary>
/// <remarks>A refusal has the answer's status as its code, and the answer's body as its exception's message.</remarks>
public sealed class TricksRequestFriendMatch(
    AccountID againstAccount, string accountName, int aiCount, int aiLevel, string client, Dictionary<string, string> gameOptions) : FailableCommand
{
    /// <summary>There after a success.</summary>
    public ZYVGameSession? GameSession { get; private set; }

    protected override IEnumerator execute()
    {
        var url = FormattableString.Invariant($"{(string)Prefs.GameURL}startfriendgame?aiCount={aiCount}&aiLevel={aiLevel}&accounts={againstAccount}")
            + $"&names={Uri.EscapeDataString(accountName)}&gameOptions={Uri.EscapeDataString(JSON.ToJSON(gameOptions))}&client={Uri.EscapeDataString(client)}";
        var request = new ZyvWebRequestCommand(url, requestHeaders: new Dictionary<string, string> { ["zyv_platform_token"] = PlatformProvider.TokenString })
        {
            MayBeRefused = true,
        };
        yield return request;

        var answer = request.Response;
        if (answer.HasHttpError && !answer.HasNetworkError)
            Outcome = new ErrorInfo { Code = answer.Code, Exception = new Exception(answer.Text) };
        else if (request.Status().Failed)
            Outcome = request.Status();
        else if (JSON.Deserialize<ZYVGameSession>(answer.Text) is { GameSessionID: not null } session)
            GameSession = session;
        else
            Outcome = new Exception("The server named no game session.");
    }
}
