/*
 * Wraps the server's answer to a login so that callers can ask for the outcome without testing
 * message types. FromMessage picks the constructor by the message's type, and that fills one of
 * the three properties.
 */
using Vesk.json.events;

namespace zyv.core.trellServer.authentication;

/// <summary>The server's answer to a login.</summary>
public abstract class AuthenticationResultMessage : NetworkMessageEvent;

/// <summary>How a login went. Exactly one of its three messages is there.</summary>
public sealed class AuthenticationResult
{
    public AuthenticationResult(AuthenticationSuccessful success) => Success = success;
    public AuthenticationResult(AuthenticationFailed failure) => Failure = failure;
    public AuthenticationResult(AuthenticationError error) => Error = error;

    public bool Succeeded => Success is not null;

    public AuthenticationSuccessful? Success { get; }

    public AuthenticationFailed? Failure { get; }

    public AuthenticationError? Error { get; }

    /// <summary>
    /// An AuthenticationFailed, for example, gives a result with Failure set and Succeeded false.
    /// Null matches none of the types and throws like any unrelated message.
    /// </summary>
    public static AuthenticationResult FromMessage(NetworkMessageEvent? msg) => msg switch
    {
        AuthenticationSuccessful success => new(success),
        AuthenticationFailed failure => new(failure),
        AuthenticationError error => new(error),
        _ => throw new ArgumentException($"Unexpected msg: {msg}"),
    };
}
