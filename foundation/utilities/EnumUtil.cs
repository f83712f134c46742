/*
 * Gives static access to one EnumData per enumeration, which the nested generic class creates when
 * that type is first used. Callers choose how a miss is treated: a false result, a default of
 * their own or an exception. Text keys are built from the same names and go through L.LT for
 * translation.
 */
using System.Diagnostics.CodeAnalysis;
using Utils.enums;
using Vesk.utils.localization;

namespace Utils;

/// <summary>Names, numbers and values of any enumeration, out of a table that is made once for each.</summary>
public static class EnumUtil
{
    /// <summary>
    /// Throws for a value that isn't declared, and so for a combination of flags without a name of
    /// its own.
    /// </summary>
    public static string GetName<T>(T value) where T : struct, Enum => Cache<T>.Data.GetName(value);
    public static string GetName<T>(int value) where T : struct, Enum => Cache<T>.Data.GetName(value);
    public static int IntValue<T>(T value) where T : struct, Enum => Cache<T>.Data.IntValue(value);

    public static IReadOnlyList<T> Values<T>() where T : struct, Enum => Cache<T>.Data.Values;
    public static IReadOnlyList<int> IntValues<T>() where T : struct, Enum => Cache<T>.Data.IntValues;
    public static IReadOnlyList<string> Names<T>() where T : struct, Enum => Cache<T>.Data.Names;

    public static bool TryParse<T>([NotNullWhen(true)] string? s, out T parsed) where T : struct, Enum
    {
        // Set beforehand because the table isn't asked when the text is null or empty.
        parsed = default;
        return !string.IsNullOrEmpty(s) && Cache<T>.Data.TryParse(s, out parsed);
    }

    public static T Parse<T>(string? s) where T : struct, Enum =>
        TryParse<T>(s, out var parsed) ? parsed : throw new ArgumentException($"Could not parse to enum value: {s}");

    /// <summary>
    /// The fallback is the value zero, which the enumeration need not declare.
    /// </summary>
    public static T ParseOrDefault<T>(string? s) where T : struct, Enum => ParseOrDefault<T>(s, default);
    public static T ParseOrDefault<T>(string? s, T defaultValue) where T : struct, Enum =>
        TryParse<T>(s, out var parsed) ? parsed : defaultValue;

    /// <summary>
    /// Finds declared numbers only: with flags 1 and 2, the number 3 fails unless a member has it.
    /// </summary>
    public static bool TryFromInt<T>(int i, out T result) where T : struct, Enum => Cache<T>.Data.FromInt(i, out result);

    public static T FromInt<T>(int i) where T : struct, Enum =>
        TryFromInt<T>(i, out var result) ? result : throw new ArgumentException($"No value of {typeof(T).Name} is {i}");

    public static T FromIntOrDefault<T>(int i, T defaultValue = default) where T : struct, Enum =>
        TryFromInt<T>(i, out var result) ? result : defaultValue;

    /// <summary>Every flag at once.</summary>
    public static T GetAllFlagsValue<T>() where T : struct, Enum =>
        (T)Enum.ToObject(typeof(T), IntValues<T>().Aggregate(0, (all, flag) => all | flag));

    /// <summary>The text key of a value: the names of the enumeration and of the value, as in "suit.bells".</summary>
    public static string GetLocalizationKey<T>(T value) where T : struct, Enum => Cache<T>.LocPrefix + GetName(value).ToLowerInvariant();

    public static string LocalizeValue<T>(T value) where T : struct, Enum => L.LT(GetLocalizationKey(value));

    /// <summary>
    /// The runtime keeps separate static fields for each T and fills them once, even when several
    /// threads ask together.
    /// </summary>
    private static class Cache<T> where T : struct, Enum
    {
        public static readonly EnumData<T> Data = new();
        /// <summary>
        /// The type's name comes without its namespace, so enumerations of the same name share
        /// their text keys.
        /// </summary>
        public static readonly string LocPrefix = typeof(T).Name.ToLowerInvariant() + ".";
    }
}
