using marro.src.account;
using Services;
using zyv.core.account;
using zyv.core.platform.providers;

namespace Tests;

/// <summary>Ada has two games, of which one waits for her. She isn't logged in yet.</summary>
public abstract class WaitingGamesTest : ServicesTest
{
    private Account ada = null!;

    /// <summary>Of the game that she began.</summary>
    protected string GameID { get; private set; } = "";

    [SetUp]
    public void BeginGames()
    {
        Managers.Add<AccountProvider>().SetFactory(new MarroAccountProvider());
        ada = Services.AddAccount("ada@example.org", "abc123", "Adamine");
        var bob = Services.AddAccount("bob@example.org", "abc123", "Bobby");
        GameID = $"{Services.BeginGame(ada, bob, seed: 7).GameID}";
        Services.BeginGame(bob, ada, seed: 7);
    }

    protected void LogIn()
    {
        PlatformProvider.SetToken(Services.TokenOf(ada));
        AccountProvider.Find().Initialize(PlatformProvider.Token!.ToSerializableAccount());
    }
}
