/*
 * Loads catalogues from asset paths and passes each question on to them in list order. Single
 * lookups stop at the first catalogue that has the key, while the list queries join what the
 * catalogues give.
 */
using Stage;
using Vesk;
using zyv.core.loader;

namespace ravirorade.menus;

/// <summary>Treats several catalogues as one. Where two have the same scenario, the earlier holds.</summary>
public static class OfflineMatchesHelper
{
    public static List<OfflineMatches<T>> loadOfflineMatches<T>(IEnumerable<string> assetPaths) where T : MatchInitData
    {
        List<OfflineMatches<T>> loaded = [];
        foreach (var path in assetPaths)
        {
            // A path that doesn't load is logged and skipped, so the result can be shorter than
            // the list of paths.
            if (Loader.Load<OfflineMatches<T>>(path) is { } catalogue)
                loaded.Add(catalogue);
            else
                Log.Error($"Failed to load OfflineMatches on path {path}");
        }
        return loaded;
    }

    public static T? GetMatchInitData<T>(List<OfflineMatches<T>> catalogues, string? scenarioName) where T : MatchInitData =>
        catalogues.Find(catalogue => catalogue.ContainsEntry(scenarioName))?.GetMatch(scenarioName);

    public static List<T> GetOfflineMatchesOfType<T>(List<OfflineMatches<T>> catalogues, string type) where T : MatchInitData =>
        [.. catalogues.SelectMany(catalogue => catalogue.GetMatchesOfType(type))];

    public static List<T> GetAllOfflineMatches<T>(List<OfflineMatches<T>> catalogues) where T : MatchInitData =>
        [.. catalogues.SelectMany(catalogue => catalogue.GetAllMatches())];

    /// <summary>
    /// The meta data picks the catalogue, which then finds the set-up by the save's own key and id.
    /// Both have to lead to the same scenario, as GetMatch throws for an unknown one.
    /// </summary>
    public static MatchInitData? GetSavedGameMatchInitData<T>(List<OfflineMatches<T>> catalogues, SaveMetaData meta, SaveData save)
        where T : MatchInitData =>
        catalogues.Find(catalogue => catalogue.ContainsEntry(catalogue.ScenarioOf(meta.scenarioKey, meta.gameID)))?.GetSavedGameMatchInitData(meta, save);
}
