using Stage;

namespace marro;

/// <summary>
/// What a player has said in a room and hasn't seen in its chat yet. It outlasts the connection: over the next one it is said again,
/// unless the server had heard it and only the answer was lost.
/// </summary>
internal sealed class UnheardLines
{
    private readonly List<ClientChatMessage> lines = [];

    /// <summary>The time stamp of the player's newest line that has come back.</summary>
    private long newestHeard;

    /// <summary>When the oldest line was said, or one last came back.</summary>
    private DateTimeOffset waitingSince;

    public IReadOnlyList<ClientChatMessage> Lines => lines;

    /// <summary>By the clock on the wall, which goes on while the device sleeps.</summary>
    public TimeSpan Wait => lines.Count > 0 ? Now - waitingSince : TimeSpan.Zero;

    private static DateTimeOffset Now => Host.Current.Time.GetUtcNow();

    public void Add(ClientChatMessage line)
    {
        if (lines.Count == 0)
            waitingSince = Now;
        lines.Add(line);
    }

    /// <returns>Their words, in one line.</returns>
    public string TakeAll()
    {
        var words = string.Join(' ', lines.Select(static line => line.Message));
        lines.Clear();
        return words;
    }

    /// <param name="line">Of the player's, and has come back. If the server has changed its words, it is the oldest.</param>
    public void Hear(ClientChatMessage line)
    {
        if (lines.Count > 0)
            lines.RemoveAt(Math.Max(0, PlaceOf(line)));
        waitingSince = Now;
        NoteHeard([line]);
    }

    /// <param name="history">Of the player's lines alone. Those that had come back before say nothing of these, even in the same words.</param>
    public void RemoveHeard(IEnumerable<ClientChatMessage> history)
    {
        foreach (var line in history)
        {
            if (line.Timestamp > newestHeard && PlaceOf(line) is >= 0 and var place)
                lines.RemoveAt(place);
        }
    }

    public void NoteHeard(IEnumerable<ClientChatMessage> history) => newestHeard = history.Select(static line => line.Timestamp).Append(newestHeard).Max();

    private int PlaceOf(ClientChatMessage line) => lines.FindIndex(unheard => unheard.Message == line.Message);
}
