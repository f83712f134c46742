using System.Security.Cryptography;

namespace zyv.core.settings.playerPrefs;

/// <summary>
/// A text that is stored, and even cached, only in encrypted form. One that can't be decrypted is logged and deleted.
/// </summary>
/// <param name="findSalt">
/// Asked when there is something to encrypt or to decrypt. As long as it finds none, what is stored stays there and reads as none, and what
/// is set can be read in this run alone.
/// </param>
public sealed class EncryptedSetting(string key, string? defaultValue, Func<byte[]?> findSalt, ISetting<string>? namespaceSetting)
    : PrefSetting<string?>(
        key, defaultValue, PrefStorage.TryGetString, PrefStorage.SetString, PrefStorage.DeleteKey, StringComparer.Ordinal, namespaceSetting)
{
    private const int Iterations = 1000;

    private readonly Func<byte[], Cipher> makeCipher = salt => new Cipher(key, salt, Iterations);
    private Cipher? cipher;

    public EncryptedSetting(string key, string? defaultValue, byte[] salt, ISetting<string>? namespaceSetting)
        : this(key, defaultValue, () => salt, namespaceSetting)
    {
    }

    public override string? Get()
    {
        var stored = base.Get();
        if (string.IsNullOrEmpty(stored))
            return stored;
        if (FindCipher() is not { } cipher)
            return null;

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

    protected override void set(string? value)
    {
        if (string.IsNullOrEmpty(value))
        {
            base.set("");
            return;
        }
        cipher = FindCipher() ?? makeCipher(RandomNumberGenerator.GetBytes(Cipher.VectorLength));
        base.set(Convert.ToBase64String(cipher.Encrypt(value, cipher.FixedVector)));
    }

    private Cipher? FindCipher() => cipher ??= findSalt() is { } salt ? makeCipher(salt) : null;
}
