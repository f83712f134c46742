using Services;
using vorn.src.menus;
using vorn.src.preferences;
using zyv.core.session;

namespace Tests;

/// <summary>Mira is signed in at the older screens, and Bobby is another player, whom the test leads by the hand.</summary>
public abstract class OlderFriendshipTest : OlderGameTest
{
    protected Account Mirabelle { get; private set; } = null!;

    protected Peer Bobby { get; private set; } = null!;

    /// <summary>To the home screen, with the lobby open.</summary>
    /// <param name="beforeLogin">What the two were to each other before.</param>
    protected void LogIn(Action? beforeLogin = null)
    {
        Open();
        Mirabelle = Services.AddAccount("mira@example.org", "clockwork1", "Mirabelle");
        Bobby = Services.AddPeer("Bobby");
        beforeLogin?.Invoke();
        Mira.LogIn(Services.TokenOf(Mirabelle));
        Mira.Service.Connect(Prefs.SocialService + "Tricks", "tricks");
        Game.RunUntil(() => Mira.Service.MaxRosterLimit > 0 && SessionProvider.Find().Initialized);
    }

    /// <summary>From the screen that shows, as its buttons would.</summary>
    protected T Go<T>() where T : DialogRenderer
    {
        Showing[^1].Goto<LoginForm>().ThenContinueTo<T>();
        return AwaitScreen<T>();
    }

    /// <summary>Awaits a message with those words in it, and takes note of it.</summary>
    protected void Read<T>(string words) where T : ConfirmDialog
    {
        var message = AwaitScreen<T>().message.Text;
        Assert.That(message, Does.Contain(words));
        Assert.That(Proofreader.Faults(), Is.Empty);
        Press("OK");
    }
}
