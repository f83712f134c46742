/*
 * Checks the remembered password and the encrypted tokens, whose protection rests on a secret in a
 * file of its own beside the preferences. Tests delete, block, lock or replace that file, restart,
 * and see what can still be read. A secret that cannot be reached is a passing trouble: stored
 * values are kept and wait. A value that does not decrypt is given up, and the password then reads
 * as null.
 */
using System.Security.Cryptography;
using vorn.src.preferences;
using zyv.core;
using zyv.core.settings;
using zyv.core.settings.playerPrefs;

namespace Tests.Settings.Secrets;

public sealed class SecretsTests : SettingsTest
{
    private static string? Password => Prefs.RememberedPassword;

    private string SecretFile => Path.Combine(DataFolder, "secret");

    [Test]
    public void Password_and_token_come_back_but_not_to_who_has_only_the_preferences()
    {
        _ = DeviceUniqueIdentifier.ID;
        Prefs.RememberedPassword.Set("Füchsin 13");
        var token = EncryptionSettings.Encrypt("token");
        // Only "chsin" is looked for, because the letter before it could be written as an escape
        // in JSON and so hide a password stored in the open.
        Assert.That(File.ReadAllText(PreferencesFile), Does.Not.Contain("chsin").And.Not.Contain(File.ReadAllText(SecretFile)));
        // File modes exist on Unix only; there, no one but the owner may read or write the secret.
        if (!OperatingSystem.IsWindows())
            Assert.That(File.GetUnixFileMode(SecretFile), Is.EqualTo(UnixFileMode.UserRead | UnixFileMode.UserWrite));

        Restart();
        Assert.That((Password, EncryptionSettings.Decrypt(token)), Is.EqualTo(("Füchsin 13", "token")));

        // With the secret gone, the old values cannot be decrypted. The password setting answers
        // null, while Decrypt throws and leaves the matter to its caller.
        File.Delete(SecretFile);
        Restart();
        Assert.That(Password, Is.Null);
        Assert.That(() => EncryptionSettings.Decrypt(token), Throws.InstanceOf<CryptographicException>());
    }

    [Test]
    public void Without_a_place_for_the_secret_a_password_lasts_for_this_run()
    {
        // A directory in the place of the file means that the secret can be neither read nor made.
        Directory.CreateDirectory(SecretFile);
        Prefs.RememberedPassword.Set("word");
        Assert.That(Password, Is.EqualTo("word"));
        // A password can live in memory for this run, but a token would be handed out and be
        // unreadable later, so Encrypt throws.
        Assert.That(() => EncryptionSettings.Encrypt("token"), Throws.InstanceOf<IOException>());
        Assert.That(Logged.Single(), Does.Contain("out of reach"));

        Directory.Delete(SecretFile);
        Restart();
        Assert.That(Password, Is.Null);
    }

    [Test]
    public void While_another_program_holds_the_secret_what_it_has_encrypted_waits()
    {
        Prefs.RememberedPassword.Set("word");
        var token = EncryptionSettings.Encrypt("token");
        FileStream? holder = null;
        // The file is locked during the restart, so the new run finds it there but cannot open it.
        Restart(meanwhile: () => holder = File.Open(SecretFile, FileMode.Open, FileAccess.ReadWrite, FileShare.None));
        // Asking twice gives null twice but one entry in the log, and the stored password must not
        // be removed as a damaged one would be.
        Assert.That((Password, Password), Is.EqualTo(((string?)null, (string?)null)));
        Assert.That(() => EncryptionSettings.Decrypt(token), Throws.InstanceOf<IOException>());
        Assert.That(Logged.Single(), Does.Contain("out of reach"));

        holder!.Dispose();
        // Both values return within the same run, so the failure to read the secret may not be
        // remembered for good.
        Assert.That((Password, EncryptionSettings.Decrypt(token)), Is.EqualTo(("word", "token")));
    }

