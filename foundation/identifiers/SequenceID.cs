/*
 * Wraps a random, parsed or given GUID, which TypedID compares and hashes.
 */
namespace Vesk.utils.ids;

/// <summary>Names a presentation sequence of a match.</summary>
public sealed class SequenceID : TypedID
{
    public static readonly SequenceID Empty = new(Guid.Empty);

    public SequenceID() : base(Guid.NewGuid()) { }
    public SequenceID(string id) : base(id) { }
    public SequenceID(Guid id) : base(id) { }

    /// <summary>
    /// Declared as TypedID, so a caller that needs a SequenceID must cast.
    /// </summary>
    public static TypedID CreateID(string guid) => new SequenceID(guid);
}
