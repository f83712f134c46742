using System.Collections;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.networking.commands;

namespace ravirorade.match.commands;

/// <summary>Asks the game service whether the player still takes part in a game.</summary>
public sealed class CheckActiveInGame(GameID gameID) : Command
{
    /// <summary>The text's key, by which the service says why there is no such game.</summary>
    private const string CalledOff = "multiplayer.calledoff";

    private GameServiceRequest? request;

    public GameID GameID => gameID;

    /// <summary>The service says that the player takes part.</summary>
    public bool ActiveInGame { get; private set; }

    /// <summary>Nobody knows: the service can't be reached, has failed or doesn't know who asks.</summary>
    public bool IsUndecided { get; private set; }

    /// <summary>The service says that the friend has taken the game back. Else the player may have declined it, on another device.</summary>
    public bool IsCalledOff { get; private set; }

    /// <inheritdoc cref="ZyvWebRequestCommand.LogsErrors"/>
    public bool LogsErrors { get; init; } = true;

    /// <summary>For the game service, which needs only look into its books.</summary>
    internal static string QuestionFor(GameID gameID) => $"isplayerstillactiveingame?gameID={gameID}&client={Uri.EscapeDataString(ClientVersion.Client)}";

    /// <inheritdoc cref="GameServiceRequest.EndLoginIfRefused"/>
    public bool EndLoginIfRefused() => request!.EndLoginIfRefused();

    protected override IEnumerator execute()
    {
        request = new GameServiceRequest(QuestionFor(gameID), ignore404: true) { LogsErrors = LogsErrors };
        yield return request;
        ActiveInGame = request.Status().Succeeded;
        IsCalledOff = !ActiveInGame && JSON.Deserialize<Dictionary<string, string>>(request.Response.Text)?.GetValueOrDefault("error") == CalledOff;
        IsUndecided = !ActiveInGame && !request.Response.IsNotFound;
    }
}
