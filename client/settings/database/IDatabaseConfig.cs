namespace zyv.core.sqlite;

/// <summary>Where a database lives, and by what it knows that the file found there is its own.</summary>
public interface IDatabaseConfig
{
    /// <summary>A file with another one is replaced.</summary>
    int SchemaVersion { get; }

    /// <summary>The full path of the file, or <see cref="CoreDB.InMemory"/>.</summary>
    string DbPath { get; }

    /// <summary>A file or web address from which a new database is copied; without one it starts empty.</summary>
    string? PrebuiltPath { get; }

    /// <summary>When it changes, the copy is made anew.</summary>
    string? PrebuiltVersion { get; }
}
