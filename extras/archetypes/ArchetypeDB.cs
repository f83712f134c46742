/*
 * Stores archetypes and the server's checksums in two tables of one SQLite file, and reads them
 * back. The method initialize prepares four commands that are kept until dispose; in between,
 * Prepared hands them out, while other queries build a command for one use. Archetype reads pass
 * their result through Check and give nothing when it fails. SetArchetypeData replaces the whole
 * stock within a transaction, using AddArchetypeData for each archetype. A rebuild of the
 * archetype table rebuilds that of the checksums too, as they must not outlive what they stand
 * for.
 */
using System.Diagnostics.CodeAnalysis;
using Stage;
using Vesk.attributes;
using Vesk.utils;
using Vesk.utils.ids;
using zyv.core.archetypes;
using zyv.core.data;

namespace zyv.core.sqlite.archetypes;

/// <summary>
/// Keeps archetypes in a file, with the checksums of the server's releases. Open it with <see cref="CoreDB.Init"/>.
/// </summary>
/// <remarks>
/// A sequence looks its archetypes up when a loop over it begins, and then holds them itself: meanwhile the store can be used.
/// An archetype that can't be stored is logged, and the others are.
/// </remarks>
/// <param name="table">Says which attributes are kept.</param>
/// <param name="factory">Makes what the queries find.</param>
public class ArchetypeDB(ArchetypeTable table, IArchetypeFactory factory) : CoreDB, ISqlArchetypesRepository, IVersionedModel
{
    private readonly StringPairTable checksumTable = new("Checksums");
    private readonly ArchetypeTable archetypeTable = table;
    /// <summary>
    /// The four kept commands are null until initialize and again after dispose, so reach them
    /// through Prepared. They belong to one connection and must be made anew for the next.
    /// </summary>
    private ArchetypeSQLiteCommand? selectArchetypeCommand;
    private SimpleSQLiteCommand? archetypeExistsCommand;
    private ArchetypeSQLiteCommand? selectAllArchetypesCommand;
    private SimpleSQLiteCommand? selectAllArchetypeIDsCommand;
    private IErrorHandler? errorHandler;

    public override IErrorHandler ErrorHandler
    {
        // The default handler needs this store, which a field initializer can't refer to, so it is
        // made when first asked for.
        get => errorHandler ??= new DefaultArchetypeErrorHandler(this);
        set => errorHandler = value ?? throw new InvalidOperationException("Cannot set ErrorHandler to null");
    }

    /// <summary>It doesn't tell of changes: whoever writes knows.</summary>
    public virtual ulong Version => 1;

    public virtual ReadOnlyDictionary<ArchetypeID, ArchetypeComponent> GetAllArchetypes(int capacity)
    {
        var found = new List<ArchetypeComponent>(capacity);
        var isRead = Check(Prepared(selectAllArchetypesCommand).ExecuteQuery(found), "ArchetypeDB.GetAllArchetypes");
        return new(isRead ? found.ToDictionary(static archetype => archetype.ArchetypeID) : []);
    }

    public virtual bool DoesArchetypeIDExist(ArchetypeID archetypeID)
    {
        Prepared(archetypeExistsCommand).AddArgument(archetypeID.ToString());
        return Check(archetypeExistsCommand.ExecuteQuery(out int count), "ArchetypeDB.DoesArchetypeIDExist") && count > 0;
    }

    public virtual bool TryGetArchetype(ArchetypeID archetypeID, [NotNullWhen(true)] out ArchetypeComponent? archetype)
    {
        Prepared(selectArchetypeCommand).AddArgument(archetypeID.ToString());
        // On false, don't use the archetype: the row is missing or the read failed, and the two
        // can't be told apart here.
        return Check(selectArchetypeCommand.ExecuteSingleQuery(out archetype), "ArchetypeDB.TryGetArchetype") && archetype is not null;
    }

