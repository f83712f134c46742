using Stage;

namespace zyv.core.prefabs.implementations.byflavor;

/// <summary>Gives a template tags that are worked out anew for each look-up.</summary>
public abstract class FlavorProvider : Component
{
    public abstract IEnumerable<string> GetFlavors();
}
