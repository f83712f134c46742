using System.Collections;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.networking.commands;

namespace platformCore.scoreboard;

/// <summary>Asks for a part of the rankings: their top, the places round one player, or some players among themselves.</summary>
/// <param name="global">All products together, not the client's alone.</param>
/// <param name="number">How many rows at most.</param>
public sealed class FetchScoreboard(
    string url, bool global, int top, int number, AccountID? relativeTo, AccountID[]? friends, string client) : FailableCommand
{
    private const int Unreadable = -1;

    /// <summary>None until it has succeeded.</summary>
    public Scoreboard? Scoreboard { get; private set; }

    private string Address
    {
        get
        {
            var board = global || client == "" ? "" : $"{Uri.EscapeDataString(client)}/";
            var round = relativeTo is null ? "" : $"&relative={relativeTo}";
            var among = friends is null ? "" : $"&friends={string.Join<AccountID>(',', friends)}";
            return FormattableString.Invariant($"{url}/scoreboard/v1/{board}scores?top={top}&n={number}{round}{among}");
        }
    }

    protected override IEnumerator execute()
    {
        var request = new ZyvWebRequestCommand(Address);
        yield return request;
        Outcome = request.Status();
        if (Outcome.Failed)
            yield break;

        Scoreboard = JSON.Deserialize<Scoreboard>(request.Response.Text);
        if (Scoreboard is null)
            Outcome = new ErrorInfo { Code = Unreadable, Exception = new Exception("The scoreboard's answer can't be read.") };
    }
}
