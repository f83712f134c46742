using System.Security.Cryptography;
using System.Text;
using Stage;

namespace zyv.core.settings;

/// <summary>
/// What the remembered password and the login token are encrypted with: random, made at the first need, and kept in a file
/// that only its owner can read. The device's identifier would not do, as it lies beside them and goes to servers.
/// </summary>
internal static class DeviceSecret
{
    public const string FileName = "secret";

    private const int Length = 64;

    private static string? text;
    private static bool wasOutOfReach;

    static DeviceSecret() => Host.Made += static () => (text, wasOutOfReach) = (null, false);

    /// <summary>
    /// None while the file is out of reach, such as in the hands of another program. What was encrypted with it may still be sound, and must
    /// not be taken for damaged. The next call looks again.
    /// </summary>
    public static string? Text => text ??= ReadOrMake(Paths.AppDataPath(FileName));

    private static string? ReadOrMake(string file)
    {
        try
        {
            if (Read(file) is { Length: Length } kept)
                return kept;
            var fresh = RandomNumberGenerator.GetHexString(Length);
            WholeFile.Write(file, stream => stream.Write(Encoding.ASCII.GetBytes(fresh)), isSecret: true);
            return fresh;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            if (!wasOutOfReach)
                Log.Error($"The file \"{file}\" is out of reach, and with it the remembered login: {exception.Message}");
            wasOutOfReach = true;
            return null;
        }
    }

    private static string? Read(string file)
    {
        try
        {
            // Only the first look is worth a wait, as this happens within a frame.
            return WholeFile.Read(file, isPatient: !wasOutOfReach);
        }
        catch (UnauthorizedAccessException)
        {
            // It belongs to another user, as after a start with higher rights, and will never be readable.
            return null;
        }
    }
}
