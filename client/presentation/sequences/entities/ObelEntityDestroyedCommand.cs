using System.Collections;
using marro;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.match.commands;

namespace obel;

/// <summary>Takes an entity out of the mirror with all below it, and lets its parent's views know.</summary>
[method: MessageCommandConstructor]
public class ObelEntityDestroyedCommand(EntityDestroyed message) : Command
{
    public EntityID EntityID { get; } = message.EntityID!;

    protected override IEnumerator execute()
    {
        Mirror.ReportChange(Mirror.Current.Find(EntityID)?.Parent?.EntityID);
        Mirror.Current.Remove(EntityID);
        yield break;
    }
}
