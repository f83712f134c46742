using System.Globalization;
using Vesk.json;
using Vesk.utils.ids;

namespace Services;

/// <summary>
/// One player's place in a game. It numbers what goes there and orders what comes from there, so that no connection, however
/// bad, loses or doubles anything.
/// </summary>
internal sealed class Seat(Account player, TimeProvider time)
{
    private const string PongTag = "90000000";
    private const string ConfirmationTag = "91000000";

    /// <summary>How far ahead of its turn a frame may come.</summary>
    private const int MostEarly = 1000;

    private static readonly TimeSpan patience = TimeSpan.FromSeconds(1);
    private static readonly TimeSpan longestBreak = TimeSpan.FromMinutes(1);

    private readonly HashSet<string> invitations = [];
    private readonly SortedDictionary<int, SentFrame> unconfirmed = [];
    private readonly Dictionary<int, EarlyFrame> early = [];

    /// <summary>None while nobody could go on where the last connection ended.</summary>
    private string? playerSession;
    private Line? line;
    private long leftAt;
    private int nextToSend;
    private int nextToHear;

    public Account Player => player;

    public AccountID AccountID { get; } = new(player.ID);

    public bool IsConnected => line is not null;

    /// <summary>Whether frames still have a meaning there: the player is here, or may be back in a moment.</summary>
    public bool IsListening => IsConnected || (playerSession is not null && time.GetElapsedTime(leftAt) < longestBreak);

    /// <summary>The player has been here, or has opened the game.</summary>
    public bool HasCome { get; set; }

    /// <summary>The player has looked at the results, or has given up: the game is off the player's list.</summary>
    public bool IsCleared { get; set; }

    /// <summary>Whoever knows it may take the seat, with a token of its player.</summary>
    public string NewPlayerSession()
    {
        var session = $"player-{Guid.NewGuid()}";
        invitations.Add(session);
        return session;
    }

    public bool Admits(string? session, bool continues) => session is not null && (continues ? session == playerSession && IsListening : invitations.Contains(session));

    public bool IsHeldBy(Line other) => line == other;

    /// <summary>Whatever was there before, both sides count from the start. Whoever sat there notices it at once.</summary>
    public void Take(Line newLine, string session)
    {
        Clear();
        (line, playerSession, HasCome) = (newLine, session, true);
        (nextToSend, nextToHear) = (0, 1);
    }

    /// <summary>Both sides go on counting, and what may have been lost is sent again.</summary>
    public void Retake(Line newLine)
    {
        line = newLine;
        Repeat(TimeSpan.Zero);
    }

    /// <summary>The connection is gone, the player perhaps not.</summary>
    public void Disconnect() => (line, leftAt) = (null, time.GetTimestamp());

    /// <summary>Ends the connection of whoever sits there.</summary>
    public void Clear()
    {
        line?.Cut();
        Leave();
    }

    public void Leave()
    {
        (line, playerSession) = (null, null);
        unconfirmed.Clear();
        early.Clear();
    }

    /// <param name="message">A whole message as JSON.</param>
    public void Tell(string message)
    {
        if (!IsListening)
            return;
        var frame = string.Create(CultureInfo.InvariantCulture, $"{nextToSend:D8}{message}");
        unconfirmed[nextToSend++] = new SentFrame(frame, time.GetTimestamp());
        line?.Say(frame);
    }

    public void Confirmed(string? counter)
    {
        if (int.TryParse(counter, NumberStyles.None, CultureInfo.InvariantCulture, out var number))
            unconfirmed.Remove(number);
    }

    /// <summary>A sign of life is also the moment to repeat what the player should have confirmed by now.</summary>
    public void AnswerPing()
    {
        line?.Say(PongTag + JSON.ToJSON(new Networking.service.PongMsg()));
        Repeat(patience);
    }

    /// <summary>Uses each frame once and in its turn, and confirms it then.</summary>
    /// <param name="tag">Its number as it was written.</param>
    public void HearInTurn(int number, string tag, object? message, Action<object?> use)
    {
        if (number < nextToHear)
            Confirm(tag);
        else if (number - nextToHear <= MostEarly)
            early.TryAdd(number, new EarlyFrame(tag, message));

        while (early.Remove(nextToHear, out var next))
        {
            nextToHear++;
            Confirm(next.Tag);
            use(next.Message);
        }
    }

    private void Confirm(string tag) => line?.Say(ConfirmationTag + JSON.ToJSON(new Networking.service.AckMsg { Counter = tag }));

    private void Repeat(TimeSpan age)
    {
        foreach (var (number, sent) in unconfirmed.ToList())
        {
            if (time.GetElapsedTime(sent.At) < age)
                continue;
            unconfirmed[number] = sent with { At = time.GetTimestamp() };
            line?.Say(sent.Frame);
        }
    }

    private readonly record struct SentFrame(string Frame, long At);

    private readonly record struct EarlyFrame(string Tag, object? Message);
}
