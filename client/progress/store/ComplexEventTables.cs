using System.Globalization;
using Stage;
using Vesk.json;
using Vesk.utils.ids;
using static offlineChallenges.OfflineChallenges;

namespace offlineChallenges;

/// <summary>The complex events of each game that was begun, and the text in which they outlast the run.</summary>
/// <param name="initialEvents">Makes those with which a game begins.</param>
internal sealed class ComplexEventTables(Func<IEnumerable<ComplexEvent>> initialEvents)
{
    private const string BetweenGames = "$|$";
    private const string AfterGameID = "$>$";
    private const string BetweenEvents = "$,$";
    private const string AfterEventID = "$:$";

    private readonly OrderedDictionary<GameID, OrderedDictionary<int, ComplexEvent>> games = [];

    public IEnumerable<ComplexEvent> Of(GameID? game) => game is not null && games.TryGetValue(game, out var events) ? events.Values : [];

    /// <summary>That game's events by their ids. A new game gets its first ones.</summary>
    public OrderedDictionary<int, ComplexEvent> Open(GameID game)
    {
        if (!games.TryGetValue(game, out var events))
            games[game] = events = new(initialEvents().Select(initial => KeyValuePair.Create(initial.EventID, initial)));
        return events;
    }

    /// <summary>A game without events leaves no trace, or the text would grow with each.</summary>
    public string ToText() => string.Join(BetweenGames, games.Where(game => game.Value.Count > 0).Select(game =>
        game.Key + AfterGameID + string.Join(BetweenEvents, game.Value.Values.Select(TextOf))));

    /// <summary>Games that the text doesn't name stay as they are. What is malformed is logged and passed over.</summary>
    public void Read(string text)
    {
        if (text != "" && text.Split(BetweenGames).Count(game => !TryReadGame(game)) > 0)
            Log.Info($"[OfflineChallenges] Ignored what is malformed in the stored events: {text}");
    }

    private static string TextOf(ComplexEvent stored) => stored.EventID.ToString(CultureInfo.InvariantCulture) + AfterEventID + JSON.ToJSON(stored);

    private bool TryReadGame(string text)
    {
        if (text.Split(AfterGameID) is not [var id, var entries] || !Guid.TryParse(id, out var guid))
            return false;
        var events = Open(new GameID(guid));
        return entries.Split(BetweenEvents, StringSplitOptions.RemoveEmptyEntries).Count(entry => !TryReadEvent(entry, events)) == 0;
    }

    private static bool TryReadEvent(string text, OrderedDictionary<int, ComplexEvent> events)
    {
        if (text.Split(AfterEventID) is not [var number, var json] || !int.TryParse(number, CultureInfo.InvariantCulture, out var id))
            return false;
        if (!events.TryGetValue(id, out var live))
            return true;
        if (JSON.Deserialize(json, live.GetType()) is not ComplexEvent stored)
            return false;
        live.Restore(stored);
        return true;
    }
}
