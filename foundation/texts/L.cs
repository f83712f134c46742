using System.Diagnostics.CodeAnalysis;

namespace Vesk.utils.localization;

/// <summary>
/// Turns text keys into what the player reads. The name is short because it stands wherever a text is shown.
/// </summary>
public static class L
{
    private static ILocalizer? localizer;

    /// <summary>An empty look-up until start-up installs the texts. Null makes a fresh one.</summary>
    [AllowNull]
    public static ILocalizer Localizer
    {
        get => LazyInitializer.EnsureInitialized(ref localizer, () => new LocalizationLookup());
        set => localizer = value;
    }

    [return: NotNullIfNotNull(nameof(key))]
    public static string? LT(string? key) => Localizer.Localize(key!, null);

    [return: NotNullIfNotNull(nameof(key))]
    public static string? LT(string? key, params object?[] args) => Localizer.Localize(key!, args);

    [return: NotNullIfNotNull(nameof(key))]
    public static string? Localize(string? key) => LT(key);

    [return: NotNullIfNotNull(nameof(key))]
    public static string? Localize(string? key, params object?[] args) => LT(key, args);

    [return: NotNullIfNotNull(nameof(s))]
    public static string? LocalizeIfNeeded(this string? s) => LT(s);

    /// <summary>False when the key has no text; the value is then the key.</summary>
    public static bool TryLocalize(string key, out string value) => Localizer.TryLocalize(key, out value, null);
    public static bool TryLocalize(string key, out string value, params object?[] args) => Localizer.TryLocalize(key, out value, args);

    public static bool Has(string? key) => !string.IsNullOrEmpty(key) && Localizer.Has(key);
}
