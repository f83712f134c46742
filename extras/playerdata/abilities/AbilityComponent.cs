using System.Diagnostics.CodeAnalysis;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.data;

namespace zyv.core.abilities;

/// <summary>What a card can do, as the server describes it. It never changes; a new description is a new component.</summary>
public class AbilityComponent(AbilityID abilityID, ReadOnlyAttributes attributes) : AttributeBagComponent
{
    public AbilityID AbilityID => abilityID;

    public override ulong Version => 1;

    protected override ReadOnlyAttributes View => attributes;

    [return: NotNullIfNotNull(nameof(ability))]
    public static implicit operator DataComposition?(AbilityComponent? ability) => ability?.Composition;

    [return: NotNullIfNotNull(nameof(ability))]
    public static implicit operator ReadOnlyAttributes?(AbilityComponent? ability) => ability?.View;

    public override DataComponent Clone() => new AbilityComponent(AbilityID, attributes);

    public override IEnumerator<IAttribute> GetEnumerator() => attributes.GetEnumerator();
}
