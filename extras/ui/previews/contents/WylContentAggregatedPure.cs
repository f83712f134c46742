using Stage;

namespace zyv.core.ui.wyl.implementations;

/// <summary>Stays where it is, so its parts may lie in different spaces.</summary>
public class WylContentAggregatedPure : BaseWylContentAggregated
{
    protected override void setRootScreenPosition(Vector2 screenPoint) { }
}
