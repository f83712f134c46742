using System.Collections;
using marro.src.account;
using ravirorade.match.commands;
using Stage;
using Vesk;
using Vesk.json;
using Vesk.utils.ids;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.platform.providers;

namespace ravirorade.menus.commands;

/// <summary>Asks the game service for the player's online games. Without such a service there are none.</summary>
/// <param name="client">The name by which the servers know the game.</param>
public sealed class GetReconnectableGames(string client) : FailableCommand
{
    private const char Comma = ',';

    /// <summary>The lists come every few seconds, and the service may go on refusing.</summary>
    private const float SecondsBetweenReminders = 60;

    private static float nextReminder;

    private GameServiceRequest? request;

    static GetReconnectableGames() => Host.Made += static () => nextReminder = 0;

    /// <summary>Empty until the command has succeeded.</summary>
    public IReadOnlyList<SaveMetaData> Games { get; private set; } = [];

    /// <summary>For a call that is made again and again.</summary>
    public bool LogsErrors { get; init; } = true;

    /// <inheritdoc cref="GameServiceRequest.EndLoginIfRefused"/>
    public bool EndLoginIfRefused() => request?.EndLoginIfRefused() ?? false;

    /// <summary>That game with its results, if it is over and the player has yet to see them.</summary>
    public SaveMetaData? FindEnded(GameID? game) => Games.FirstOrDefault(listed => listed.gameID == game && listed.gameResults is { Length: > 0 });

    protected override IEnumerator execute()
    {
        if (!GameServiceRequest.HasService)
            yield break;

        var asker = PlatformProvider.Token?.AccountID;
        request = new GameServiceRequest($"getgames?client={Uri.EscapeDataString(client)}") { LogsErrors = LogsErrors };
        yield return request;
        if (request.Status().Failed)
            Outcome = request.Status();
        else if (!AccountProvider.Find().Initialized || PlatformProvider.Token?.AccountID != asker)
            Outcome = CoreErrors.GENERIC_DISCONNECTED; // The player has logged out meanwhile, or another has logged in.
        else if (JSON.Deserialize<List<SaveMetaData>>(request.Response.Text) is { } games)
            Take(games);
        else
            Outcome = new InvalidOperationException("The game service sent no list of games.");
    }

    private void Take(List<SaveMetaData> games)
    {
        Games = games.FindAll(static game => game?.gameID is not null);

        // A match on this device may be played in the name of another account, which remembers results of its own.
        if (PlatformProvider.Token?.AccountID is not { } player || new AccountID(player) != AccountUtils.GetLocalAccountID())
            return;

        var listed = Games.Select(static game => game.gameID!.ToString()).ToHashSet();
        string processed = Prefs.ProcessedGameResults;
        var stillOfUse = processed.Split(Comma, StringSplitOptions.RemoveEmptyEntries).Where(listed.Contains).Distinct().ToList();
        Prefs.ProcessedGameResults.Set(string.Join(Comma, stillOfUse));

        var seen = Games.Where(game => game.gameResults is { Length: > 0 } && stillOfUse.Contains($"{game.gameID}")).ToList();
        if (seen.Count == 0 || !Clock.HasReached(nextReminder, Clock.UnscaledTime))
            return;

        // The service hasn't heard of it. On another device the game would count once more.
        nextReminder = Clock.UnscaledTime + SecondsBetweenReminders;
        foreach (var game in seen)
            CommandUtil.Execute(new ResignCasualGame(game.gameID!, notifyOnFailure: false) { Client = client });
    }
}
