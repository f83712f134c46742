using System.Diagnostics.CodeAnalysis;
using Vesk.utils;
using zyv.core.archetypes;

namespace zyv.core.sqlite.archetypes;

/// <summary>
/// Keeps archetypes in a file, with the checksums of the server's releases. Open it with <see cref="CoreDB.Init"/>.
/// </summary>
/// <param name="table">Says which attributes are kept.</param>
/// <param name="factory">Makes what the queries find.</param>
public partial class ArchetypeDB(ArchetypeTable table, IArchetypeFactory factory) : CoreDB, ISqlArchetypesRepository, IVersionedModel
{
    private readonly StringPairTable checksumTable = new("Checksums");
    private readonly ArchetypeTable archetypeTable = table;
    private ArchetypeSQLiteCommand? selectArchetypeCommand;
    private SimpleSQLiteCommand? archetypeExistsCommand;
    private ArchetypeSQLiteCommand? selectAllArchetypesCommand;
    private SimpleSQLiteCommand? selectAllArchetypeIDsCommand;
    private IErrorHandler? errorHandler;

    public override IErrorHandler ErrorHandler
    {
        get => errorHandler ??= new DefaultArchetypeErrorHandler(this);
        set => errorHandler = value ?? throw new InvalidOperationException("Cannot set ErrorHandler to null");
    }

    /// <summary>It doesn't tell of changes: whoever writes knows.</summary>
    public virtual ulong Version => 1;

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
        selectArchetypeCommand = selectAllArchetypesCommand = null;
        archetypeExistsCommand = selectAllArchetypeIDsCommand = null;
    }

    /// <summary>Checksums of archetypes that are gone would keep the server from sending them again.</summary>
    protected override void onTableRebuilt(Table rebuilt)
    {
        if (rebuilt == archetypeTable)
            RebuildTable(checksumTable);
    }

    private static T Prepared<T>([NotNull] T? command) where T : SimpleSQLiteCommand => command ?? throw new InvalidOperationException("DB not initialized");
}
