using System.Globalization;
using Stage;

namespace zyv.core.sqlite;

// Finding something to open: the file that is there, else a copy of the prebuilt one, else an empty one, else memory.
public abstract partial class CoreDB
{
    private static readonly TimeSpan PatienceWithDownload = TimeSpan.FromSeconds(30);

    private bool usesFile;

    private enum Attempt
    {
        Opened,

        /// <summary>Missing, damaged or of another version: it may be replaced.</summary>
        Unusable,

        /// <summary>Held by another program, or not to be written: it must be left alone.</summary>
        Refused,
    }

    private string SchemaVersion => (config.SchemaVersion + tableVersions.Version).ToString(CultureInfo.InvariantCulture);

    /// <param name="useExclusiveMode">Keeps the file locked while it is open, which makes every read several times as fast.</param>
    public void Init(IDatabaseConfig config, bool useExclusiveMode)
    {
        ArgumentNullException.ThrowIfNull(config);
        if (Initialized)
            throw new InvalidOperationException($"DB {Name} already initialized!");
        this.config = config;

        usesFile = config.DbPath != InMemory && OpenFile(useExclusiveMode);
        if (!usesFile && !tryMemoryFallback(useExclusiveMode))
            ExitApplicationControl.GlobalForceQuit();

        try
        {
            Furnish();
            Initialized = true;
        }
        finally
        {
            if (!Initialized)
                Close();
        }
        if (Finder.TryFind(out watchdog))
            watchdog.OnMemoryWarningResolution += FreeMemory;
    }

    /// <summary>Like <see cref="Init"/>, and replaces a file that is damaged anywhere.</summary>
    public void InitWithIntegrityCheck(IDatabaseConfig config, bool useExclusiveMode)
    {
        Init(config, useExclusiveMode);
        if (QuickIntegrityCheck())
            return;
        Log.Error($"DB {Name} failed integrity check, recreating");
        CloseAndDelete();
        Init(config, useExclusiveMode);
    }

    private void Furnish()
    {
        createBaseSchema();
        initialize();
        Check(ExecutePragma("user_version", SchemaVersion), "CoreDB.Init, ExecutePragma for user_version");
        if (string.IsNullOrEmpty(config.PrebuiltVersion) || !usesFile)
            return;
        ZYVPlayerPrefs.SetString(config.DbPath, config.PrebuiltVersion);
        ZYVPlayerPrefs.Save();
    }

    private bool OpenFile(bool useExclusiveMode)
    {
        var attempt = OpenExisting(useExclusiveMode);
        if (attempt == Attempt.Unusable)
            attempt = OpenPrebuilt(useExclusiveMode);
        if (attempt == Attempt.Unusable)
            attempt = OpenNew(useExclusiveMode);
        return attempt == Attempt.Opened;
    }

    private Attempt OpenExisting(bool useExclusiveMode)
    {
        if (!ZYVFileIO.File.Exists(config.DbPath))
            return Attempt.Unusable;
        var isOfThisBuild = string.IsNullOrEmpty(config.PrebuiltVersion) || ZYVPlayerPrefs.GetString(config.DbPath) == config.PrebuiltVersion;
        return OpenIfItFits(useExclusiveMode, isOfThisBuild, "existing");
    }

    private Attempt OpenPrebuilt(bool useExclusiveMode)
    {
        if (config.PrebuiltPath is not { Length: > 0 } source)
            return Attempt.Unusable;
        var isAddress = source.Contains("://", StringComparison.Ordinal);
        if (!isAddress && !ZYVFileIO.File.Exists(source))
            return Attempt.Unusable;

        Log.Info($"Path exists, for prebuilt : {source}");
        var isCopied = TryWriteFile(isAddress ? () => Download(source) : () => ZYVFileIO.File.Copy(source, config.DbPath, overwrite: true));
        return isCopied ? OpenIfItFits(useExclusiveMode, isOfThisBuild: true, "after prebuilt copy") : Attempt.Unusable;
    }

    private Attempt OpenNew(bool useExclusiveMode)
    {
        // Not as saves are written: those wait for the disk.
        if (!TryWriteFile(() => File.WriteAllBytes(config.DbPath, [])))
            return Attempt.Unusable;
        var attempt = createConnection(useExclusiveMode, config.DbPath);
        if (attempt == Attempt.Unusable)
            Log.Error($"Failed to initialize DB Connection at path {config.DbPath} (new)");
        return attempt;
    }

    private Attempt OpenIfItFits(bool useExclusiveMode, bool isOfThisBuild, string occasion)
    {
        var attempt = createConnection(useExclusiveMode, config.DbPath);
        if (attempt == Attempt.Unusable)
            Log.Error($"Failed to initialize DB Connection for {Name} ({occasion})");
        if (attempt != Attempt.Opened || (isOfThisBuild && GetPragma("user_version") == SchemaVersion))
            return attempt;
        Close();
        return Attempt.Unusable;
    }

    private bool tryMemoryFallback(bool useExclusiveMode) => createConnection(useExclusiveMode, InMemory) == Attempt.Opened;

    private bool TryWriteFile(Action write)
    {
        try
        {
            write();
            OSUtils.SetNoBackupFlag(config.DbPath);
            return true;
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            return false;
        }
    }

    private void Download(string address)
    {
        using var client = new HttpClient { Timeout = PatienceWithDownload };
        // On another thread, since this one stands still until the answer is there.
        ZYVFileIO.File.WriteAllBytes(config.DbPath, Task.Run(() => client.GetByteArrayAsync(address)).GetAwaiter().GetResult());
    }

    private Attempt createConnection(bool useExclusiveMode, string dbPath)
    {
        ArgumentException.ThrowIfNullOrEmpty(dbPath);
        try
        {
            conn = new SQLiteConnection(dbPath);
            RefuseIfReadOnly();
            if (useExclusiveMode)
                SetUp("locking_mode", "EXCLUSIVE");
            SetUp("journal_mode", "OFF");
            SetUp("synchronous", "OFF");
            SetUp("temp_store", "MEMORY");
            MakeSureOfTheLock();
            // Now that it has been read, its header may say so too.
            RefuseIfReadOnly();
            return Attempt.Opened;
        }
        catch (SQLiteException refusal) when (refusal.Result.IsRefusal())
        {
            Log.Warning($"DB {Name} does without {dbPath} and stays in memory: {refusal.Message}");
            Close();
            return Attempt.Refused;
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            Close();
            return Attempt.Unusable;
        }
    }

    private void RefuseIfReadOnly()
    {
        if (conn!.IsReadOnly)
            throw new SQLiteException(SQLiteResult.ReadOnly, "the file is read-only");
    }

    private void SetUp(string pragma, string value) =>
        Check(ExecutePragma(pragma, value), $"CoreDB.createConnection, ExecutePragma for {pragma}");

    /// <summary>A program that only reads the file lets us read too, and would stop us no sooner than at the first commit.</summary>
    private void MakeSureOfTheLock()
    {
        Try("BEGIN EXCLUSIVE");
        // This already writes to a new file, and fails on a full disk.
        Try("COMMIT");

        void Try(string commandText)
        {
            using var trial = GetCommand(commandText);
            trial.SingleStep(out var result);
            if (!result.IsSuccess())
                throw new SQLiteException(result, GetLastErrorMessage());
        }
    }
}
