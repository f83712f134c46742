/*
 * Answers questions about stored archetypes with two kinds of command: kept ones, which Prepared
 * hands out while the store is open, and ones built for a single query and disposed after it. Each
 * result passes through Check, so to the caller a failed read looks like an empty or missing one.
 * The conditional searches share Find, which runs the command that its caller describes. Typed
 * values are first turned into the text that their column holds.
 */
using System.Diagnostics.CodeAnalysis;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.archetypes;
using zyv.core.data;

namespace zyv.core.sqlite.archetypes;

// Reading archetypes. A sequence looks them up when a loop over it begins, and then holds them itself: meanwhile the store can be used.
public partial class ArchetypeDB
{
    public virtual ReadOnlyDictionary<ArchetypeID, ArchetypeComponent> GetAllArchetypes(int capacity)
    {
        var found = new List<ArchetypeComponent>(capacity);
        var isRead = Check(Prepared(selectAllArchetypesCommand).ExecuteQuery(found), "ArchetypeDB.GetAllArchetypes");
        // A failed read gives an empty dictionary, even if some rows had arrived before the
        // failure.
        return new(isRead ? found.ToDictionary(static archetype => archetype.ArchetypeID) : []);
    }

    public virtual bool DoesArchetypeIDExist(ArchetypeID archetypeID)
    {
        Prepared(archetypeExistsCommand).AddArgument(archetypeID.ToString());
        // False means either that no row has the ID or that the read failed.
        return Check(archetypeExistsCommand.ExecuteQuery(out int count), "ArchetypeDB.DoesArchetypeIDExist") && count > 0;
    }

    public virtual bool TryGetArchetype(ArchetypeID archetypeID, [NotNullWhen(true)] out ArchetypeComponent? archetype)
    {
        Prepared(selectArchetypeCommand).AddArgument(archetypeID.ToString());
        // The read can succeed without finding a row, hence the test for null.
        return Check(selectArchetypeCommand.ExecuteSingleQuery(out archetype), "ArchetypeDB.TryGetArchetype") && archetype is not null;
    }

    public virtual IEnumerable<ArchetypeID> GetAllArchetypeIDs(ICollection<ArchetypeID> exceptTheseKeys)
    {
        List<string> found = [];
        SQLiteResult result;
        // Only a command built for this call falls under the using. Without keys to leave out it
        // holds null, and the kept command runs instead and stays alive for later calls.
        using (var others = exceptTheseKeys.Count == 0 ? null : archetypeTable.GetOtherArchetypeIDsCommand(conn, exceptTheseKeys))
            result = (others ?? Prepared(selectAllArchetypeIDsCommand)).ExecuteQuery(found);
        if (!Check(result, "ArchetypeDB.GetAllArchetypeIDs"))
            yield break;
        foreach (var id in found)
            yield return new ArchetypeID(id);
    }

    public virtual IEnumerable<ArchetypeComponent> GetArchetypesForIDs(ICollection<ArchetypeID> archetypeIDs) =>
        Find(() => archetypeTable.GetArchetypesForIDsCommand(conn, factory, archetypeIDs), "ArchetypeDB.GetArchetypesForIDs");

    public virtual IEnumerable<ArchetypeComponent> GetArchetypesWithAttributes(IAttributeDefinition attrName) =>
        Find(() => archetypeTable.GetArchetypesWithAttributeCommand(conn, factory, attrName.Key), "ArchetypeDB.GetArchetypesWithAttributes");

    /// <summary>
    /// The values are compared as they stand, so they must be in the form that the column stores.
    /// </summary>
    public virtual IEnumerable<ArchetypeComponent> GetArchetypesWithMatchingAttribute(IAttributeDefinition attrName, string[] values) =>
        Find(() => archetypeTable.GetMatchingArchetypesCommand(conn, factory, attrName.Key, values), "ArchetypeDB.GetArchetypesWithMatchingAttribute");

    public virtual IEnumerable<ArchetypeComponent> GetArchetypesWithMatchingAttribute<T>(AttributeDefinition<T> attrName, T[] values) =>
        GetArchetypesWithMatchingAttribute((IAttributeDefinition)attrName, AsStored(attrName, values));

    public virtual IEnumerable<ArchetypeComponent> GetArchetypesWithoutMatchingAttribute(IAttributeDefinition attrName, string[] values) => Find(
        () => archetypeTable.GetArchetypesWithoutAttributeCommand(conn, factory, attrName.Key, values),
        "ArchetypeDB.GetArchetypesWithoutMatchingAttribute");

    public virtual IEnumerable<ArchetypeComponent> GetArchetypesWithoutMatchingAttribute<T>(AttributeDefinition<T> attrName, T[] values) =>
        GetArchetypesWithoutMatchingAttribute((IAttributeDefinition)attrName, AsStored(attrName, values));

    /// <summary>A missing value is looked for as an empty text.</summary>
    private string[] AsStored<T>(AttributeDefinition<T> attrName, T[] values) =>
        Array.ConvertAll(values, value => value is null ? "" : archetypeTable.AsStored(attrName.Factory(value)));

    /// <summary>
    /// Taking a delegate puts off building the command until a loop begins, so it uses the
    /// connection of that moment. Each new loop runs the query again.
    /// </summary>
    private IEnumerable<ArchetypeComponent> Find(Func<ArchetypeSQLiteCommand> prepare, string prefix)
    {
        List<ArchetypeComponent> found = [];
        SQLiteResult result;
        using (var query = prepare())
            result = query.ExecuteQuery(found);
        if (!Check(result, prefix))
            yield break;
        foreach (var archetype in found)
            yield return archetype;
    }
}
