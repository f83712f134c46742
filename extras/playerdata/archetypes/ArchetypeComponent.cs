using System.Diagnostics.CodeAnalysis;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.data;

namespace zyv.core.archetypes;

/// <summary>A kind of card. It shares its attributes with whoever made it, who may go on changing them: its version doesn't tell.</summary>
public class ArchetypeComponent(ArchetypeID archetypeID, MutableAttributes attributes) : AttributeBagComponent
{
    public ArchetypeID ArchetypeID => archetypeID;

    public override ulong Version => 1;

    protected override ReadOnlyAttributes View => attributes.AsReadOnly;

    [return: NotNullIfNotNull(nameof(archetype))]
    public static implicit operator DataComposition?(ArchetypeComponent? archetype) => archetype?.Composition;

    [return: NotNullIfNotNull(nameof(archetype))]
    public static implicit operator ReadOnlyAttributes?(ArchetypeComponent? archetype) => archetype?.View;

    public void UpdateAttributes(ReadOnlyAttributes changed) => attributes.UpdateWith(changed);

    /// <summary>The attributes stay, without values: views may hold on to them.</summary>
    public void Clear() => attributes.Clear();

    /// <summary>It shares the attributes.</summary>
    public override DataComponent Clone() => new ArchetypeComponent(ArchetypeID, attributes);

    public override IEnumerator<IAttribute> GetEnumerator() => attributes.GetEnumerator();

    public override string ToString() => $"[{GetType().FullName}: {ArchetypeID}]";
}
