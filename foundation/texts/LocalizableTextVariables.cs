/*
 * Looks up the text of the key first and fills its placeholders afterwards, anew at each reading
 * of DisplayText. WithVar changes this object and returns it for chaining, whereas a clone gets
 * maps of its own.
 */
using Vesk.json;

namespace Vesk.utils.localization;

/// <summary>A text key together with the values that fill its placeholders.</summary>
public class LocalizableTextVariables : LocalizableText, ICloneable
{
    public LocalizableTextVariables(string id) : this(id, null) { }
    /// <summary>
    /// Keeps the given object itself, so a later WithVar changes the caller's variables too.
    /// </summary>
    public LocalizableTextVariables(string id, TextVariables? textVars) : base(id) => TextVars = textVars;
    public LocalizableTextVariables(LocalizableTextVariables original) : this(original.ID, original.TextVars?.Clone()) { }

    [JsonName("textVars")]
    public TextVariables? TextVars { get; private set; }

    public override string DisplayText => TextVars is null ? base.DisplayText : TextVars.Apply(base.DisplayText);

    public LocalizableTextVariables WithVar(string key, string val)
    {
        TextVars = (TextVars ?? new()).WithVar(key, val);
        return this;
    }

    public LocalizableTextVariables Clone() => new(this);
    object ICloneable.Clone() => Clone();
}
