using System.Collections;
using marro;
using Stage;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.commands;
using zyv.core.localization;
using zyv.core.sqlite;
using zyv.core.sqlite.localization;

namespace localization;

/// <summary>
/// Makes a language the one that <see cref="L"/> speaks, within its first step and whatever state the database's file is in.
/// Where texts are published, it then waits a little for them. Labels that are on the screen keep their words until they appear again.
/// </summary>
/// <param name="debugMode">Whoever still holds the localizer that is replaced gets bare keys from it.</param>
public sealed class InitLocalization(TextLocalization.Locale locale, bool debugMode = false) : Command
{
    protected override IEnumerator execute()
    {
        SQLiteWarmUp.Begin();
        var provider = Finder.FindOrThrow<LocalizationProvider>();
        provider.Clear();
        var published = Finder.TryFind<BroadcastContentProvider>();
        var corrections = published?.BroadcastedLoc;
        var texts = LanguageFiles.Read(locale, corrections, provider.IncludeBuildLoc);

        var replaced = L.Localizer;
        (replaced as LocalizationDB)?.Close();
        replaced.Disabled = debugMode;
        replaced.Clear();

        TextLocalization.CurrentLocale = locale;
        var database = Store(texts);
        L.Localizer = database;
        if (published is null)
            yield break;

        yield return published.WaitForLoc();
        // Meanwhile another language may have been chosen.
        if (published.BroadcastedLoc == corrections || L.Localizer != database)
            yield break;
        texts = LanguageFiles.Read(locale, published.BroadcastedLoc, provider.IncludeBuildLoc);
        database.Close();
        L.Localizer = Store(texts);
    }

    /// <summary>A file that fails is deleted and made anew. If that fails too, as on a full disk, memory has to do.</summary>
    private static LocalizationDB Store(Dictionary<string, string> texts)
    {
        var file = new MarroLocalizationDatabaseConfig();
        var memory = new MarroLocalizationDatabaseConfig { DbPath = CoreDB.InMemory };
        return TryStore(texts, file) ?? TryStore(texts, file) ?? TryStore(texts, memory)
            ?? throw new InvalidOperationException("The texts could not be stored, not even in memory.");
    }

    private static LocalizationDB? TryStore(Dictionary<string, string> texts, IDatabaseConfig config)
    {
        var database = new LocalizationDB();
        var inPlay = database.ErrorHandler;
        database.ErrorHandler = new GiveUpAtOnce(database);
        try
        {
            database.Init(config, useExclusiveMode: true);
            // Not the quick check: a kill in mid-write can leave sound pages whose keys lead to the wrong rows.
            if (!database.IntegrityCheck())
                throw new SQLiteException(SQLiteResult.Corrupt, "the file is damaged");
            database.BeginTransaction();
            // Some texts of the last start may be gone since, with an update or a correction that was withdrawn.
            database.ClearAndDeleteKeys();
            database.SetPairs(texts);
            database.EndTransaction();
            database.ErrorHandler = inPlay;
            return database;
        }
        catch (SQLiteException failure)
        {
            Log.Warning($"The texts could not be stored in {config.DbPath}: {failure.Message}");
            database.CloseAndDelete();
            return null;
        }
    }

    /// <summary>While the texts are at hand, no failure is a reason to end the program.</summary>
    private sealed class GiveUpAtOnce(CoreDB database) : DefaultLocalizationErrorHandler(database)
    {
        public override bool HandleError(SQLiteResult result, string prefix) =>
            result.IsSuccess() ? true : throw new SQLiteException(result, $"{prefix}: {db.GetLastErrorMessage()}");
    }
}
