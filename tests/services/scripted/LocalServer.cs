using System.Collections.Concurrent;
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Security.Cryptography.X509Certificates;
using Services.Wires;

namespace Services;

/// <summary>
/// A server on 127.0.0.1 that does with each request just what a test's script says, however rude that is. The script runs on
/// other threads, once for each connection; when it ends, the connection is closed.
/// </summary>
public sealed class LocalServer : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly CancellationTokenSource stopped = new();
    private readonly ConcurrentQueue<Visit> visits = new();
    private readonly ConcurrentQueue<Exception> faults = new();
    private readonly X509Certificate2? certificate;
    private readonly int port;

    /// <param name="certificate">With one, it speaks only over encrypted connections. The client must pin it.</param>
    public LocalServer(Func<Visit, Task> script, X509Certificate2? certificate = null)
    {
        this.certificate = certificate;
        listener.Start();
        port = ((IPEndPoint)listener.LocalEndpoint).Port;
        Task.Run(() => Accept(script));
    }

    /// <summary>Without a slash at its end.</summary>
    public string Url => $"{(certificate is null ? "http" : "https")}://127.0.0.1:{port}";

    public string SocketUrl => $"ws://127.0.0.1:{port}";

    /// <summary>All whose request has arrived whole, the oldest first.</summary>
    public IReadOnlyList<Visit> Visits => [.. visits];

    /// <summary>From now on connections are refused. Those that are open go on.</summary>
    public void StopListening() => listener.Stop();

    /// <summary>Closes all connections, and fails if a script did.</summary>
    public void Dispose()
    {
        StopListening();
        stopped.Cancel();
        if (!faults.IsEmpty)
            throw new AggregateException("The server's script has failed.", faults);
    }

    private async Task Accept(Func<Visit, Task> script)
    {
        while (true)
        {
            var client = await listener.AcceptTcpClientAsync(stopped.Token);
            _ = Task.Run(() => Serve(client, script));
        }
    }

    private async Task Serve(TcpClient client, Func<Visit, Task> script)
    {
        using var connection = client;
        using var endWithServer = stopped.Token.Register(client.Dispose);
        Visit? visit = null;
        try
        {
            client.NoDelay = true;
            var bare = client.GetStream();
            await using var watched = Wire.AtServer(bare, bare, client.Client.RemoteEndPoint, client.Client.LocalEndPoint, out var wire);
            await using var stream = certificate is null ? watched : await Encrypt(watched, certificate);
            visit = await Visit.Read(stream, wire);
            visits.Enqueue(visit);
            await script(visit);
        }
        catch (Exception exception) when (exception is IOException or AuthenticationException or System.Net.WebSockets.WebSocketException || visit?.HasHungUp == true || stopped.IsCancellationRequested)
        {
            visit?.NoteHangUp();
        }
        catch (Exception exception)
        {
            faults.Enqueue(exception);
        }
    }

    private static async Task<Stream> Encrypt(Stream stream, X509Certificate2 certificate)
    {
        var encrypted = new SslStream(stream);
        await encrypted.AuthenticateAsServerAsync(certificate);
        return encrypted;
    }
}
