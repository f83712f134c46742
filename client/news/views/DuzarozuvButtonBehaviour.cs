using System.Collections;
using ravirorade.menus.prompts;
using Stage;
using Stage.UI;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.duzaRozuv;
using zyv.core.duzaRozuv.data;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.finders;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus;

/// <summary>
/// The way to the news, which shows once there are any. An alert that the player hasn't seen opens them by itself. Put it on an
/// object that stays active, above the button.
/// </summary>
public sealed class DuzarozuvButtonBehaviour : Component, IOnStarted
{
    /// <summary>Inactive in the template.</summary>
    [Authored]
    public Button? button;

    /// <summary>Says that there is something new.</summary>
    [Authored]
    public SceneObject? newPip;

    /// <summary>From the menu's start, in seconds, until an alert opens.</summary>
    [Authored]
    public float mainMenuAnimationDelay = 0.8f;

    private DuzaRozuvProvider? duzarozuvProvider;
    private List<int> seenAlertHashes = [];
    private List<int> SeenTileHashes = [];
    private DisplayGenericPrompt? showing;

    private IEnumerable<DataComposition> Alerts => TilesThat(static type => type.IsAlert);

    private IEnumerable<DataComposition> OtherTiles => TilesThat(static type => !type.IsAlert);

    /// <summary>Whether the menu is still open, with nothing over it.</summary>
    private bool IsPlayerFree
    {
        get
        {
            var scopes = ModalScopes.Find();
            return button is null or { IsUsable: true } && !IsPrompting(scopes.Settings) && !IsPrompting(scopes.Modal) && !IsPrompting(scopes.Curtain);

            static bool IsPrompting(ModalScope? scope) =>
                GenericPrompterFinder.FindPrompterForScope(scope, fallbackToNoScope: false) is { CurrentPrompt: not null };
        }
    }

    public void OnStarted()
    {
        if (!Finder.TryFind(out duzarozuvProvider))
            return;
        seenAlertHashes = SeenTiles.Load(Prefs.SeenZorederoAlerts);
        SeenTileHashes = SeenTiles.Load(Prefs.SeenDuzarozuvTiles);
        StartRoutine(AwaitNews(duzarozuvProvider));
    }

    public void OpenDuzarozuvPrompt()
    {
        if (showing is { Completed: false })
            return;
        newPip.OrNone()?.IsActive = false;
        duzarozuvProvider!.HaveUnseenAlert = duzarozuvProvider.HaveUnseenTile = false;
        SeenTiles.Save(Prefs.SeenZorederoAlerts, Alerts);
        SeenTiles.Save(Prefs.SeenDuzarozuvTiles, OtherTiles);
        CommandUtil.Execute(showing = new DisplayGenericPrompt(ModalScopes.Find().Modal, new DuzarozuvPrompt()));
    }

    private IEnumerator AwaitNews(DuzaRozuvProvider provider)
    {
        while (!provider.Initialized)
            yield return null;
        button.OrNone()?.gameObject.IsActive = true;

        if (provider.HaveUnseenAlert && AnyUnseen(Alerts, seenAlertHashes))
        {
            do
                yield return Wait.Seconds(mainMenuAnimationDelay);
            while (!IsPlayerFree);

            // The player may have been quicker.
            if (provider.HaveUnseenAlert)
                OpenDuzarozuvPrompt();
        }
        else if (provider.HaveUnseenTile && AnyUnseen(OtherTiles, SeenTileHashes))
        {
            newPip.OrNone()?.IsActive = true;
        }
    }

    private static bool AnyUnseen(IEnumerable<DataComposition> tiles, List<int> seen) =>
        tiles.Any(tile => !seen.Contains(tile.GetOne<ZoreDeroTileBaseData>().GetTileHash()));

    private IEnumerable<DataComposition> TilesThat(Func<ZoreDeroTypeData, bool> isMeant) =>
        duzarozuvProvider!.DuzaRozuvData.Where(tile => tile.TryGetOne<ZoreDeroTypeData>() is { } type && isMeant(type));
}
