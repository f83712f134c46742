using System.Security.Cryptography;

namespace zyv.core.settings.playerPrefs;

/// <summary>
/// A text that is stored, and even cached, only in encrypted form. One that can't be decrypted is logged and deleted.
/// </summary>
public sealed class EncryptedSetting(string key, string? defaultValue, byte[] salt, ISetting<string>? namespaceSetting)
    : PrefSetting<string?>(
        key, defaultValue, PrefStorage.TryGetString, PrefStorage.SetString, PrefStorage.DeleteKey, StringComparer.Ordinal, namespaceSetting)
{
    private const int Iterations = 1000;

    private readonly Cipher cipher = new(key, salt, Iterations);

    public override string? Get()
    {
        var stored = base.Get();
        if (string.IsNullOrEmpty(stored))
            return stored;

        try
        {
            return cipher.Decrypt(Convert.FromBase64String(stored), cipher.FixedVector);
        }
        catch (Exception exception) when (exception is CryptographicException or FormatException)
        {
            Logging.Debug.LogError($"Stored value for {storageKey} is corrupted!\n{exception}");
            Delete();
            return base.Get();
        }
    }

    protected override void set(string? value) =>
        base.set(string.IsNullOrEmpty(value) ? "" : Convert.ToBase64String(cipher.Encrypt(value, cipher.FixedVector)));
}
