using Stage;

namespace zyv.core.sqlite;

// Pragmas, checks and giving back room. A pragma goes into SQL as it stands: it comes from code, never from outside.
public abstract partial class CoreDB
{
    /// <summary>None where it has no answer.</summary>
    public string? GetPragma(string pragma)
    {
        using var command = GetCommand($"PRAGMA {pragma}");
        command.ExecuteQuery(out string? value);
        return value;
    }

    public SQLiteResult ExecutePragma(string pragma, string value)
    {
        var result = Run($"PRAGMA {pragma}={value}");
        if (!result.IsSuccess())
            Log.Warning($"Unable to set PRAGMA {pragma} to {value}");
        return result;
    }

    public SQLiteResult ExecutePragma(string pragma)
    {
        var result = Run($"PRAGMA {pragma}");
        if (!result.IsSuccess())
            Log.Warning($"Failed to run PRAGMA {pragma}");
        return result;
    }

    public void PrintPragma(string pragma) => Log.Info($"PRAMGA {pragma} set to {GetPragma(pragma)}");

    public void FreeMemory()
    {
        if (Initialized)
            Check(ExecutePragma("shrink_memory"), "CoreDB.FreeMemory");
    }

    public bool IntegrityCheck() => Passes("PRAGMA integrity_check");

    /// <summary>Reads every page too, but doesn't hold the indexes against their tables.</summary>
    public bool QuickIntegrityCheck() => Passes("PRAGMA quick_check");

    public bool Vacuum()
    {
        RequireInitialized();
        return Run("VACUUM").IsSuccess();
    }

    private bool Passes(string check)
    {
        RequireInitialized();
        using var command = GetCommand(check);
        return command.ExecuteQuery(out string? verdict).IsSuccess() && string.Equals(verdict, "ok", StringComparison.OrdinalIgnoreCase);
    }

    private void RequireInitialized()
    {
        if (!Initialized)
            throw new InvalidOperationException("DB not initialized");
    }
}
