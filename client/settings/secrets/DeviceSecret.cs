using System.Security.Cryptography;
using Stage;

namespace zyv.core.settings;

/// <summary>
/// What the remembered password and the login token are encrypted with: random, made at the first need, and kept in a file
/// that only its owner can read. The device's identifier would not do, as it lies beside them and goes to servers.
/// </summary>
/// <remarks>Where the file can't be had, the secret lasts for this run, and the player has to log in again after it.</remarks>
internal static class DeviceSecret
{
    public const string FileName = "secret";

    private const int Length = 64;

    private static string? text;

    static DeviceSecret() => Host.Made += static () => text = null;

    public static string Text => text ??= ReadOrMake(Paths.AppDataPath(FileName));

    private static string ReadOrMake(string file)
    {
        var fresh = RandomNumberGenerator.GetHexString(Length);
        try
        {
            if (File.Exists(file) && File.ReadAllText(file) is { Length: Length } kept)
                return kept;
            WriteForOwner(file, fresh);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The file \"{file}\" can't be used, so no login will be remembered: {exception.Message}");
        }
        return fresh;
    }

    private static void WriteForOwner(string file, string secret)
    {
        // One that was left over would keep its rights.
        var newFile = file + ".new";
        File.Delete(newFile);

        // On Windows the folder belongs to the user already.
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var writer = new StreamWriter(newFile, options))
            writer.Write(secret);
        File.Move(newFile, file, overwrite: true);
    }
}
