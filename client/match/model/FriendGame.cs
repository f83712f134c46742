using System.Diagnostics.CodeAnalysis;
using Vesk.data;
using Vesk.utils.ids;
using zyv.core.platform.providers;

namespace tricks.menus;

/// <summary>What the options of an online game tell about who has challenged whom.</summary>
public static class FriendGame
{
    public static bool IsBetweenFriends(this IDictionary<string, string> options) =>
        options.TryGetValue(JYGameOptions.FriendGame, out var option) && bool.TryParse(option, out var isBetweenFriends) && isBetweenFriends;

    public static bool IsChallengeBy([NotNullWhen(true)] this IDictionary<string, string>? options, AccountID player) =>
        options?.IsBetweenFriends() == true && options.TryGetValue(JYGameOptions.CreatorID, out var creator) && creator == player.ToString();

    /// <summary>To whoever is logged in, by somebody else.</summary>
    /// <remarks>By the token, since a match on this device may be played in the name of another account.</remarks>
    public static bool IsChallengeToPlayer([NotNullWhen(true)] this IDictionary<string, string>? options) =>
        options?.IsBetweenFriends() == true && PlatformProvider.Token?.AccountID is { } player && !options.IsChallengeBy(new AccountID(player));
}