    /// <summary>
    /// Nothing runs, and no exception comes, until a loop begins. Keys added to exceptTheseKeys
    /// before then still count.
    /// </summary>
    public virtual IEnumerable<ArchetypeID> GetAllArchetypeIDs(ICollection<ArchetypeID> exceptTheseKeys)
    {
        List<string> found = [];
        SQLiteResult result;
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

    public virtual IEnumerable<ArchetypeComponent> GetArchetypesWithMatchingAttribute(IAttributeDefinition attrName, string[] values) =>
        Find(() => archetypeTable.GetMatchingArchetypesCommand(conn, factory, attrName.Key, values), "ArchetypeDB.GetArchetypesWithMatchingAttribute");

    /// <summary>
    /// Each value goes through the same conversion as on insertion, so that the texts agree. This
    /// happens at the call, while the search waits for a loop: a failed conversion throws at once.
    /// </summary>
    public virtual IEnumerable<ArchetypeComponent> GetArchetypesWithMatchingAttribute<T>(AttributeDefinition<T> attrName, T[] values) =>
        GetArchetypesWithMatchingAttribute((IAttributeDefinition)attrName, AsStored(attrName, values));

    /// <summary>
    /// As long as there are values, an archetype without the attribute isn't found, since SQL's NOT
    /// IN isn't true for NULL. If three rows hold a, b and nothing, the value a finds only the
    /// second.
    /// </summary>
    public virtual IEnumerable<ArchetypeComponent> GetArchetypesWithoutMatchingAttribute(IAttributeDefinition attrName, string[] values) => Find(
        () => archetypeTable.GetArchetypesWithoutAttributeCommand(conn, factory, attrName.Key, values),
        "ArchetypeDB.GetArchetypesWithoutMatchingAttribute");

    public virtual IEnumerable<ArchetypeComponent> GetArchetypesWithoutMatchingAttribute<T>(AttributeDefinition<T> attrName, T[] values) =>
        GetArchetypesWithoutMatchingAttribute((IAttributeDefinition)attrName, AsStored(attrName, values));

    /// <summary>A missing value is looked for as an empty text.</summary>
    private string[] AsStored<T>(AttributeDefinition<T> attrName, T[] values) =>
        Array.ConvertAll(values, value => value is null ? "" : archetypeTable.AsStored(attrName.Factory(value)));

    private IEnumerable<ArchetypeComponent> Find(Func<ArchetypeSQLiteCommand> prepare, string prefix)
    {
        List<ArchetypeComponent> found = [];
        SQLiteResult result;
        using (var query = prepare())
            result = query.ExecuteQuery(found);
        // Rows read before a failure are dropped, so a loop sees the full result or none of it.
        if (!Check(result, prefix))
            yield break;
        foreach (var archetype in found)
            yield return archetype;
    }

    /// <summary>Adds or replaces one. Each attribute that is set must have its column.</summary>
    public virtual void AddArchetypeData(ArchetypeID archetypeID, ReadOnlyAttributes attributes)
    {
        // Building the command throws when no attribute has a value or when one has no column.
        // Catching that here lets SetArchetypeData go on with the next archetype.
        try
        {
            // The insert replaces the whole row and merges nothing: if attributes 5 and 7 are
            // stored and only 5 is set now, 7 is empty afterwards.
            Check(Run(archetypeTable.GetInsertCommand(conn, archetypeID, attributes)), "ArchetypeDB.AddArchetypeData");
        }
        catch (Exception exception)
        {
            Log.Error($"Caught error trying to save {archetypeID} to SQLite DB. \n{exception}");
        }
    }

    public virtual void SetArchetypeData(IEnumerable<ArchetypeComponent>? archetypes)
    {
        // Null changes nothing, whereas an empty sequence empties the table.
        if (archetypes is null)
            return;

        // Looked up first: they may come from this very store.
        ArchetypeComponent[] successors = [.. archetypes];
        // If a caller's transaction is running already, the commit is left to that caller.
        var isOwnTransaction = BeginTransaction();
        Empty(archetypeTable, "ArchetypeDB.SetArchetypeData");
        foreach (var archetype in WhileOpen(successors))
            AddArchetypeData(archetype.ArchetypeID, archetype);

        // Writing may have closed the file, so Initialized is asked before the commit. Vacuum
        // comes last because SQLite refuses it inside a transaction.
        if (isOwnTransaction && Initialized && Commit().IsSuccess())
            Vacuum();
    }

    public virtual void DeleteArchetypes(IEnumerable<ArchetypeID> archetypeIDs)
    {
        // An ID without a row deletes nothing. No transaction is opened here, so what was deleted
        // before a failure stays deleted unless the caller has one running.
        foreach (var archetypeID in WhileOpen(archetypeIDs))
        {
            var delete = archetypeTable.GetDeleteCommand(conn);
            delete.AddArgument(archetypeID.ToString());
            Check(Run(delete), "ArchetypeDB.AddArchetypeData");
        }
    }

    public virtual Dictionary<string, string> GetChecksums() => GetChecksums(out _);

    /// <summary>
    /// Take this overload to learn whether the read worked; the other drops the result.
    /// </summary>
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

    protected override Table[] InitialTables() => [checksumTable, archetypeTable];

    protected override void initialize()
    {
        selectArchetypeCommand = archetypeTable.GetSelectArchetypeCommand(conn, factory);
        archetypeExistsCommand = archetypeTable.GetExistsCommand(conn);
        selectAllArchetypesCommand = archetypeTable.GetSelectAllCommand(conn, factory);
        selectAllArchetypeIDsCommand = archetypeTable.GetAllArchetypeIDsCommand(conn);
    }

    protected override void dispose()
    {
        selectArchetypeCommand?.Dispose();
        archetypeExistsCommand?.Dispose();
        selectAllArchetypesCommand?.Dispose();
        selectAllArchetypeIDsCommand?.Dispose();
        // With null, later use fails in Prepared with a clear message instead of running a
        // disposed command.
        selectArchetypeCommand = selectAllArchetypesCommand = null;
        archetypeExistsCommand = selectAllArchetypeIDsCommand = null;
    }

    /// <summary>Checksums of archetypes that are gone would keep the server from sending them again.</summary>
    protected override void onTableRebuilt(Table rebuilt)
    {
        // The test also lets the checksum table pass, so its own rebuild calls for no further one.
        if (rebuilt == archetypeTable)
            RebuildTable(checksumTable);
    }

    /// <summary>
    /// NotNull tells the compiler that the field passed in has a value afterwards, which is why
    /// callers use it directly on the next line.
    /// </summary>
    private static T Prepared<T>([NotNull] T? command) where T : SimpleSQLiteCommand => command ?? throw new InvalidOperationException("DB not initialized");
}
