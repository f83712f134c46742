using Vesk.json;
using Vesk.json.events;

namespace zyv.core.networking.trellServer.authentication.digest.messages.outgoing;

/// <summary>The server's salt comes as a <see cref="DigestSalt"/>.</summary>
public class RequestSaltForUser(string username) : NetworkMessageEvent
{
    [JsonName("username")] public string Username = username;
}

public class AuthenticateDigest(string username, string digest) : NetworkMessageEvent
{
    [JsonName("username")] public string Username = username;

    /// <summary>Of password and salt.</summary>
    [JsonName("digest")] public string Digest = digest;
}
