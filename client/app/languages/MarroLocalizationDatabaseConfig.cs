using zyv.core;
using zyv.core.sqlite;

namespace localization;

/// <summary>The database of texts lies in the player's folder, and starts empty.</summary>
public sealed class MarroLocalizationDatabaseConfig : IDatabaseConfig
{
    public int SchemaVersion => 3;

    public string DbPath { get; init; } = Paths.AppDataPath("LocalizationDB.db");

    public string? PrebuiltPath => null;

    public string? PrebuiltVersion => null;
}
