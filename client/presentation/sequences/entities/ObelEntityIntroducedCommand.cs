using System.Collections;
using marro;
using Vesk.attributes;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.match.commands;

namespace ravirorade.obel;

/// <summary>Gives an entity in the mirror its name and attributes. Bringing its view onto the table is up to the sequence.</summary>
[method: MessageCommandConstructor]
public class ObelEntityIntroducedCommand(EntityIntroduced message) : Command
{
    private readonly string entityName = message.EntityName!;

    public EntityID EntityID { get; } = message.EntityID!;

    public ReadOnlyAttributes Attributes { get; } = message.AttributeMap!;

    protected override IEnumerator execute()
    {
        Mirror.Current.Introduce(EntityID, entityName, Attributes);
        Mirror.ReportChange(EntityID);
        yield break;
    }
}
