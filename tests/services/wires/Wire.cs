using System.Net;
using System.Net.Sockets;

namespace Services.Wires;

/// <summary>
/// A connection within this process, seen from both its ends: so it can tell whether anything is still on its way. Tests let
/// their clock stand meanwhile.
/// </summary>
public sealed class Wire
{
    private static readonly Lock gate = new();
    private static readonly Dictionary<(int ClientPort, int ServerPort), Wire> wires = [];

    private static int work;

    private readonly (int ClientPort, int ServerPort) ports;
    private readonly WireEnd client = new();
    private readonly WireEnd server = new();
    private bool isSocket;
    private bool isPeers;
    private int holds;
    private int owed;

    private Wire((int ClientPort, int ServerPort) ports) => this.ports = ports;

    private bool IsQuiet => owed == 0 && server.Sent == client.Received && client.IsWaiting && (holds > 0 || (server.IsWaiting && client.Sent == server.Received));

    /// <summary>Whether something will happen without the clock's help.</summary>
    /// <param name="requests">How many the client has sent that have no outcome yet.</param>
    /// <param name="sockets">How many it believes to be open.</param>
    public static bool IsAnyBusy(int requests, int sockets)
    {
        lock (gate)
        {
            if (work > 0)
                return true;
            var held = 0;
            var open = 0;
            foreach (var wire in wires.Values)
            {
                // An ordinary request is known to its sender from the first to the last byte; the frames of a socket only to the wire.
                if (!wire.isSocket)
                    held += wire is { holds: > 0, client.IsOpen: true, IsQuiet: true } ? 1 : 0;
                else if (wire.client.IsOpen != wire.server.IsOpen || !wire.IsQuiet)
                    return true;
                else
                    open += wire.isPeers ? 0 : 1;
            }
            return requests > held || sockets > open;
        }
    }

    /// <summary>The services are about to do something that no connection accounts for.</summary>
    public static void BeginWork() => Change(() => work++);

    public static void EndWork() => Change(() => work--);

    /// <summary>For a new host, which the connections of its predecessor don't concern.</summary>
    public static void ForgetClient()
    {
        lock (gate)
        {
            foreach (var (ports, _) in wires.Where(each => !each.Value.isPeers).ToList())
                wires.Remove(ports);
        }
    }

    /// <summary>For the message of a test that waits in vain.</summary>
    public static string Describe()
    {
        lock (gate)
            return string.Join("; ", wires.Values);
    }

    /// <summary>The game's end of a new connection.</summary>
    public static Stream AtClient(Stream stream) => AtClient(stream, isPeers: false);

    /// <summary>The end of somebody else, whose connections outlast the host.</summary>
    public static Stream AtPeer(Stream stream) => AtClient(stream, isPeers: true);

    /// <param name="isWatched">False where the client is in another process: nobody could say when it waits, and so no clock may ask.</param>
    public static Stream AtServer(Stream input, Stream output, EndPoint? client, EndPoint? server, out Wire wire, bool isWatched = true)
    {
        lock (gate)
        {
            var ports = (Port(client), Port(server));
            wire = isWatched ? Find(ports) : new Wire(ports);
            return new WatchedStream(input, output, wire, wire.server);
        }
    }

    /// <summary>From now on it carries frames both ways, which no request accounts for.</summary>
    public void BecomeSocket()
    {
        lock (gate)
            isSocket = true;
    }

    /// <summary>The server is about to do something of its own accord.</summary>
    public void Owe() => Change(() => owed++);

    /// <summary>Now it has.</summary>
    public void Settle() => Change(() => owed--);

    /// <summary>Until it is released, the client waits for the time alone.</summary>
    public void Hold() => Change(() => holds++);

    public void Release() => Change(() => holds--);

    /// <summary>Holds it until the clock has moved on by that much, or the wait is cancelled.</summary>
    public async Task Hold(TimeSpan length, TimeProvider time, CancellationToken cancelled)
    {
        var ended = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        // Released by the clock itself, so that it stands again before the answer is on its way.
        await using var timer = time.CreateTimer(_ => End(), null, length, Timeout.InfiniteTimeSpan);

        // Only now may the clock go on: on a busy machine it was far ahead before the timer began to count.
        Hold();
        await using var cancellation = cancelled.Register(End);
        await ended.Task;

        void End()
        {
            if (ended.TrySetResult())
                Release();
        }
    }

    /// <summary>Ends when the client has read all that was sent to it, or is gone.</summary>
    public async Task Deliver()
    {
        while (IsStillReading())
            await Task.Delay(1);

        bool IsStillReading()
        {
            lock (gate)
                return client.IsOpen && client.Received < server.Sent;
        }
    }

    public override string ToString() => $"{ports}{(isSocket ? " socket" : "")}{(holds > 0 ? " held" : "")}, client {client}, server {server}";

    internal static void Change(Action change)
    {
        lock (gate)
            change();
    }

    internal void Close(WireEnd end)
    {
        lock (gate)
        {
            end.IsOpen = false;
            if (!client.IsOpen && !server.IsOpen && wires.GetValueOrDefault(ports) == this)
                wires.Remove(ports);
        }
    }

    private static Stream AtClient(Stream stream, bool isPeers)
    {
        // Encrypted, it leads to a server that isn't watched.
        if ((stream as NetworkStream)?.Socket is not { } socket)
            return stream;
        lock (gate)
        {
            var wire = Find((Port(socket.LocalEndPoint), Port(socket.RemoteEndPoint)));
            wire.isPeers = isPeers;
            return new WatchedStream(stream, stream, wire, wire.client);
        }
    }

    private static Wire Find((int ClientPort, int ServerPort) ports) => wires.TryGetValue(ports, out var wire) ? wire : wires[ports] = new Wire(ports);

    private static int Port(EndPoint? end) => ((IPEndPoint)end!).Port;
}
