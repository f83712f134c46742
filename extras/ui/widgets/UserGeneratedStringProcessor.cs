using System.Diagnostics.CodeAnalysis;

namespace ravirorade.utils;

/// <summary>The one place where a platform could filter the names that players have typed, before they are shown. Ours has no such filter.</summary>
public static class UserGeneratedStringProcessor
{
    [return: NotNullIfNotNull(nameof(displayName))]
    public static string? ProcessString(string? displayName) => displayName;
}
