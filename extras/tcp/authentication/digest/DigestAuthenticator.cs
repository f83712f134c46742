/*
 * Runs the digest login as a fixed exchange over the session: announce the type, be asked for the
 * name, send it, get a salt, send the digest, read the result. Up to the salt, a message out of
 * turn throws. The result is stored in the session, and its success is returned.
 */
using System.Security.Cryptography;
using System.Text;
using Vesk.json.events;
using zyv.core.networking.trellServer.authentication.digest.messages.outgoing;
using zyv.core.trellServer.messages;

namespace zyv.core.trellServer.authentication.digest;

/// <summary>Logs in with a password, of which the server hears only a digest: a new one for each login.</summary>
public sealed class DigestAuthenticator : ITrellAuthenticator
{
    public const string AuthType = "sha1";

    /// <summary>
    /// Null passes the cast, so that the null check in the static method reports it.
    /// </summary>
    bool ITrellAuthenticator.Authenticate(TrellSession session, ICredentials credentials) => credentials is null or IDigestCredentials
        ? Authenticate(session, (IDigestCredentials)credentials!)
        : throw new ArgumentException($"Credentials {credentials} cannot be used for Digest.");

    /// <inheritdoc cref="ITrellAuthenticator.Authenticate"/>
    public static bool Authenticate(TrellSession session, IDigestCredentials credentials)
    {
        ArgumentNullException.ThrowIfNull(session);
        ArgumentNullException.ThrowIfNull(credentials);
        if (!session.ValidAuthTypes.Contains(AuthType))
            throw new ArgumentException($"{AuthType} is not in ValidAuthTypes");

        session.Write(Outgoing.StartAuthentication(AuthType));
        expect<RequestedUsername>(session.Read());
        session.Write(new RequestSaltForUser(credentials.Username));

        var answer = session.Read();
        // A refusal can come in place of the salt; it then skips the digest and serves as the
        // result.
        if (answer is not (AuthenticationFailed or AuthenticationError))
        {
            var digest = getDigest(expect<DigestSalt>(answer).Salt, credentials.Password);
            session.Write(new AuthenticateDigest(credentials.Username, digest));
            answer = session.Read();
        }
        session.Authentication = AuthenticationResult.FromMessage(answer);
        return session.Authentication.Succeeded;
    }

    /// <summary>
    /// Password "pw" and salt "ab" hash as "pw:ab", giving 40 lowercase hex digits.
    /// </summary>
    private static string getDigest(string? salt, string password) =>
        Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes($"{password}:{salt}")));

    /// <summary>
    /// A null response throws too, just like one of another type.
    /// </summary>
    private static T expect<T>(NetworkMessageEvent? response) where T : NetworkMessageEvent =>
        response as T ?? throw new InvalidOperationException($"Unexpected response: {response}");
}
