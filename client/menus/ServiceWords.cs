using System.Diagnostics.CodeAnalysis;
using Vesk.utils.localization;

namespace ravirorade.menus.commands;

/// <summary>A service that says no may tell why: by the key of a text, or in plain words.</summary>
internal static class ServiceWords
{
    /// <summary>Not if it is a key that this version of the game has no text for, or somebody's web page.</summary>
    public static bool CanBeRead([NotNullWhen(true)] string? reason) =>
        L.Has(reason) || (reason?.Contains(' ') == true && !reason.AsSpan().ContainsAny("<>{}[]"));
}
