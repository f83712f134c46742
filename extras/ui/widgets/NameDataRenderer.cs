using marro;
using ravirorade.obel.data;
using Stage;
using Stage.UI;

namespace ravirorade.obel.renderers;

/// <summary>Writes an entity's name into a label, in the player's language.</summary>
public class NameDataRenderer : ManagedDataObserver<NameDataComponent>
{
    [Authored]
    protected internal Label text = null!;

    public virtual string ConstructDisplayName() => Model?.Name is { ID.Length: > 0 } name ? name.DisplayText : "";

    protected override void dirtyUpdate() => text.Text = ConstructDisplayName();
}
