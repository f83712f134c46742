using ravirorade.utils;
using Stage;
using Stage.UI;
using Vesk.attributes;

namespace marro.match.hud;

/// <summary>Writes the name of its view's entity.</summary>
public class NameRenderer : Observer
{
    [Authored]
    public Label text = null!;

    /// <summary>The last one, as it was before the filter.</summary>
    protected string? displayName;

    public override void DirtyUpdate()
    {
        if (parent?.data is not null)
            text.Text = UserGeneratedStringProcessor.ProcessString(ConstructDisplayName()) ?? "";
    }

    protected virtual string? ConstructDisplayName() => displayName = parent!.data!.GetAttribute(CoreAttributes.Name).Value?.DisplayText;
}
