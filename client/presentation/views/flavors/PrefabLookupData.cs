using Vesk.utils;
using zyv.core.data;

namespace marro;

/// <summary>In a composition: the words that it adds when a template is chosen to show it.</summary>
public abstract class PrefabLookupData : DataComponent, IVersionedModel
{
    public abstract IReadOnlySet<string> Flavors { get; }

    public abstract ulong Version { get; }

    public override string ToString() => $"{GetType().Name}: Flavors: {string.Join(", ", Flavors)}";
}
