using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Reflection;
using Stage;
using Vesk.json;

namespace zyv.core.platform;

/// <summary>The conventions of the service that keeps accounts and friends. Its namesake among the assets is about devices.</summary>
public static class PlatformUtil
{
    private const int FriendCodeLength = 5;

    /// <summary>"Ada+1234" is shown as "Ada". Only the last plus cuts.</summary>
    [return: NotNullIfNotNull(nameof(screenName))]
    public static string? StripFriendCode(string? screenName) =>
        screenName?.LastIndexOf('+') is >= 0 and int plus ? screenName[..plus] : screenName;

    /// <summary>The same for names from the friends service, which all end in a code. One too short for that stays as it is.</summary>
    internal static string WithoutFriendCode(string? username) =>
        username is { Length: >= FriendCodeLength } ? username[..^FriendCodeLength] : username ?? "";

    /// <summary>Now, in milliseconds since 1970.</summary>
    public static long GetUtcTime() => Host.Current.Time.GetUtcNow().ToUnixTimeMilliseconds();

    /// <summary>Fills the fields that have a <see cref="JsonNameAttribute"/>, and objects and arrays of objects below them.</summary>
    /// <remarks>A field that the dictionary lacks is emptied.</remarks>
    public static void SetFieldsFromDictionary(Type type, object target, IReadOnlyDictionary<string, object?> dictionary)
    {
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public))
        {
            if (field.GetCustomAttribute<JsonNameAttribute>() is { } mark)
                field.SetValue(target, ValueFor(field.FieldType, dictionary.GetValueOrDefault(mark.Name)));
        }
    }

    private static object? ValueFor(Type type, object? value)
    {
        if (type.IsArray && value is IList items)
            return ArrayOf(type.GetElementType()!, items);
        if (type.IsClass && value is IReadOnlyDictionary<string, object?>)
            return Make(type, value);
        // The text doesn't tell how wide a number is meant to be.
        return IsNumber(type) && value is not null && IsNumber(value.GetType())
            ? Convert.ChangeType(value, type, CultureInfo.InvariantCulture)
            : value;
    }

    private static Array ArrayOf(Type type, IList items)
    {
        var array = Array.CreateInstance(type, items.Count);
        for (var i = 0; i < items.Count; i++)
            array.SetValue(Make(type, items[i]), i);
        return array;
    }

    /// <summary>From anything but an object it comes out empty.</summary>
    private static object Make(Type type, object? value)
    {
        var made = Activator.CreateInstance(type)!;
        if (value is IReadOnlyDictionary<string, object?> members)
            SetFieldsFromDictionary(type, made, members);
        return made;
    }

    private static bool IsNumber(Type type) => Type.GetTypeCode(type) is >= TypeCode.SByte and <= TypeCode.Decimal;
}
