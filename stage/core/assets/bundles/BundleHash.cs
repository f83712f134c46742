namespace Stage;

/// <summary>Tells one version of a bundle from all others. As it is hexadecimal, it can stand in the name of a file.</summary>
public readonly record struct BundleHash
{
    private const int MostDigits = 128;

    private readonly string digits;

    private BundleHash(string digits) => this.digits = digits;

    /// <summary>None for a text that is no hexadecimal number.</summary>
    public static BundleHash? Read(string? text) =>
        text is { Length: > 0 and <= MostDigits } && text.All(char.IsAsciiHexDigit) ? new BundleHash(text.ToLowerInvariant()) : null;

    public override string ToString() => digits;
}
