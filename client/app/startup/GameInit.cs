using System.Collections;
using analytics;
using localization;
using marro.src.account;
using platformCore.notifications;
using ravirorade.utils;
using Stage;
using vesk.archetypes;
using Vesk.utils.ids;
using vorn.analytics;
using vorn.analytics.messages;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.events;
using zyv.core.match;
using zyv.core.notifications;
using zyv.core.platform.providers;
using zyv.core.session;
using zyv.core.social;
using zyv.core.util;
using static localization.TextLocalization;

namespace marro;

/// <summary>
/// The start of the program, in two halves: <see cref="SetUp"/> makes the services ready, and <see cref="Advance"/> leads on
/// to the first scene. A game derives from it and says in the hooks who it is. It lives for the whole run.
/// </summary>
public partial class GameInit : Component
{
    private const string DiagnosticsDisplay = "diagnostics/DiagnosticsDisplay";

    /// <summary>The scene that follows the start, if the game has it.</summary>
    [Authored]
    public string defaultSplashPath = SceneNames.Splash;

    /// <summary>The name by which the servers know the game.</summary>
    protected string client = "";

    private CommandExecutor executor = null!;
    private Routine texts = null!;

    /// <summary>The first scene has taken over.</summary>
    public bool initialized { get; internal set; }

    public static bool isBatchMode => Host.Current.CommandLine.Any(argument => argument is "-batchmode" or "--batchmode" or "/batchmode");

    /// <summary>Gives the game's managers their event bus, unless they have brought one.</summary>
    public static void RegisterManagers()
    {
        if (Finder.TryFind<GameManagers>(out var managers))
            managers.gameObject.GetComponentForced<EventDispatcher>();
    }

    /// <summary>
    /// Once, when the services are in the scene. It takes no frame: when it returns, the texts are loaded. Those that a server
    /// corrects follow, and <see cref="Advance"/> waits for them.
    /// </summary>
    public void SetUp()
    {
        Logging.Debug.EnableLoggingForAI(false);
        ReflectionTypeInitializer.Initialize();
        RegisterManagers();
        if (Prefs.AllowDiagnostics)
            Assets.Load<SceneObject>(DiagnosticsDisplay)?.Copy().SurviveSceneChanges();
        SetUpDevice();

        executor = Finder.FindOrThrow<CommandExecutor>();
        var session = Finder.FindOrThrow<SessionProvider>();
        AnalyticsSingleton.setAnalytics(Finder.FindOrThrow<AnalyticsManager>());
        initClientVersion();
        ClientVersion.Client = client;
        texts = executor.Execute(new InitLocalization(ChooseLocale()));

        if (Finder.TryFind<PlatformProvider>(out var platform))
            platform.Invitations.SetIsBlocked(IsBlocked);
        var accounts = session.gameObject.GetComponentForced<AccountProvider>();
        accounts.SetFactory(new MarroAccountProvider());
        accounts.SetSource(new TrellAccountSource(accounts, session));
        initAttributes();
        initDeepLinking();
        Log.Info("Deeplinking initialized");
        configureSharedPrefs();
        executor.Execute(new ExecuteEnumerator(initPlatformSocial()));
        session.gameObject.GetComponentForced<Notifications>().SetSource(
            new PlatformNotificationsSource(Prefs.NotificationURL, NotificationsSource.NEVER_AUTO_ACKNOWLEDGE, client));
        session.gameObject.GetComponentForced<SceneChangeModel>();
        Finder.FindOrThrow<SaveMetaDataProvider>().Init();
        ReportStart();
    }

    /// <summary>After <see cref="SetUp"/>. A program that opens a scene of its own choice leaves it out.</summary>
    public void Advance() => StartRoutine(PromptUserForOptionsAndAdvance());

    public string getContinueToScene() => Scenes.Exists(defaultSplashPath) ? defaultSplashPath : SceneNames.Menus;

    public virtual Archetypes? getArchetypes() => null;

