/*
 * Registers the server's answers to login messages: a client starts, asks for the salt if it has a
 * password, and then sends a digest or a platform token. Both ways look up an account and end in
 * Answer, which notes the player on the session and tells the client. No step checks that an
 * earlier one was taken.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Vesk.json;
using zyv.core.platform.authentication;

namespace Services;

/// <summary>Logs players in, by the digest of their password or by the token that the account service gave them.</summary>
internal sealed class SessionLogin(AccountBook accounts)
{
    private const string Salt = "grain of salt";

    public void Open(SessionServer server)
    {
        server.On("StartAuthentication", static (session, value) => Say(session, value.GetProperty("authType").GetString() switch
        {
            "sha1" => "RequestedUsername",
            "platform" => "RequestAuthToken",
            _ => "AuthenticationError",
        }));
        server.On("RequestSaltForUser", static (session, _) => Say(session, "DigestSalt", new() { ["salt"] = Salt }));
        server.On("AuthenticateDigest", (session, value) => Answer(session, ByDigest(value)));
        server.On("AuthenticateWithPlatformToken", (session, value) => Answer(session, ByToken(value)));
    }

    private static void Answer(ServedSession session, Account? player)
    {
        // Set on failure too, so a failed login clears the player that an earlier one had set.
        session.Player = player;
        if (player is null)
            Say(session, "AuthenticationFailed");
        else
            Say(session, "AuthenticationSuccessful", new() { ["account"] = new Dictionary<string, object> { ["username"] = player.FullName, ["accountID"] = player.ID } });
    }

    private static void Say(ServedSession session, string name, Dictionary<string, object>? value = null) =>
        session.Send(new Dictionary<string, object> { ["name"] = name, ["value"] = value ?? [] });

    private Account? ByDigest(JsonElement value)
    {
        var player = accounts.ByName(value.GetProperty("username").GetString());
        // The client must send the SHA-1 of password, colon and salt as lowercase hex; uppercase
        // digits don't match. For an unknown name a digest is still computed, but the result is
        // null whether it matches or not.
        var digest = SHA1.HashData(Encoding.UTF8.GetBytes($"{player?.Password}:{Salt}"));
        return Convert.ToHexStringLower(digest) == value.GetProperty("digest").GetString() ? player : null;
    }

    private Account? ByToken(JsonElement value)
    {
        // A refused token becomes a failed login. Other exceptions pass through.
        try
        {
            return accounts.Owner(JSON.Deserialize<PlatformToken>(value.GetProperty("accountData").GetRawText()));
        }
        catch (Refusal)
        {
            return null;
        }
    }
}
