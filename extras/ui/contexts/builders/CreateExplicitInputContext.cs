using Stage;
using Stage.UI;

namespace zyv.core.input.context;

/// <summary>A context of controls that are named one by one.</summary>
public sealed class CreateExplicitInputContext : CreateInputContext
{
    [Authored]
    internal Selectable[] explicitAvailableSelectables = [];

    protected override IEnumerable<Selectable> availableSelectables => explicitAvailableSelectables;
}
