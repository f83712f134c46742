using System.Security.Cryptography;
using System.Text;

namespace zyv.core.settings;

/// <summary>Texts under AES-256 in CBC mode, with a key that is derived from a password and a salt.</summary>
internal sealed class Cipher
{
    public const int VectorLength = 16;

    private const int KeyLength = 32;

    // One wrong key in 256 leaves a last block that looks well filled; hardly any leaves valid text too.
    private static readonly UTF8Encoding StrictUtf8 = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    private readonly byte[] key;

    public Cipher(string password, byte[] salt, int iterations)
    {
        var digest = SHA256.HashData(Encoding.UTF8.GetBytes(password));
        var derived = Rfc2898DeriveBytes.Pbkdf2(digest, salt, iterations, HashAlgorithmName.SHA1, KeyLength + VectorLength);
        key = derived[..KeyLength];
        FixedVector = derived[KeyLength..];
    }

    /// <summary>For texts that have to come out the same each time.</summary>
    public byte[] FixedVector { get; }

    public byte[] Encrypt(string text, byte[] vector)
    {
        using var aes = Create();
        return aes.EncryptCbc(Encoding.UTF8.GetBytes(text), vector);
    }

    /// <exception cref="CryptographicException">The key is wrong, or the bytes are damaged.</exception>
    public string Decrypt(ReadOnlySpan<byte> bytes, ReadOnlySpan<byte> vector)
    {
        using var aes = Create();
        try
        {
            return StrictUtf8.GetString(aes.DecryptCbc(bytes, vector));
        }
        catch (ArgumentException)
        {
            // Not passed on: its message shows bytes of the text.
            throw new CryptographicException("The bytes decrypt to no text.");
        }
    }

    private Aes Create()
    {
        var aes = Aes.Create();
        aes.Key = key;
        return aes;
    }
}
