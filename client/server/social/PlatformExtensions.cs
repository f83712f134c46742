using System.Diagnostics.CodeAnalysis;
using zyv.core.platform.authentication;
using zyv.core.platform.websocket.incoming;

namespace zyv.core.platform;

public static class PlatformExtensions
{
    /// <summary>Whether it is complete. Whether it is genuine, only the service that signed it can tell.</summary>
    public static bool IsValid([NotNullWhen(true)] this PlatformToken? token) => token is { AccountID: not null, Username: not null, Signature: not null };

    /// <summary>Whether an account can be made of it. Any text may come from outside, and not all are the id of one.</summary>
    public static bool HasAccount([NotNullWhen(true)] this PlatformToken? token) => token.IsValid() && Guid.TryParse(token.AccountID, out _);

    /// <summary>With whom the player is talking, whoever of the two said this.</summary>
    public static string? GetOtherUserID(this ChatReceived chat) => IsOwn(chat) ? chat.To : chat.From;

    /// <inheritdoc cref="GetOtherUserID"/>
    public static string? GetOtherUsername(this ChatReceived chat) => IsOwn(chat) ? chat.ToUsername : chat.FromUsername;

    private static bool IsOwn(ChatReceived chat) => chat.From == Profile.Self?.AccountID;
}
