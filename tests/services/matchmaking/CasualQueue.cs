using Vesk.json;

namespace Services;

/// <summary>One queue for players who want a casual game. The second who comes gets one with the first; both find a notice of it.</summary>
internal sealed class CasualQueue(GameBook games)
{
    private readonly List<Account> waiting = [];

    public void Open(Door door)
    {
        door.Get("/game/v1/getcasualqueuestatus", StatusOf);
        door.Get("/game/v1/joincasualgame", Join);
        door.Get("/game/v1/leavecasualqueue", request =>
        {
            waiting.Remove(request.Player);
            return StatusOf(request);
        });
    }

    private string StatusOf(Request request) =>
        JSON.ToJSON(new Dictionary<string, object> { ["in_queue"] = waiting.Contains(request.Player), ["queued_players"] = waiting.Count });

    private string Join(Request request)
    {
        var player = request.Player;
        if (games.HasTooMany(player))
            throw new Refusal(403, "The player has too many games.");
        if (!waiting.Contains(player))
            waiting.Add(player);
        if (waiting is [var first, var second])
        {
            waiting.Clear();
            games.Begin([first, second], [], present: []);
        }
        return StatusOf(request);
    }
}
