using System.Globalization;
using Vesk.json;

namespace Vesk.utils.localization;

/// <summary>
/// Values put into a text in place of its placeholders. A placeholder is whatever key is given, character for character:
/// "[rank]" stands for itself, brackets included.
/// </summary>
public class TextVariables : ICloneable
{
    [JsonName("numberMap")] private Dictionary<string, int>? numberMap;
    [JsonName("stringMap")] private Dictionary<string, string?>? stringMap;
    [JsonName("varMap")] private Dictionary<string, object?>? varMap;

    public TextVariables() { }
    public TextVariables(string key, int value) => numberMap = new() { [key] = value };
    public TextVariables(string key, string value) => stringMap = new() { [key] = value };

    public TextVariables(Dictionary<string, int>? numberMap, Dictionary<string, string?>? stringMap, Dictionary<string, object?>? varMap)
    {
        this.numberMap = numberMap;
        this.stringMap = stringMap;
        this.varMap = varMap;
    }

    public TextVariables(TextVariables original)
    {
        numberMap = original.numberMap is { } numbers ? new(numbers) : null;
        stringMap = original.stringMap is { } texts ? new(texts) : null;
        varMap = original.varMap is { } values ? new(values) : null;
    }

    /// <summary>The value is itself a text key, looked up when the text is shown.</summary>
    public TextVariables WithVar(string key, string? val)
    {
        (stringMap ??= [])[key] = val;
        return this;
    }

    /// <summary>Takes a number, a text, several texts or a localizable text; anything else leaves its placeholder standing.</summary>
    public TextVariables WithObject(string key, object? val)
    {
        (varMap ??= [])[key] = val;
        return this;
    }

    public TextVariables Clone() => new(this);
    object ICloneable.Clone() => Clone();

    /// <summary>Fills the placeholders one after another, so a value may bring the placeholder of a later one.</summary>
    public string Apply(string s)
    {
        if (varMap is not null)
        {
            foreach (var (key, value) in varMap)
                s = textOf(value) is { } text ? s.Replace(key, text) : s;
        }
        if (stringMap is not null)
        {
            foreach (var (key, value) in stringMap)
                s = s.Replace(key, L.LT(value));
        }
        if (numberMap is not null)
        {
            foreach (var (key, value) in numberMap)
                s = s.Replace(key, textOf(value));
        }
        return s;
    }

    private static string? textOf(object? value) => value switch
    {
        int number => number.ToString(CultureInfo.InvariantCulture),
        string text => text,
        LocalizableText text => text.DisplayText,
        IEnumerable<object?> texts when texts.All(text => text is string) => string.Join(", ", texts),
        _ => null,
    };

    /// <summary>Takes the marks off keys that came from outside.</summary>
    public void SanitizeStringMap()
    {
        if (stringMap is not null)
            stringMap = stringMap.ToDictionary(pair => pair.Key, pair => pair.Value?.Replace("$", string.Empty));
    }
}
