/*
 * Gives tournament entries an identifier type of their own, made from text or a Guid.
 */
using Vesk.utils.ids;

namespace zyv.core.tournament;

/// <summary>Names an entry in a tournament.</summary>
public sealed class TournamentEntryID : TypedID
{
    public TournamentEntryID(string id) : base(id) { }
    public TournamentEntryID(Guid id) : base(id) { }

    public static TypedID CreateID(string guid) => new TournamentEntryID(guid);
}
