using Stage;
using Stage.UI;

namespace marro;

/// <summary>Writes one attribute of its entity into a label. While the attribute has no value, the label keeps its text.</summary>
public class AttributeValueRenderer : Observer
{
    /// <summary>The value takes the place of "{0}".</summary>
    [Authored]
    public string format = "{0}";

    [Authored]
    public Label? label;

    [Authored]
    public int attributeKey;

    public override void DirtyUpdate()
    {
        if (parent?.data?.GetAttribute(attributeKey).Value is { } value)
            label!.Text = format.Replace("{0}", value.ToString());
    }
}
