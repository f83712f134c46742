/*
 * Wraps a GUID for a timer and, without an argument, draws a random one.
 */
namespace Vesk.utils.ids;

/// <summary>Names a match timer.</summary>
public sealed class TimerID : TypedID
{
    public TimerID() : base(Guid.NewGuid()) { }
    public TimerID(string id) : base(id) { }
    public TimerID(Guid id) : base(id) { }

    public static TypedID CreateID(string guid) => new TimerID(guid);
}
