using ravirorade.match.behaviours;
using Services;
using Stage;
using Vesk.utils.ids;
using zyv.core.data;
using zyv.core.ui.match.prompt.prompts;

namespace Tests;

/// <summary>The whole game with the services that it needs online. They outlive a <see cref="WholeGameTest.Restart"/>.</summary>
/// <remarks>See <c>tests/services/README.md</c>.</remarks>
public abstract class OnlineGameTest : WholeGameTest
{
    protected const string Email = "mira@example.org";
    protected const string Password = "clockwork1";

    protected StandIn Services { get; private set; } = null!;

    /// <summary>The account of Mira, who plays the game.</summary>
    protected Account Mirabelle { get; private set; } = null!;

    /// <summary>Another player, whom the test leads by the hand.</summary>
    protected Peer Bobby { get; private set; } = null!;

    /// <summary>None while there is no table.</summary>
    protected static GameID? GameAtTable => Scenes.Find<ZOVMatchHub>()?.MatchData?.GetOne<IDComponent<GameID>>().ID;

    [SetUp]
    public void StartServices()
    {
        Services = new StandIn(time: new HostClock());
        BeforeEachStart = host => host.Use(Services);
    }

    [TearDown]
    public void StopServices() => Services?.Dispose();

    protected Account AddMira() => Mirabelle = Services.AddAccount(Email, Password, "Mirabelle");

    /// <summary>Past the login form.</summary>
    protected void LogInMira() => Mira.LogIn(Services.TokenOf(AddMira()));

    /// <summary>Mira has logged in, and Bobby is there too.</summary>
    /// <param name="beforeLogin">What the two were to each other before.</param>
    protected void BringBoth(Action? beforeLogin = null)
    {
        AddMira();
        Bobby = Services.AddPeer("Bobby");
        beforeLogin?.Invoke();
        Mira.LogIn(Services.TokenOf(Mirabelle));
    }

    /// <summary>Awaits a message with those words in it, and takes note of it.</summary>
    protected virtual void Read(string words)
    {
        Await<FlavoredDismissablePrompt>();
        Assert.That(Words, Has.Some.Contains(words));
        Assert.That(Proofreader.Faults(), Is.Empty);
        Press("OK");
    }
}
