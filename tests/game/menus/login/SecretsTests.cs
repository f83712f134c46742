/*
 * Registers an account, changes its password and restarts the game with network logging on, then
 * searches the log and the files of the persistent folder for passwords and for the token's
 * signature. ExpectNoneOf does the searching, once after the registration and once after the
 * restart, when the new password has been used to log in.
 */
using marro.src.account;
using ravirorade.menus.prompts;
using ravirorade.settings;
using vorn.src.preferences;
using zyv.core;
using zyv.core.platform.providers;

namespace Tests;

/// <summary>What only the player and the service should know, even when a developer has everything logged.</summary>
public sealed class SecretsTests : AccountTest
{
    private const string NewPassword = "wheelwork5";

    // Its longest part that looks the same however it is escaped.
    private static string Signature => PlatformProvider.Token!.Signature!.Split('+', '/', '=').MaxBy(static part => part.Length)!;

    [Test]
    public void Neither_the_log_nor_any_file_shows_a_password_or_the_signature_of_a_token()
    {
        // Has to be set before Start. The handler also serves the restart below, so the second run
        // logs its traffic too.
        BeforeEachStart += static _ => Prefs.NetworkLogging.SetWithoutSave(true);
        Start();
        Go("Settings", "Account", "Create an account");
        Fill<CreateAccountPrompt>(Email, "Mirabelle", Password, Password);
        Acknowledge("welcome");
        AcceptTerms();
        Await<SettingsPrompt>();
        Game.RunUntil(static () => Finder.FindOrThrow<PlatformProvider>().Connected);
        ExpectNoneOf(Password, Signature);

        Go("Account", "Change password");
        Fill<ChangePasswordPrompt>(Password, NewPassword, NewPassword);
        Acknowledge("new password");
        Restart();
        Game.RunUntil(AccountUtils.IsLoggedIn);
        ExpectNoneOf(Password, NewPassword, Signature);
    }

    private void ExpectNoneOf(params string[] secrets)
    {
        // Gives whatever is written with a delay time to reach the files.
        Host.RunSeconds(5);
        var files = Directory.EnumerateFiles(Host.Folders.Persistent, "*", SearchOption.AllDirectories);
        var texts = Host.Logged.Select(static entry => $"{entry}").Concat(files.Select(static file => $"{file}: {File.ReadAllText(file)}")).ToList();
        // Guards the next check: if nothing had been logged or saved, a search for secrets would
        // find none and prove nothing.
        Assert.That(texts, Has.Some.Contains(Email), "This is where logins are kept.");
        Assert.That(texts.Where(text => secrets.Any(text.Contains)), Is.Empty);
    }
}
