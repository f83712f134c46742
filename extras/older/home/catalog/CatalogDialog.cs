/*
 * Configure rebuilds the list and compares each game's key and version with the titles kept in the
 * preferences. Show then stores the current titles as seen. The marks and the count change only in
 * Configure, so they outlast the opening of the dialog until a catalog is handed over again.
 */
using System.Collections;
using Stage;
using vorn.src.preferences;
using zyv.core;

namespace vorn.src.menus;

/// <summary>Lists the makers' other games, and marks those that the player hasn't seen yet, or not in this version.</summary>
public class CatalogDialog : DialogRenderer
{
    private const char Delimiter = ',';

    [Authored] protected internal CatalogEntryRenderer catalogEntryPrefab = null!;
    [Authored] protected internal Transform catalogAnchor = null!;

    private Catalog? catalog;

    /// <summary>How many were new or updated when the catalog came.</summary>
    public int UpdatedItems { get; private set; }

    public bool Configured => catalog is not null;

    /// <summary>Of the games that need an account.</summary>
    public IEnumerable<string> GameNames => Entries.Where(static entry => entry.requiresLogin).Select(static entry => entry.displayName ?? "");

    private static string[] SeenTitles => Prefs.SeenCatalogTitles.Get().Get().Split(Delimiter, StringSplitOptions.RemoveEmptyEntries);

    /// <summary>
    /// Drops null entries and those without a key, and is empty before a catalog has come.
    /// </summary>
    private IEnumerable<CatalogEntry> Entries => catalog?.catalog?.Where(static entry => entry is { key: not null }) ?? [];

    public void Configure(Catalog newCatalog)
    {
        catalog = newCatalog;
        var seen = SeenTitles;
        catalogAnchor.DestroyAllChildren();
        UpdatedItems = 0;
        foreach (var entry in Entries.Where(static entry => entry.key != CatalogEntry.OwnKey))
        {
            // The colon ends the key, so "go" doesn't match "gold:1". If "go:1" was seen and the
            // entry is "go:2", it is known but not current: it counts, and is marked as updated.
            var isKnown = Array.Exists(seen, title => title.StartsWith($"{entry.key}:", StringComparison.Ordinal));
            var isCurrent = seen.Contains(entry.Title);
            if (!isCurrent)
                UpdatedItems++;
            catalogEntryPrefab.Copy(catalogAnchor).Configure(entry, isNew: !isKnown, isUpdated: !isCurrent);
        }
    }

    public override IEnumerator Show()
    {
        // The union keeps older titles and adds the current ones without duplicates, this game's
        // own included.
        Prefs.SeenCatalogTitles.Set(string.Join(Delimiter, SeenTitles.Union(Entries.Select(static entry => entry.Title))));
        yield return base.Show();
    }
}
