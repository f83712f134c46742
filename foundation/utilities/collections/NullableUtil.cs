namespace Utils;

public static class NullableUtil
{
    /// <summary>The value as a sequence of one, or of none.</summary>
    public static IEnumerable<T> Optionally<T>(this T? nullable) where T : struct
    {
        if (nullable is { } value)
            yield return value;
    }
}
