using System.Buffers.Text;
using System.Text;
using Stage;
using Vesk.json;
using Vesk.utils;
using zyv.core.platform.authentication;
using zyv.core.platform.json;
using zyv.core.platform.websocket.incoming;
using zyv.core.settings;

namespace zyv.core.platform.providers;

/// <summary>
/// The client's one way to the platform service. This part holds the token of whoever is logged in there, and keeps a copy on
/// the device that only this user can read. The token belongs to the whole program, so its members are static and work
/// without the component.
/// </summary>
public partial class PlatformProvider : Component, IVersionedModel, IOnCreated, IOnDestroyed
{
    private static ulong version;

    static PlatformProvider() => Host.Made += static () => (Token, LocalToken, version) = (null, null, 0);

    /// <summary>None while nobody is logged in.</summary>
    public static PlatformToken? Token { get; private set; }

    /// <summary>The one that the device has kept, maybe from an earlier run.</summary>
    public static PlatformToken? LocalToken { get; private set; }

    /// <summary>As requests carry it. Empty without a token.</summary>
    public static string TokenString => TextOf(Token);

    public static string LocalTokenString => TextOf(LocalToken);

    /// <summary>Moves with the token.</summary>
    public ulong Version => version;

    private static string TokenFile => Paths.AppDataPath("token.json");

    /// <summary>A disk that fails costs only the copy.</summary>
    public static void SetToken(PlatformToken? token)
    {
        Profile.Self = token;
        if (ReferenceEquals(token, Token))
            return;

        version++;
        Token = LocalToken = token;
        try
        {
            if (token is null)
                ZYVFileIO.File.Delete(TokenFile);
            else
                ZYVFileIO.File.WriteAllText(TokenFile, EncryptionSettings.Encrypt(TokenString));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The login that this device keeps could not be changed: {fault.Message}");
        }
    }

    public static void ClearToken() => SetToken(null);

    public void OnCreated()
    {
        if (ZYVFileIO.File.Exists(TokenFile))
            LocalToken = ReadTokenFile();
        version++;
        if (!ZYVApplication.isMobilePlatform && TokenArgument(Host.Current.CommandLine) is { } encoded)
            TakeFromLauncher(encoded);
    }

    /// <summary>Reads what a link or a launcher hands over: Base64 of a JSON text. None if it is anything else.</summary>
    internal static T? Decode<T>(string base64) where T : class =>
        Base64.IsValid(base64) ? JSON.Deserialize<T>(Encoding.UTF8.GetString(Convert.FromBase64String(base64))) : null;

    /// <summary>As "--token TEXT" or "--token=TEXT", and the same with "-t".</summary>
    private static string? TokenArgument(IReadOnlyList<string> arguments)
    {
        for (var i = 0; i < arguments.Count; i++)
        {
            if (arguments[i].Split('=', 2) is ["--token" or "-t", .. var value])
                return value.FirstOrDefault() ?? arguments.ElementAtOrDefault(i + 1);
        }
        return null;
    }

    private static void TakeFromLauncher(string encoded)
    {
        if (Decode<PlatformToken>(encoded) is var token && token.HasAccount())
            SetToken(token);
        else
            Log.Warning("The token on the command line was ignored: it holds no valid login.");
    }

    private static PlatformToken? ReadTokenFile()
    {
        try
        {
            return JSON.Deserialize<PlatformToken>(EncryptionSettings.Decrypt(ZYVFileIO.File.ReadAllText(TokenFile)));
        }
        catch (SystemException fault)
        {
            // Damaged, or from another device. The next login replaces it.
            Log.Info($"The login that this device has kept can't be read ({fault.GetType().Name}).");
            return null;
        }
    }

    private static string TextOf(PlatformToken? token) => token is null ? "" : JsonHelper.Serialize(token);
}
