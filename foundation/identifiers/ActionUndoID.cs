/*
 * Adds a compile-time kind to TypedID, which does the comparing and hashing.
 */
namespace Vesk.utils.ids;

/// <summary>Names an undoable action in the undo history.</summary>
[Serializable]
public sealed class ActionUndoID : TypedID
{
    public static readonly ActionUndoID Empty = new(Guid.Empty);

    /// <summary>
    /// Draws a random GUID, so two calls give unequal IDs.
    /// </summary>
    public ActionUndoID() : base(Guid.NewGuid()) { }
    public ActionUndoID(string id) : base(id) { }
    public ActionUndoID(Guid id) : base(id) { }

    public static TypedID CreateID(string guid) => new ActionUndoID(guid);
}
