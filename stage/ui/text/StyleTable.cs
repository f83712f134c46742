using System.Collections;

namespace Stage.UI;

/// <summary>
/// What <c>&lt;style=name&gt;</c> does to the letters around it. Links get the style "link", if there is one.
/// <code>new StyleTable { { "warning", style => style with { Colour = Danger, Weight = FontWeight.Bold } } }</code>
/// </summary>
public sealed class StyleTable : Asset, IEnumerable
{
    public const string Link = "link";

    private readonly Dictionary<string, Func<TextStyle, TextStyle>> changes = new(StringComparer.OrdinalIgnoreCase);

    public void Add(string name, Func<TextStyle, TextStyle> change) => changes.Add(name, change);

    /// <summary>An unknown name changes nothing: the words are still worth reading.</summary>
    public TextStyle Apply(string name, TextStyle style) => changes.TryGetValue(name, out var change) ? change(style) : style;

    /// <summary>Only there so that a table can be written between braces.</summary>
    IEnumerator IEnumerable.GetEnumerator() => changes.GetEnumerator();
}
