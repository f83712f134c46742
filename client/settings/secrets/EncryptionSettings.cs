/*
 * Wraps Cipher in a self-describing format. Encrypt and Decrypt use the device's secret as both
 * salt and password, while the modValue pair takes them from the caller, who must give the same
 * two both ways.
 */
using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace zyv.core.settings;

/// <summary>
/// Makes a text unreadable for everybody but this user on this device. The result is Base64 of the length of a random
/// vector, that vector and the cipher text. Whatever can't be decrypted raises an exception.
/// </summary>
public static class EncryptionSettings
{
    /// <summary>
    /// Goes into the key but not into the result, so another count makes earlier texts
    /// undecryptable.
    /// </summary>
    private const int Iterations = 100;

    public static string Encrypt(string key) => modValueEncrypt(key, Secret, Secret);

    public static string Decrypt(string contents) => modValueDecrypt(contents, Secret, Secret);

    public static string modValueEncrypt(string plainText, string salt, string sharedSecret)
    {
        // A new vector each time makes equal texts come out different.
        var vector = RandomNumberGenerator.GetBytes(Cipher.VectorLength);
        var length = new byte[sizeof(int)];
        BinaryPrimitives.WriteInt32LittleEndian(length, vector.Length);
        return Convert.ToBase64String([.. length, .. vector, .. CipherFor(salt, sharedSecret).Encrypt(plainText, vector)]);
    }

    public static string modValueDecrypt(string cipherText, string salt, string sharedSecret)
    {
        ReadOnlySpan<byte> rest = Convert.FromBase64String(cipherText);
        var vector = readByteArray(ref rest);
        var text = CipherFor(salt, sharedSecret).Decrypt(rest, vector);
        // Decoding keeps a leading byte order mark, so it is cut off here.
        return text.StartsWith('\uFEFF') ? text[1..] : text;
    }

    /// <summary>
    /// Throws IOException, so that callers can tell this from damaged contents.
    /// </summary>
    private static string Secret => DeviceSecret.Text ?? throw new IOException("The device's secret is out of reach.");

    private static Cipher CipherFor(string salt, string sharedSecret) => new(sharedSecret, Encoding.UTF8.GetBytes(salt), Iterations);

    private static ReadOnlySpan<byte> readByteArray(scoped ref ReadOnlySpan<byte> rest)
    {
        if (!BinaryPrimitives.TryReadInt32LittleEndian(rest, out var length))
            throw new SystemException("Stream did not contain properly formatted byte array");
        // Subtracting can't overflow, as at least 4 bytes are there. Of 36 bytes with length 16,
        // 32 remain: 16 of vector, 16 of cipher text.
        if (length < 0 || length > rest.Length - sizeof(int))
            throw new SystemException("Did not read byte array properly");

        var block = rest.Slice(sizeof(int), length);
        rest = rest[(sizeof(int) + length)..];
        return block;
    }
}
