using System.Collections;
using Networking.game;
using ravirorade.match.commands;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace ravirorade.menus.commands;

/// <summary>Asks the game server for a match between the player and friends.</summary>
/// <param name="gameOptions">None leaves all of them to the server.</param>
/// <remarks>A refusal has the answer's status as its code, and the answer's body as its exception's message.</remarks>
public abstract class FriendGameRequest(
    IEnumerable<AccountID> accounts, IEnumerable<string> names, int aiCount, int aiLevel, string client, Dictionary<string, string>? gameOptions)
    : FailableCommand
{
    private const string Separator = ",%20";

    /// <summary>There after a success.</summary>
    public ZYVGameSession? GameSession { get; private set; }

    /// <summary>The text for a failure. Without a clear no the friend may have the challenge, and another would make a second game.</summary>
    public string FailureText => Status().Equals(OnlineStartErrors.LoginOver)
        ? "login.over"
        : Refusal.ReasonIn(Status(), otherwise: Refusal.IsOne(Status()) ? "dialogmessages.invitefriend.failure" : "friends.game.unanswered");

    private string Question
    {
        get
        {
            var options = gameOptions is null ? "" : $"&gameOptions={Uri.EscapeDataString(JSON.ToJSON(gameOptions))}";
            return FormattableString.Invariant($"startfriendgame?aiCount={aiCount}&aiLevel={aiLevel}")
                + $"&accounts={string.Join(Separator, accounts)}&names={string.Join(Separator, names.Select(Uri.EscapeDataString))}"
                + $"{options}&client={Uri.EscapeDataString(client)}";
        }
    }

    protected override IEnumerator execute()
    {
        var request = new GameServiceRequest(Question) { MayBeRefused = true, IsSentOnce = true };
        yield return request;

        var answer = request.Response;
        var isLoginOver = request.EndLoginIfRefused();
        if (isLoginOver)
            Outcome = OnlineStartErrors.LoginOver;
        else if (answer.HasHttpError && !answer.HasNetworkError)
            Outcome = new ErrorInfo { Code = answer.Code, Exception = new Exception(answer.Text) };
        else if (request.Status().Failed)
            Outcome = request.Status();
        else if (JSON.Deserialize<ZYVGameSession>(answer.Text) is { GameSessionID: not null } session)
            GameSession = session;
        else
            Outcome = new Exception("The server named no game session.");
    }
}
