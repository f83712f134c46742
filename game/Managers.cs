using marro;
using marro.matchMaking;
using ravirorade.menus;
using Stage;
using tricks.client;
using tricks.client.achievements;
using Tricks.Diagnostics;
using Tricks.Prompts;
using Tricks.Solo;
using vorn.analytics;
using vorn.analytics.messages;
using vorn.src.challenges;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.duzaRozuv;
using zyv.core.events;
using zyv.core.loader;
using zyv.core.match;
using zyv.core.platform.providers;
using zyv.core.social;
using zyv.core.sqlite.localization.provider;

namespace Tricks;

/// <summary>The services that live as long as the program. The game, its showpieces and their tests all stand on this one object.</summary>
internal static class Managers
{
    /// <summary>Once for each host. When it returns, the services can be found and the texts are loaded.</summary>
    /// <param name="registerScenes">For a start with other scenes than <see cref="GameScenes"/>.</param>
    /// <returns>The start-up, which leads on to the menus if it is told to.</returns>
    public static GameInit Start(Action? registerScenes = null)
    {
        (registerScenes ?? GameScenes.Register)();
        DiagnosticsOverlay.Register();
        var managers = Build().EnterScene();
        if (BroadcastContentProvider.IsConfigured)
            managers.Add<BroadcastContentProvider>();
        var startUp = managers.Get<GameInit>()!;
        startUp.SetUp();
        if (managers.Get<AnalyticsManager>()!.Enabled())
            managers.Add<PerformanceMetrics>();
        if (DuzaRozuvProvider.IsConfigured)
            managers.Add(new DuzaRozuvProvider { client = ClientVersion.Client });
        return startUp;
    }

    private static SceneObject Build() => new("Managers", Finder.TAG)
    {
        new PersistOnLoad(),
        new GameManagers(),
        new TricksGameInit(),
        new CommandExecutor(),
        new EventDispatcher(),
        Loader.OverResources(),
        new LobbySessionProvider(),
        new PlayQueue(),
        new SqliteLocaleRepository(),
        new LocalizationProvider(),
        new AccountProvider(),
        new PlatformProvider(),
        new AnalyticsManager(),
        new SaveMetaDataProvider(),
        Setups.Catalogue(),
        new TricksAchievements { Scenarios = ChallengeLadder.Count },
        new LevelUtil { Levels = Levels.All },
        new TamsaSocialProvider(new NoGamesService()),
        new MarroAudioController(),
        BackgroundMusic.Service(),
        new MatchModel { socketGameID = "Tricks" },
        new ExitApplicationControl(),
        new ExitApplicationEndorser(),
        new SceneChangeModel(),
        new SceneChangeEndorser(),
        new WatchForScreenSettingsChange(),
        new MemoryWatchdog(),
        new AutoDetectQuality(),
        new ClientErrorReporter(),
        new Cheats(),
        EventObject.Build(),
    };
}
