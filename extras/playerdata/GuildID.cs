/*
 * Gives guild identifiers a type of their own, made from text or a Guid.
 */
using Vesk.utils.ids;

namespace zyv.core.guild;

/// <summary>Names a guild.</summary>
public sealed class GuildID : TypedID
{
    public GuildID(string id) : base(id) { }
    public GuildID(Guid id) : base(id) { }

    public static TypedID CreateID(string guid) => new GuildID(guid);
}
