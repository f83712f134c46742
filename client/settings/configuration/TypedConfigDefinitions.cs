using System.Globalization;

namespace zyv.core.settings.config.definitions;

/// <summary>"true" or "false", in any case; "1" and "yes" are neither.</summary>
public sealed class BoolConfigDefinition(string key, bool defaultValue) : ConfigDefinition<bool>(key, defaultValue)
{
    protected override bool convert(string stored, out bool value) => bool.TryParse(stored, out value);
}

/// <summary>Decimal digits, with a sign or without.</summary>
public sealed class IntConfigDefinition(string key, int defaultValue) : ConfigDefinition<int>(key, defaultValue)
{
    protected override bool convert(string stored, out int value) =>
        int.TryParse(stored, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);
}

/// <summary>The text as it stands. It reads as none only where that is its default.</summary>
public sealed class StringConfigDefinition(string key, string? defaultValue) : ConfigDefinition<string>(key, defaultValue!)
{
    protected override bool convert(string stored, out string value)
    {
        value = stored;
        return true;
    }
}
