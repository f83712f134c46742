using marro;
using Vesk.attributes;
using Vesk.utils.localization;
using zyv.core.match;

namespace ravirorade.obel.data;

/// <summary>The name of an entity, for observers that redraw only when it changes.</summary>
public class NameDataComponent(EntityComponent entity) : ManagedEntityDataComponent(entity)
{
    /// <summary>Empty until the first dirty pass.</summary>
    public LocalizableText? Name { get; private set => SetProperty(ref field, value); } = LocalizableText.Empty;

    public override void DirtyUpdate() => Name = data.GetAttribute(CoreAttributes.Name).Value;
}
