using System.Diagnostics;
using Networking.game;
using Services;
using Vesk.json;
using zyv.core.platform.authentication;

namespace Benchmarks.game;

/// <summary>
/// Another player, with the services, in a process of their own: what they keep of a long line is no memory of the game.
/// </summary>
internal sealed class PenFriend : IDisposable
{
    /// <summary>After the benchmark's name: the process is this player.</summary>
    public const string Argument = "write";

    private readonly Process process = Process.Start(new ProcessStartInfo("dotnet", [typeof(PenFriend).Assembly.Location, "words", Argument])
    {
        RedirectStandardInput = true,
        RedirectStandardOutput = true,
    })!;

    public PenFriend()
    {
        Configuration = JSON.Deserialize<Dictionary<string, string>>(process.StandardOutput.ReadLine())!;
        Token = JSON.Deserialize<PlatformToken>(process.StandardOutput.ReadLine())!;
    }

    public Dictionary<string, string> Configuration { get; }

    /// <summary>With which the game's player is logged in.</summary>
    public PlatformToken Token { get; }

    /// <summary>Begins a match between the two.</summary>
    public ZYVGameSession SitDown() => JSON.Deserialize<ZYVGameSession>(Ask("sit"))!;

    public void SayInLobby(LongText text) => Ask($"lobby {text.Length} {text.Kind}");

    public void SayAtTable(LongText text) => Ask($"table {text.Length} {text.Kind}");

    /// <summary>Until the other process ends us.</summary>
    public static void Write()
    {
        using var services = new StandIn();
        var player = services.AddAccount("mira@example.org", "clockwork1", "Mirabelle");
        var self = services.AddPeer("Bobby");
        using var lobby = self.EnterLobby();
        PeerMatch? match = null;
        Console.WriteLine(JSON.ToJSON(services.Configuration.ToDictionary()));
        Console.WriteLine(JSON.ToJSON(services.TokenOf(player)));
        while (Console.ReadLine() is { } wish)
        {
            var answer = "";
            if (wish.Split(' ', 3) is [var place, var length, var kind])
            {
                var text = new LongText(kind, int.Parse(length)).Text;
                if (place == "lobby")
                    lobby.Chat(text);
                else
                    match!.Chat(text);
            }
            else
            {
                var session = services.BeginGame(player, self.Account, new() { ["victoryScore"] = "16" }, seed: 1);
                match = self.Play(session.GameID);
                answer = JSON.ToJSON(session);
            }
            Console.WriteLine(answer);
        }
    }

    public void Dispose()
    {
        process.StandardInput.Close();
        process.WaitForExit();
        process.Dispose();
    }

    private string Ask(string wish)
    {
        process.StandardInput.WriteLine(wish);
        return process.StandardOutput.ReadLine()!;
    }
}