    /// <summary>
    /// The first text is no Base64. The second is, but is too short for a block of AES. The third
    /// has the length of one block, so only decrypting it can show the damage.
    /// </summary>
    [TestCase("not Base64!")]
    [TestCase("AAAA")]
    [TestCase("AAAAAAAAAAAAAAAAAAAAAA==")]
    public void A_damaged_password_is_logged_once_and_forgotten(string stored)
    {
        // Whether a wrong block happens to end in valid padding depends on the key, so a fixed
        // secret keeps the outcome the same in each run.
        File.WriteAllText(SecretFile, new string('5', 64));
        // The namespace is appended to the key, which is why the value is stored under
        // "rememberedPassword.qa".
        Prefs.SettingNamespace.SetWithoutSave("qa");
        Store.Set("rememberedPassword.qa", stored);

        // The tuple is evaluated from left to right: the first read logs and removes the value,
        // the second finds nothing and stays silent, and then the key is gone.
        Assert.That((Password, Password, Store.Has("rememberedPassword.qa")), Is.EqualTo(((string?)null, (string?)null, false)));
        Assert.That(Logged.Single(), Does.StartWith("Error: Stored value for rememberedPassword.qa is corrupted!\n"));
    }

    [Test]
    public void The_same_password_is_no_change_and_an_empty_one_is_stored_as_it_is()
    {
        Prefs.RememberedPassword.Set("word");
        Prefs.RememberedPassword.Set("word");
        Assert.That(Store.TimesSaved, Is.EqualTo(1));

        Prefs.RememberedPassword.Set("");
        // With "none" as the fallback, an empty answer proves that the key exists and holds an
        // empty string.
        Assert.That((Password, ZYVPlayerPrefs.GetString("rememberedPassword", "none")), Is.EqualTo(("", "")));
    }

    // Both cipher texts were worked out with another implementation of PBKDF2 and AES.
    [Test]
    public void The_stored_forms_stay_what_they_are()
    {
        // The salt "abc" is five characters short of the eight required, so it is padded and the
        // warning below is logged.
        EncryptedStringPrefDefinition.SystemPref("known key", "abc", defaultValue: null).Set("open sesame");
        // The exact text is fixed because a change in padding, key derivation or cipher would make
        // passwords that are already stored unreadable.
        Assert.That(ZYVPlayerPrefs.GetString("known key"), Is.EqualTo("Q1cA1NnUoCu7iynvtaPn3w=="));
        Assert.That(Logged, Is.EqualTo(new[] { "Warning: salt must be at least a length of 8, salt will be padded with = characters" }));

        Assert.That(EncryptionSettings.modValueDecrypt("EAAAAAABAgMEBQYHCAkKCwwNDg+4qhRIthtUWNZbZV2jjNYL", "some salt", "a secret"), Is.EqualTo("token"));
    }

    /// <summary>
    /// Encrypting must involve something new each time, so tokens cannot be compared as texts; only
    /// decrypting them tells whether they are equal.
    /// </summary>
    [Test]
    public void The_same_token_never_looks_the_same() =>
        Assert.That(EncryptionSettings.Encrypt("token"), Is.Not.EqualTo(EncryptionSettings.Encrypt("token")));

    /// <summary>
    /// A token begins with a length of four bytes, lowest first. Three bytes are too few for it;
    /// 255, 255, 255, 127 claims 2147483647 bytes where one follows; four times 255 is -1. Each is
    /// refused with a message of its own kind.
    /// </summary>
    [TestCase(new byte[] { 16, 0, 0 }, "Stream did not contain properly formatted byte array")]
    [TestCase(new byte[] { 255, 255, 255, 127, 1 }, "Did not read byte array properly")]
    [TestCase(new byte[] { 255, 255, 255, 255, 1 }, "Did not read byte array properly")]
    public void A_token_with_a_broken_beginning_is_refused(byte[] bytes, string message) =>
        Assert.That(() => EncryptionSettings.Decrypt(Convert.ToBase64String(bytes)), Throws.TypeOf<SystemException>().With.Message.EqualTo(message));
}
