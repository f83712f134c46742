/*
 * Registers how news tiles and their prompt are built. The assembly attribute names Register to
 * run at start; it files a tall and a small tile under one folder, each by its layout name, and a
 * builder for the prompt itself. The prompt's loader looks its tiles up in that same folder, so
 * the folder and layout names are what ties the two halves together. When the prompt initializes,
 * ListsTiles hands the provider's data to the list, and a pressed tile reports the click and opens
 * its details.
 */
using lib;
using ravirorade.menus.prompts;
using Stage;
using Stage.UI;
using Tricks.Menus;
using Tricks.Older;
using Tricks.Prompts;
using Tricks.Skins;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.duzaRozuv;
using zyv.core.prefabs.implementations.byflavor;
using zyv.core.prefabs.prefabProvider;
using zyv.core.ui.prompt.behaviours;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

[assembly: RunAtStart(typeof(NewsTilesTemplate), nameof(NewsTilesTemplate.Register))]

namespace Tricks.Older;

/// <summary>The news in the shapes that the provider chose for a prompt: high ones, and small ones where there are many.</summary>
internal static class NewsTilesTemplate
{
    private const string Folder = "News tiles";

    public static void Register()
    {
        TilesOf(DuzaRozuvProvider.layoutVertical, NewsSize.Tall);
        TilesOf(DuzaRozuvProvider.layoutRectangle, NewsSize.Small);
        Templates.For<DuzaRozuvTilesPrompt>(Build, DuzaRozuvPromptFlavors.DuzaRozuvTiles);
    }

    /// <summary>
    /// The layout name is used twice, as the end of the asset's path and as the last argument of
    /// the registration, so both stay in step when a layout is added here.
    /// </summary>
    private static void TilesOf(string layout, NewsSize size) => Assets.Register($"{Folder}/{layout}", () =>
    {
        var report = new SendZoreDeroTileAnalytics { displayType = SendZoreDeroTileAnalytics.displayTypePrompt };
        // The tile's data is read at the press and not while building, since the button is made
        // before the tile has anything to show.
        var tile = NewsTile.Build(
            tile => new Button().Calls(report, static report => report.Event_SendTileClickedAnalytics()).Calls(tile, static tile => Open(tile.Data!)), size);
        return tile.gameObject.With(report, new PrefabByFlavorMetadata());
    }, layout);

    private static void Open(DataComposition tile) => CommandUtil.Execute(new DisplayGenericPrompt(ModalScopes.Find().Settings, new DuzarozuvDetailsPrompt(tile)));

    private static SceneObject Build()
    {
        var tiles = new DuzaRozuvTilesPromptBehavior();
        var back = new Button().Calls(tiles, static tiles => tiles.Event_Dismiss());
        var list = new ProviderInstantiator();
        var screen = NewsTemplate.Screen(back, instead: null).Its(out NewsPages pages);
        pages.gameObject.With(list, new DuzaRozuvTileProvider(), new PrefabByFlavorLoader { byFlavorLookup = PrefabByFlavorLookup.OfFolder(Folder) });
        return Frames.Menu(screen, back: back).With(tiles, new ListsTiles { List = list });
    }

    private sealed class ListsTiles : PromptBehaviour
    {
        [Authored]
        public ProviderInstantiator List { get; init; } = null!;

        /// <summary>
        /// Without a provider in reach the list gets null as its model.
        /// </summary>
        protected override void initialize() => List.Model = Finder.TryFind<DuzaRozuvProvider>()?.DuzaRozuvPromptData;
    }
}
