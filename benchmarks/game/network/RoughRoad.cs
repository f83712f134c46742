using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Networking.service;
using Services;
using Tests;
using Vesk.game.messages.chat;
using Vesk.json;
using Vesk.messages.sequence;

namespace Benchmarks.game;

/// <summary>
/// A road on which frames are lost, doubled and late, and strange ones slip in. It also keeps the books: whatever the host has
/// confirmed must have had its effect.
/// </summary>
internal sealed class RoughRoad(int seed) : IRoad
{
    private const int TagLength = 8;
    private const string ConfirmationTag = "91000000";

    private readonly Lock gate = new();
    private readonly Random random = new(seed);
    private readonly double roughness = seed % 5 * 0.02;
    private readonly Dictionary<string, object?> unconfirmed = [];
    private readonly HashSet<string> heard = [];
    private readonly HashSet<int> confirmedAnswers = [];
    private readonly List<string> confirmedLines = [];

    /// <summary>A frame of the game was lost, which can only happen with its connection: somebody has to cut that now.</summary>
    public bool HasBroken { get; private set; }

    /// <summary>The host has asked for something that it had confirmed to know. None while all is well.</summary>
    public string? LostAnswer { get; private set; }

    public int Reconnects { get; private set; }

    /// <summary>The last that the game was asked.</summary>
    public SelectionWithTargetsRequired? Question { get; private set; }

    /// <summary>What the game's player has said, as far as the host has confirmed it.</summary>
    public List<string> ConfirmedLines
    {
        get
        {
            lock (gate)
                return [.. confirmedLines];
        }
    }

    /// <summary>The connection is cut, and the next one begins.</summary>
    public void Repair()
    {
        lock (gate)
            HasBroken = false;
    }

    public IEnumerable<(string Frame, TimeSpan Delay)> ToPlayer(string frame)
    {
        lock (gate)
        {
            Note(frame);
            if (HasBroken || Happens(roughness))
                return [];
            List<(string, TimeSpan)> arriving = [(frame, Delay())];
            if (Happens(roughness))
                arriving.Add((frame, Delay()));
            if (Happens(0.01))
                arriving.Add((random.OneOf(Strange), Delay()));
            return arriving;
        }
    }

    public IEnumerable<(string Frame, TimeSpan Delay)> ToServices(string frame)
    {
        lock (gate)
        {
            if (HasBroken)
                return [];
            if (Happens(roughness / 20))
            {
                HasBroken = true;
                return [];
            }
            Register(frame);
            return Happens(roughness) ? [(frame, Delay()), (frame, Delay())] : [(frame, Delay())];
        }
    }

    /// <summary>No game's host would send these.</summary>
    private static readonly string[] Strange =
    [
        "", "7", "0000000", "nonsense", "<html><body>", "99999999{}", "-0000007{\"name\":\"PingMsg\",\"value\":{}}", "90000000", "90000000{",
        "91000000", "91000000{\"name\":\"AckMsg\",\"value\":{\"counter\":\"77777777\"}}", "91000000{\"name\":\"AckMsg\",\"value\":{\"counter\":\"x\"}}",
    ];

    private bool Happens(double chance) => random.NextDouble() < chance;

    private TimeSpan Delay() => Happens(3 * roughness) ? TimeSpan.FromSeconds(3 * random.NextDouble()) : TimeSpan.Zero;

    /// <summary>Remembers what stands under which number.</summary>
    private void Register(string frame)
    {
        if (char.IsAsciiDigit(frame[0]))
        {
            unconfirmed[frame[..TagLength]] = JSON.Deserialize(frame[TagLength..]);
            return;
        }
        switch (JSON.Deserialize(frame))
        {
            case ReJoinGameSession { FastReconnect: true }:
                Reconnects++;
                break;
            case JoinGameSession or ReJoinGameSession:
                unconfirmed.Clear();
                heard.Clear();
                break;
        }
    }

    private void Note(string frame)
    {
        var body = frame[TagLength..];
        if (frame.StartsWith(ConfirmationTag, StringComparison.Ordinal))
            Confirm(((AckMsg)JSON.Deserialize(body)!).Counter!);
        else if (heard.Add(frame[..TagLength]) && body.Contains(nameof(SelectionWithTargetsRequired), StringComparison.Ordinal)
            && JSON.Deserialize(body) is SequenceMessage { Msg: SelectionWithTargetsRequired question })
        {
            Question = question;
            if (confirmedAnswers.Contains(question.Counter))
                LostAnswer = $"The host asks question {question.Counter} again, though it has confirmed the answer";
        }
    }

    private void Confirm(string counter)
    {
        if (!unconfirmed.Remove(counter, out var message))
            return;
        if (message is SelectionWithTargets answer)
            confirmedAnswers.Add(answer.counter);
        else if (message is AddGameChat { Message.Message: { } line })
            confirmedLines.Add(line);
    }
}
