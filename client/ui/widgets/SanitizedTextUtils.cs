using System.Diagnostics.CodeAnalysis;
using Vesk.utils.localization;
using zyv.core.platform;

namespace ravirorade.utils;

public static class SanitizedTextUtils
{
    /// <summary>An account's name as others read it: without its friend code. Markup in it is still to be escaped.</summary>
    [return: NotNullIfNotNull(nameof(accountName))]
    public static string? SanitizedUsername(string? accountName) => PlatformUtil.StripFriendCode(accountName).AsPlayerName();
}
