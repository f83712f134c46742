using System.Collections;
using marro;
using marro.src.platform;
using ravirorade.match.commands;
using ravirorade.menus.commands;
using ravirorade.vesk.data;
using Stage;
using tricks.vesk;
using Vesk.attributes;
using Vesk.utils.localization;
using vesk.archetypes;
using vorn.src.preferences;
using zyv.core;
using zyv.core.appirater;
using zyv.core.commands;
using zyv.core.match.commands;
using zyv.core.platformdependent;
using static localization.TextLocalization;

namespace tricks.client;

/// <summary>Makes the shared start-up that of this game: its name, version, languages and cards.</summary>
public sealed class TricksGameInit : GameInit
{
    public const string GameName = "Thirteen Tricks";
    public const string Version = "1.0.0.97";

    public override Archetypes getArchetypes() => TricksArchetypes.Instance;

    public override string getGameName() => GameName;

    /// <summary>That of no application: a release for the store puts its own here.</summary>
    public override uint getSteamAppID() => 0;

    protected override void initClientVersion()
    {
        ClientVersion.Version = Version;
        client = "tricks";
    }

    protected override void initAttributes() => AttributeDefinitions.Initialize(TricksAttributes.Definitions);

    protected override void initAppirater()
    {
        AppiraterHandler.SetupAppiraterText(
            L.LT("appirater.header"),
            L.LT("appirater.body"),
            L.LT("appirater.ratebutton"),
            L.LT("appirater.remindbutton"),
            L.LT("appirater.rejectbutton"));
        AppiraterHandler.UpdateSignificantEventCount(Prefs.SignificantEventCount);
    }

    protected override void configureSharedPrefs()
    {
        TricksPrefs.Register();
        Prefs.EulaAgreementUrl = new(nameof(Prefs.EulaAgreementUrl), "https://content.invalid/terms");
    }

    /// <summary>A small window on a very fine monitor passes for a phone too, and must find a table in a build that has none for phones.</summary>
    protected override void initPlatformScenes()
    {
        if (Scenes.Exists(SceneNames.Playmat_Phone) && PlatformUtil.CurrentPlatform == VornPlatformUtil.PHONE)
            SceneNames.Playmat = SceneNames.Playmat_Phone;
    }

    /// <summary>Ends in the landing menu if the match can't be joined.</summary>
    protected override Command GoDirectlyToGame()
    {
        Log.Info($"GoDirectlyToGame() rejoin: {isRejoin}");
        var start = new PlayVeskOnlineMatch(gameSession!, isRejoin, ZOVMatchTypes.CasualType, retries: 0);
        var entry = start.UntilTableCurtain().Then(() => ArriveOrReturn(start));
        return new PlayDeeplinkVeskMatch(entry.AsCommand(), SceneNames.Menus);
    }

    protected override OrderedDictionary<SystemLanguage, Locale> getSupportedLocales() => new() { [SystemLanguage.English] = Locale.en_US };

    private static IEnumerator ArriveOrReturn(PlayVeskOnlineMatch start)
    {
        LoadingBlackout.Lift();
        yield return new ContinueGameFailed(start.Status()) { LeadsToMenus = true };
    }
}
