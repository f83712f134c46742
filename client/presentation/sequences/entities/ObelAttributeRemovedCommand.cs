using System.Collections;
using Vesk.attributes;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.match.commands;

namespace marro;

/// <summary>Leaves an attribute in the mirror without a value, and lets the entity's views know.</summary>
public class ObelAttributeRemovedCommand(EntityID entityID, IAttributeDefinition? attributeDef) : Command
{
    [MessageCommandConstructor]
    public ObelAttributeRemovedCommand(AttributeRemoved message) : this(message.EntityID!, message.AttrDef)
    {
    }

    public EntityID EntityID => entityID;

    /// <summary>None for an attribute that this program doesn't know, and therefore never stored.</summary>
    public IAttributeDefinition? AttributeDef => attributeDef;

    protected override IEnumerator execute()
    {
        if (AttributeDef is null)
            yield break;
        Mirror.Current.RemoveAttribute(EntityID, AttributeDef);
        Mirror.ReportChange(EntityID);
    }
}
