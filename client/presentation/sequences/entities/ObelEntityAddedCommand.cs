using System.Collections;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match.commands;

namespace marro;

/// <summary>Appends a new entity to its parent in the mirror. It gets no view until it is introduced.</summary>
[method: MessageCommandConstructor]
public class ObelEntityAddedCommand(EntityAdded message) : Command
{
    private readonly UpdateManager um = Finder.FindOrThrow<UpdateManager>();

    public EntityID EntityID { get; } = message.EntityID!;

    public EntityID ParentEntityID { get; } = message.ParentEntityID!;

    public AccountID? OwningPlayerID { get; } = message.OwningPlayerID;

    protected override IEnumerator execute()
    {
        var entities = Mirror.Current;
        entities.Add(EntityID, OwningPlayerID, ParentEntityID);
        um.Add(entities[ParentEntityID]);
        yield break;
    }
}
