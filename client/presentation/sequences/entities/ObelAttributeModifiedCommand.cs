using System.Collections;
using Vesk.attributes;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.match.commands;

namespace marro;

/// <summary>Gives an attribute in the mirror its new value, and lets the entity's views know.</summary>
public class ObelAttributeModifiedCommand(EntityID entityID, ReadOnlyAttribute attribute) : Command
{
    [MessageCommandConstructor]
    public ObelAttributeModifiedCommand(AttributeModified message) : this(message.EntityID!, message.Attribute!.AsReadOnly)
    {
    }

    public EntityID EntityID => entityID;

    public ReadOnlyAttribute Attribute => attribute;

    protected override IEnumerator execute()
    {
        Mirror.Current.ModifyAttribute(EntityID, Attribute);
        Mirror.ReportChange(EntityID);
        yield break;
    }
}
