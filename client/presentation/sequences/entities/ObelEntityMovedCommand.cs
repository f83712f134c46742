using System.Collections;
using marro;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match.commands;

/// <summary>Puts an entity into its new place in the mirror. Flying its view there is up to the sequence.</summary>
public class ObelEntityMovedCommand(EntityID entityID, EntityID destinationID, int positionInParent) : Command
{
    private readonly UpdateManager um = Finder.FindOrThrow<UpdateManager>();

    [MessageCommandConstructor]
    public ObelEntityMovedCommand(EntityMoved message) : this(message.EntityID!, message.DestinationID!, message.PositionInParent)
    {
    }

    public EntityID EntityID => entityID;

    public EntityID DestinationID => destinationID;

    /// <summary>The index that it has after the move. One that the destination doesn't have means the last.</summary>
    public int PositionInParent => positionInParent;

    public override string ToString() => $"[EntityMovedCommand {EntityID} , destination={DestinationID}, PositionInParent={PositionInParent}]";

    protected override IEnumerator execute()
    {
        var entities = Mirror.Current;
        var (destination, entity) = (entities[DestinationID], entities[EntityID]);
        var source = entity.Parent;

        // AddChild counts places while the entity still has its old one.
        var leavesAGapBefore = source == destination && destination.Children.IndexOf(entity) < PositionInParent;
        destination.AddChild(entity, leavesAGapBefore ? PositionInParent + 1 : PositionInParent);

        um.Add(destination);
        if (source is not null)
            um.Add(source);
        yield break;
    }
}
