using System.Diagnostics.CodeAnalysis;
using Vesk.data;
using Vesk.utils.ids;

namespace tricks.menus;

/// <summary>What the options of an online game tell about who has challenged whom.</summary>
public static class FriendGame
{
    public static bool IsBetweenFriends(this IDictionary<string, string> options) =>
        options.TryGetValue(JYGameOptions.FriendGame, out var option) && bool.TryParse(option, out var isBetweenFriends) && isBetweenFriends;

    public static bool IsChallengeBy([NotNullWhen(true)] this IDictionary<string, string>? options, AccountID player) =>
        options?.IsBetweenFriends() == true && options.TryGetValue(JYGameOptions.CreatorID, out var creator) && creator == player.ToString();
}
