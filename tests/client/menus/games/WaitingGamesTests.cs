/*
 * Runs the command that lists a player's games, once against the test services and once without a
 * usable address. The setup opens two games but logs nobody in, so a test that needs Ada's list
 * calls LogIn first. Get then runs the command to its end, after which the status, the games and
 * the stored results can be compared.
 */
using marro.src.account;
using ravirorade.menus.commands;
using Services;
using vorn.src.preferences;
using zyv.core.account;
using zyv.core.platform.providers;

namespace Tests;

/// <summary>Ada has two games, of which one waits for her.</summary>
public sealed class WaitingGamesTests : ServicesTest
{
    private Account ada = null!;
    private string gameID = "";

    [SetUp]
    public void BeginGames()
    {
        // The factory has to be in place before LogIn, which initializes the account through this
        // provider.
        Managers.Add<AccountProvider>().SetFactory(new MarroAccountProvider());
        ada = Services.AddAccount("ada@example.org", "abc123", "Adamine");
        var bob = Services.AddAccount("bob@example.org", "abc123", "Bobby");
        // Kept as text, because that is how ids stand in the stored results.
        gameID = $"{Services.BeginGame(ada, bob, seed: 7).GameID}";
        Services.BeginGame(bob, ada, seed: 7);
    }

    [Test]
    public void A_list_makes_the_player_forget_results_of_games_that_are_gone_and_a_failure_does_not()
    {
        LogIn();
        // One id of no listed game, one empty entry and one id given twice.
        Prefs.ProcessedGameResults.Set($"gone,,{gameID},{gameID}");
        Services.Break(Fault.Garbled, "getgames");
        // With a garbled answer the command fails and the stored text stays the same to the
        // letter.
        Assert.That((Get().Status().Failed, (string)Prefs.ProcessedGameResults), Is.EqualTo((true, $"gone,,{gameID},{gameID}")));

        Services.Mend();
        // Both games are listed, whoever's turn it is, and the stored results shrink to the one id
        // that is still known.
        Assert.That((Get().Games.Count, (string)Prefs.ProcessedGameResults), Is.EqualTo((2, gameID)));
    }

    [TestCase("")]
    [TestCase("https://gateway.invalid/prod/game/v1/")]
    public void Without_a_service_there_are_none_and_nobody_is_asked(string service)
    {
        Prefs.GameURL.SetWithoutSave(service);
        var request = new GetReconnectableGames("tricks");
        // MoveNext returns false at once, so the command is over before any frame has passed, and
        // having no games counts as success.
        Assert.That((request.MoveNext(), request.Status().Succeeded, request.Games.Count), Is.EqualTo((false, true, 0)));
    }

    private GetReconnectableGames Get() => Run(new GetReconnectableGames("tricks"));

    /// <summary>
    /// The account is built from the token, so the token comes first.
    /// </summary>
    private void LogIn()
    {
        PlatformProvider.SetToken(Services.TokenOf(ada));
        AccountProvider.Find().Initialize(PlatformProvider.Token!.ToSerializableAccount());
    }
}
