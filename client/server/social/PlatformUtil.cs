using System.Diagnostics.CodeAnalysis;

namespace zyv.core.platform;

/// <summary>The conventions of the service that keeps accounts and friends. Its namesake among the assets is about devices.</summary>
public static class PlatformUtil
{
    /// <summary>"Ada+1234" is shown as "Ada". Only the last plus cuts.</summary>
    [return: NotNullIfNotNull(nameof(screenName))]
    public static string? StripFriendCode(string? screenName) =>
        screenName?.LastIndexOf('+') is >= 0 and int plus ? screenName[..plus] : screenName;
}
