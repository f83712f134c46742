using System.Text.Json;
using Vesk.json;

namespace Services;

/// <summary>A session with one client, seen from the server. It outlives its connections.</summary>
/// <remarks>All public members may be called from any thread.</remarks>
public sealed class ServedSession
{
    private readonly Lock turn = new();
    private readonly SessionServer server;
    private readonly SortedDictionary<uint, string> unconfirmed = [];
    private readonly HashSet<uint> seen = [];
    private readonly List<string> heard = [];
    private SessionLine line;
    private uint lastNumber;

    internal ServedSession(SessionServer server, string name, SessionLine line) => (this.server, Name, this.line) = (server, name, line);

    /// <summary>The text with which the client may ask for it again.</summary>
    public string Name { get; }

    /// <summary>Who has logged in, if anybody has.</summary>
    public Account? Player { get; internal set; }

    /// <summary>The JSON of all messages that have come for this session, each once, the oldest first.</summary>
    public IReadOnlyList<string> Heard
    {
        get
        {
            lock (turn)
                return [.. heard];
        }
    }

    /// <summary>How many messages the client hasn't confirmed, if it has to. They are sent again on its next connection.</summary>
    public int Unconfirmed
    {
        get
        {
            lock (turn)
                return unconfirmed.Count;
        }
    }

    private bool ConfirmsAll => server.Options.GetValueOrDefault("ackAllRequests") == "true";

    /// <summary>As it travels, to be sent in pieces.</summary>
    public static byte[] Frame(string text, uint flags = 0, uint number = 0) => SessionLine.Frame(number, flags, text);

    public void Send(params object[] messages)
    {
        foreach (var message in messages)
            Say(JSON.ToJSON(message));
    }

    /// <summary>Sends one frame, whatever its text is worth.</summary>
    /// <param name="flags">Of the frame.</param>
    /// <param name="number">None for the next one. Any other is sent just this once.</param>
    public void Say(string text, uint flags = 0, uint? number = null)
    {
        lock (turn)
        {
            if (number is null && ConfirmsAll)
                unconfirmed.Add(lastNumber + 1, text);
            line.Send(number ?? ++lastNumber, flags, text);
        }
    }

    /// <summary>Sends them as they are, be they a frame or not.</summary>
    public void SendBytes(params byte[] bytes)
    {
        lock (turn)
            line.SendBytes(bytes);
    }

    /// <summary>Ends the connection without a word.</summary>
    public void Cut()
    {
        lock (turn)
            line.Cut();
    }

    /// <summary>Ends it properly, after all that was sent.</summary>
    public void SayGoodbye()
    {
        lock (turn)
            line.SayGoodbye();
    }

    internal void Resume(SessionLine newLine)
    {
        lock (turn)
        {
            line = newLine;
            line.Send(0, SessionLine.Grant, """{"name":"GrantedSession","value":{}}""");
            foreach (var (number, text) in unconfirmed)
                line.Send(number, 0, text);
        }
    }

    /// <summary>The client has got that frame.</summary>
    internal void Forget(uint number)
    {
        lock (turn)
            unconfirmed.Remove(number);
    }

    internal void Hear(uint number, string text)
    {
        lock (turn)
        {
            if (ConfirmsAll)
                line.Send(number, SessionLine.Acknowledgement, "");
            if (!seen.Add(number))
                return;
            heard.Add(text);
        }

        using var message = JsonDocument.Parse(text);
        server.AnswerTo(message.RootElement.GetProperty("name").GetString()!)?.Invoke(this, message.RootElement.GetProperty("value"));
    }
}
