using System.Diagnostics.CodeAnalysis;
using Vesk.json;

namespace Vesk.utils.localization;

/// <summary>
/// A text key that travels in attributes and messages. Each player reads it in their own language, at the time of asking.
/// </summary>
public class LocalizableText
{
    public static readonly LocalizableText Empty = new(string.Empty);

    private const char trimChar = '$';

    public LocalizableText(string id)
    {
        ArgumentNullException.ThrowIfNull(id);
        ID = id.Trim(trimChar);
    }

    [JsonName("id")]
    public string ID { get; }

    public virtual string DisplayText => L.LT(ID);

    public bool HasId(string? id) => string.IsNullOrEmpty(id) || ID.Length == 0
        ? string.IsNullOrEmpty(id) && ID.Length == 0
        : ID.Equals(id.Trim(trimChar), StringComparison.OrdinalIgnoreCase);

    [return: NotNullIfNotNull(nameof(text))]
    public static implicit operator string?(LocalizableText? text) => text?.DisplayText;

    public override string ToString() => DisplayText;
}
