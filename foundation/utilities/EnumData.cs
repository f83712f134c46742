/*
 * Reads an enumeration into parallel arrays, in which one index stands for the same member's
 * value, number and name. Each query searches one array from the front and takes the answer from
 * another at the index found. The Try methods and FromInt report a miss with false, the others
 * throw InvalidOperationException.
 */
using System.Globalization;

namespace Utils.enums;

/// <summary>The values, numbers and names of an enumeration, read once, so that asking for one costs no reflection.</summary>
public sealed class EnumData<T> where T : struct, Enum
{
    public EqualityComparer<T> Comparer { get; } = EqualityComparer<T>.Default;
    public int Length { get; }
    public IReadOnlyList<string> Names { get; }
    public IReadOnlyList<int> IntValues { get; }

    /// <summary>In ascending order as unsigned numbers: negative values come last.</summary>
    public IReadOnlyList<T> Values { get; }

    private readonly T[] values = Enum.GetValues<T>();
    private readonly int[] intValues;

    public EnumData()
    {
        // Keeps the lower 32 bits: a member worth 4294967297 in a long enumeration gets the number
        // 1.
        intValues = [.. values.Select(value => unchecked((int)((IConvertible)value).ToInt64(CultureInfo.InvariantCulture)))];
        Length = values.Length;
        // GetNames sorts by the same unsigned order as GetValues, which keeps the indexes in step.
        Names = Enum.GetNames<T>().AsReadOnly();
        IntValues = intValues.AsReadOnly();
        Values = values.AsReadOnly();
    }

    public bool TryParse(string name, out T value)
    {
        for (var i = 0; i < Length; i++)
        {
            // Names must match in case, and neither "3" nor "A, B" is understood, unlike in
            // Enum.Parse.
            if (Names[i] == name)
                return found(i, out value);
        }
        value = default;
        return false;
    }

    public bool FromInt(int intValue, out T value)
    {
        var index = Array.IndexOf(intValues, intValue);
        if (index >= 0)
            return found(index, out value);
        value = default;
        return false;
    }

    public int IntValue(T value) => intValues[require(Array.IndexOf(values, value), value)];
    /// <summary>
    /// Where two members share a value, the name at the first index is given for both.
    /// </summary>
    public string GetName(T value) => Names[require(Array.IndexOf(values, value), value)];
    public string GetName(int intValue) => Names[require(Array.IndexOf(intValues, intValue), intValue)];

    private bool found(int index, out T value)
    {
        value = values[index];
        return true;
    }

    private static int require<V>(int index, V value) => index >= 0 ? index : throw unknown(value);

    private static InvalidOperationException unknown<V>(V value) => new($"Invalid enum value {value} for type {typeof(T).FullName}");
}
