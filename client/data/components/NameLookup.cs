namespace zyv.core.data;

/// <summary>What a name label asks a composition for, wherever the name comes from.</summary>
public abstract class NameLookup : VersionedDataComponent
{
    public string? Name => name();

    public override string ToString() => $"{GetType().Name} - '{Name}'";

    protected abstract string? name();
}
