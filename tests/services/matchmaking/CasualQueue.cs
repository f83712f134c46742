using Vesk.json;

namespace Services;

/// <summary>One queue for players who want a casual game. The second who comes gets one with the first; both find a notice of it.</summary>
internal sealed class CasualQueue(GameBook games)
{
    private readonly List<Account> waiting = [];

    public void Open(Door door)
    {
        door.Get("/game/v1/getcasualqueuestatus", StatusOf);
        door.Get("/game/v1/joincasualgame", request =>
        {
            Join(request.Player);
            return StatusOf(request);
        });
        door.Get("/game/v1/leavecasualqueue", request =>
        {
            waiting.Remove(request.Player);
            return StatusOf(request);
        });
    }

    /// <exception cref="Refusal">Other games have to end first.</exception>
    public void Join(Account player)
    {
        if (games.HasTooMany(player))
            throw new Refusal(403, "The player has too many games.");
        if (!waiting.Contains(player))
            waiting.Add(player);
        if (waiting is not [var first, var second])
            return;
        waiting.Clear();
        games.Begin([first, second], [], present: []);
    }

    private string StatusOf(Request request) =>
        JSON.ToJSON(new Dictionary<string, object> { ["in_queue"] = waiting.Contains(request.Player), ["queued_players"] = waiting.Count });
}
