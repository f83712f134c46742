using System.Collections.Concurrent;
using System.Net.WebSockets;
using Services;
using Services.Wires;
using Stage;
using zyv.core.platform.authentication;
using zyv.core.platform.data;
using zyv.core.platform.providers;

namespace Tests;

/// <summary>Ada, who is about to connect to a friends service that says only what the test makes it say.</summary>
public abstract class SocialTest : ServerTest
{
    protected const string Accepted = """{"c":"Authenticated","v":{"accountID":"ada","username":"ada@cards.example"}}""";

    private readonly ConcurrentQueue<ServiceLine> lines = new();

    protected PlatformProvider Provider { get; private set; } = null!;

    protected LocalServer Service { get; private set; } = null!;

    /// <summary>One for each connection so far.</summary>
    protected IReadOnlyList<ServiceLine> Lines => [.. lines];

    protected IEnumerable<string> Faults => Host.Logged.Where(entry => entry.Type != LogType.Log).Select(entry => entry.ToString());

    [SetUp]
    public void StartService()
    {
        lines.Clear();
        Service = Serve(async visit =>
        {
            var line = new ServiceLine(visit, await visit.Upgrade());
            lines.Enqueue(line);
            await line.Listen();
        });
        Provider = Managers.Add(new PlatformProvider());
        PlatformProvider.SetToken(new PlatformToken
        {
            AccountID = "ada",
            Username = "ada@cards.example",
            Signature = "signed",
            Attributes = new PlatformAttributes { ClientAttributes = new() { ["ScreenName"] = "Ada", ["ScreenNameID"] = "0001" } },
        });
    }

    protected void Connect() => Provider.Connect(Service.SocketUrl, "tricks");

    /// <returns>The new connection, on which the service has accepted the login.</returns>
    protected ServiceLine LogIn()
    {
        var before = lines.Count;
        Connect();
        Host.RunUntil(() => lines.Count > before && Lines[before].Heard.Count == 1);
        Lines[before].Say(Accepted);
        Host.RunUntil(() => Lines[before].Heard.Count == 2);
        return Lines[before];
    }

    protected sealed class ServiceLine(Visit visit, WebSocket peer)
    {
        /// <summary>All that the client has said, in its envelopes.</summary>
        public IReadOnlyList<string> Heard => visit.Heard;

        public bool HasEnded => visit.HasHungUp;

        public Task Listen() => visit.Listen(peer);

        public void Say(params string[] frames) => Do(() => peer.Say(frames));

        public void Close(int code) => Do(() => peer.CloseOutputAsync((WebSocketCloseStatus)code, null, default));

        public void Cut() => visit.Cut();

        // Not on the test's own thread, where awaited work goes on only in frames.
        private static void Do(Func<Task> work) => Task.Run(work).Wait();
    }
}
