/*
 * Checks that ContinueGameVisibility and ContinueGamesBadge show waiting games after the login,
 * and that both go on asking while getgames fails. BeginGames sets up the accounts and games
 * before the test; LogIn is left to the test, which first looks at the state without an account.
 */
using marro.src.account;
using ravirorade.menus;
using Services;
using Stage;
using Stage.UI;
using zyv.core.account;
using zyv.core.match;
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
        Managers.Add<AccountProvider>().SetFactory(new MarroAccountProvider());
        Managers.Add<MatchModel>();
        ada = Services.AddAccount("ada@example.org", "abc123", "Adamine");
        var bob = Services.AddAccount("bob@example.org", "abc123", "Bobby");
        gameID = $"{Services.BeginGame(ada, bob, seed: 7).GameID}";
        // The same seed with the seats swapped gives the first turn to the other player, so just
        // one of the two games waits for Ada.
        Services.BeginGame(bob, ada, seed: 7);
    }

    [Test]
    public void The_badge_and_the_button_show_them_after_the_login_and_keep_asking_a_service_that_fails()
    {
        var (button, count) = (new SceneObject("Continue"), new Label());
        new SceneObject("Menu")
        {
            button, new ContinueGameVisibility { continueButton = button, client = "tricks" },
            new ContinueGamesBadge { ContinueCount = count, ContinueCountBacker = new SceneObject("Count") { count }.EnterScene(), client = "tricks" },
        }.EnterScene();
        Host.RunSeconds(1);
        // BadgeUpdated is static, so a value left over from another test would show here.
        Assert.That((button.IsActive, ContinueGamesBadge.BadgeUpdated), Is.EqualTo((false, false)));

        Services.Break(Fault.Refusing, "getgames");
        LogIn();
        Host.RunSeconds(11);
        Assert.That(ContinueGamesBadge.BadgeUpdated, Is.False);
        // Each of the two logs the outage once, however often it asks.
        Assert.That(Logged.Count(entry => entry.Contains("getgames")), Is.EqualTo(2), "one for each of the two");

        Services.Mend();
        Host.RunSeconds(6);
        // The count is "1" although the service keeps two games for her, as the other waits for
        // Bob.
        Assert.That((button.IsActive, ContinueGamesBadge.HasGames, count.Text), Is.EqualTo((true, true, "1")));
    }

    private void LogIn()
    {
        // Initialize takes its account from this token, so the token goes first.
        PlatformProvider.SetToken(Services.TokenOf(ada));
        AccountProvider.Find().Initialize(PlatformProvider.Token!.ToSerializableAccount());
    }
}
