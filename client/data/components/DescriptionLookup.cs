namespace zyv.core.data;

/// <summary>What a description label asks a composition for, wherever the text comes from.</summary>
public abstract class DescriptionLookup : VersionedDataComponent
{
    public string Description => description();
    public string DescriptionKey => descriptionKey();

    public override string ToString() => $"{GetType().Name}: {Description} ({DescriptionKey})";

    protected abstract string description();
    protected abstract string descriptionKey();
}
