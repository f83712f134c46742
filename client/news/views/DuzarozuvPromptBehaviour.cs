/*
 * Waits until the provider has its news, then makes one copy of the prototype for each tile that
 * has a type. Pressing a copy opens its details prompt in the Settings scope, one at a time.
 * Showing and pressing go through Report, which the details page uses too for its link.
 */
using System.Collections;
using Stage;
using vorn.analytics.messages;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.duzaRozuv;
using zyv.core.duzaRozuv.data;
using zyv.core.ui.prompt.behaviours;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts.behaviours;

/// <summary>Lays out the news, alerts first, and opens the page behind each.</summary>
public sealed class DuzarozuvPromptBehaviour : PromptBehaviour<DuzarozuvPrompt>, IOnStarted
{
    /// <summary>An inactive tile, whose copies stand beside it.</summary>
    [Authored]
    public SubscriptionProvider tilePrototype = null!;

    /// <summary>Shown when there is nothing else.</summary>
    [Authored]
    public SceneObject noAlertText = null!;

    /// <summary>
    /// The details prompt opened last. While it isn't completed, further presses are ignored;
    /// afterwards the next one replaces it.
    /// </summary>
    private DisplayGenericPrompt? page;

    public void OnStarted()
    {
        if (Finder.TryFind<DuzaRozuvProvider>(out var duzarozuvProvider))
            StartRoutine(LayOutTiles(duzarozuvProvider));
    }

    /// <param name="quibbyte">The tile that was pressed.</param>
    public void Event_SelectZoredero(SubscriptionProvider quibbyte)
    {
        // Two fingers can press two tiles.
        if (page is { Completed: false })
            return;
        Report(AnalyticsMOTDTile.Clicked, quibbyte.Data!);
        CommandUtil.Execute(page = new DisplayGenericPrompt(ModalScopes.Find().Settings, new DuzarozuvDetailsPrompt(quibbyte.Data!)));
    }

    public void Event_Dismiss() => Prompt?.Dismiss();

    /// <summary>
    /// Logs only tiles of the news type, compared without regard to case. Callers may pass a tile
    /// of another type or of none, and nothing is sent.
    /// </summary>
    internal static void Report(string eventType, DataComposition tile)
    {
        if (string.Equals(tile.TryGetOne<ZoreDeroTypeData>()?.ZoreDeroType, DuzaRozuvProvider.newsType, StringComparison.OrdinalIgnoreCase))
            TileReport.Log(eventType, tile, ClientVersion.Client);
    }

    private IEnumerator LayOutTiles(DuzaRozuvProvider provider)
    {
        while (!provider.Initialized)
            yield return null;

        // Two passes keep the provider's order within each group. A tile without type data passes
        // neither test and is left out: from other A, alert B, untyped C and other D come B, A, D.
        List<DataComposition> tiles = [.. provider.DuzaRozuvData.Where(IsAlert), .. provider.DuzaRozuvData.Where(IsOther)];
        foreach (var tile in tiles)
        {
            // The copy is inactive like its prototype, so it gets its data before it is switched
            // on and doesn't appear without them.
            var view = tilePrototype.Copy(tilePrototype.transform.Parent);
            view.Data = tile;
            view.gameObject.IsActive = true;
            Report(AnalyticsMOTDTile.Shown, tile);
        }
        // Counts the tiles laid out, not the alerts: a single ordinary tile is enough to hide the
        // text.
        noAlertText.IsActive = tiles.Count == 0;

        static bool IsAlert(DataComposition tile) => tile.TryGetOne<ZoreDeroTypeData>() is { IsAlert: true };
        static bool IsOther(DataComposition tile) => tile.TryGetOne<ZoreDeroTypeData>() is { IsAlert: false };
    }
}
