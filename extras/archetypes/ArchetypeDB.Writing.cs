using Stage;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.archetypes;

namespace zyv.core.sqlite.archetypes;

// Storing archetypes and checksums. An archetype that can't be stored is logged, and the others are.
public partial class ArchetypeDB
{
    /// <summary>Adds or replaces one. Each attribute that is set must have its column.</summary>
    public virtual void AddArchetypeData(ArchetypeID archetypeID, ReadOnlyAttributes attributes)
    {
        try
        {
            Check(Run(archetypeTable.GetInsertCommand(conn, archetypeID, attributes)), "ArchetypeDB.AddArchetypeData");
        }
        catch (Exception exception)
        {
            Log.Error($"Caught error trying to save {archetypeID} to SQLite DB. \n{exception}");
        }
    }

    public virtual void SetArchetypeData(IEnumerable<ArchetypeComponent>? archetypes)
    {
        if (archetypes is null)
            return;

        // Looked up first: they may come from this very store.
        ArchetypeComponent[] successors = [.. archetypes];
        var isOwnTransaction = BeginTransaction();
        Empty(archetypeTable, "ArchetypeDB.SetArchetypeData");
        foreach (var archetype in WhileOpen(successors))
            AddArchetypeData(archetype.ArchetypeID, archetype);

        if (isOwnTransaction && Initialized && Commit().IsSuccess())
            Vacuum();
    }

    public virtual void DeleteArchetypes(IEnumerable<ArchetypeID> archetypeIDs)
    {
        foreach (var archetypeID in WhileOpen(archetypeIDs))
        {
            var delete = archetypeTable.GetDeleteCommand(conn);
            delete.AddArgument(archetypeID.ToString());
            Check(Run(delete), "ArchetypeDB.AddArchetypeData");
        }
    }

    public virtual Dictionary<string, string> GetChecksums() => GetChecksums(out _);

    public Dictionary<string, string> GetChecksums(out SQLiteResult result) => ReadAll(checksumTable, "ArchetypeDB.GetChecksums", out result);

    public virtual void SetChecksums(IEnumerable<KeyValuePair<string, string>> pairs) => SetChecksums(pairs, out _);

    /// <summary>Stops at the first failure.</summary>
    public void SetChecksums(IEnumerable<KeyValuePair<string, string>> pairs, out SQLiteResult result) =>
        result = Insert(checksumTable, pairs, "ArchetypeDB.SetChecksums");

    /// <summary>Forgets the checksums, so that the server sends all archetypes again. Until then the old ones serve.</summary>
    public void Clear()
    {
        if (conn is not null)
            Empty(checksumTable, "ArchetypeDB.Clear, checksums");
    }

    /// <summary>A file that proves corrupt is closed on the spot.</summary>
    private IEnumerable<T> WhileOpen<T>(IEnumerable<T> items) => items.TakeWhile(_ => Initialized);
}