    /// <summary>As players read it.</summary>
    public virtual string getGameName() => "";

    public virtual uint getSteamAppID() => 0;

    /// <summary>Sets <see cref="ClientVersion.Version"/> and <see cref="client"/>.</summary>
    protected virtual void initClientVersion() { }

    protected virtual void initAttributes() { }

    /// <summary>Gets the platform's rating dialog ready, and counts this start for it.</summary>
    protected virtual void initAppirater() { }

    /// <summary>Signs the player in to the platform's games service. Nobody waits for the answer.</summary>
    protected virtual IEnumerator initPlatformSocial()
    {
        if (!Prefs.DisableTamsaSocial && Finder.TryFind<TamsaSocialProvider>(out var platform))
            yield return platform.Initialize();
    }

    /// <summary>Fills the places that <see cref="Prefs"/> leaves to the game.</summary>
    protected virtual void configureSharedPrefs() { }

    /// <summary>Puts a platform's own scenes into <see cref="SceneNames"/>.</summary>
    protected virtual void initPlatformScenes() { }

    /// <summary>By the device's language, in the order in which the menus offer them.</summary>
    protected virtual OrderedDictionary<SystemLanguage, Locale> getSupportedLocales() => new()
    {
        [SystemLanguage.English] = Locale.en_US,
        [SystemLanguage.French] = Locale.fr_FR,
        [SystemLanguage.Italian] = Locale.it_IT,
        [SystemLanguage.German] = Locale.de_DE,
        [SystemLanguage.Spanish] = Locale.es_ES,
    };

    private static bool IsBlocked(string account) =>
        Guid.TryParse(account, out var id) && Prefs.BlockedAccountIDs.Get().Get().Contains(new AccountID(id));

    /// <summary>Without a collector the start doesn't even ask for the local time, for which the system would look up its zone.</summary>
    private static void ReportStart()
    {
        var manager = AnalyticsSingleton.getManager();
        if (manager.Enabled())
            manager.logAnalyticsMessage(new AnalyticsApplicationStart(new() { ["timestamp"] = Host.Current.Time.GetLocalNow().DateTime.ToUnixTimeMilliseconds() }));
    }

    private static void SetUpDevice()
    {
        var host = Host.Current;
        host.Screen.StaysAwake = true;
        host.Screen.WaitsForVerticalSync = Prefs.VSync;
        int quality = Prefs.QualityPreference;
        if (Enum.IsDefined((ZOVConstants.QualityLevel)quality))
            QualityUtil.Apply(quality, applyExpensiveChanges: true);
        if (Uri.TryCreate(Prefs.GameURL, UriKind.Absolute, out var servers))
            host.Network.ServersAt(servers);
    }

    /// <summary>A device whose language the game doesn't speak keeps <see cref="Locale.xx_XX"/>, so that the next start looks again.</summary>
    private Locale ChooseLocale()
    {
        var supported = getSupportedLocales();
        Locale locale = Prefs.SavedLocale;
        if (locale == Locale.xx_XX)
            locale = supported.GetValueOrDefault(ZYVApplication.systemLanguage, Locale.xx_XX);

        ZOVConstants.SupportedLocales = [.. supported.Values];
        Prefs.SavedLocale.Set(locale);
        return locale;
    }

    private IEnumerator PromptUserForOptionsAndAdvance()
    {
        yield return executor.Execute(new PromptForAndroidExternalPermissions(ZYVApplication.identifier));
        yield return executor.Execute(new PromptForUpdateCheck());
        yield return texts;
        initPlatformScenes();
        if (gameSession is not null)
        {
            executor.Execute(GoDirectlyToGame());
        }
        else
        {
            yield return executor.Execute(new ChangeScene(getContinueToScene(), forced: true));
            initAppirater();
        }
        yield return setAsInitialized();
    }

    private IEnumerator setAsInitialized()
    {
        yield return null;
        initialized = true;
    }
}
