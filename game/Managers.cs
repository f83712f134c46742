using localization;
using marro;
using marro.src.account;
using Stage;
using tricks.client.achievements;
using Tricks.Prompts;
using Tricks.Solo;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.events;
using zyv.core.loader;
using zyv.core.match;
using zyv.core.session;
using zyv.core.sqlite.localization.provider;
using static localization.TextLocalization;

namespace Tricks;

/// <summary>The services that live as long as the program. The game, its showpieces and their tests all stand on this one object.</summary>
internal static class Managers
{
    /// <summary>Once for each host. When it returns, the services can be found and the texts are loaded.</summary>
    public static void Start()
    {
        GameScenes.Register();
        Build().EnterScene().Get<SaveMetaDataProvider>()!.Init();
        AccountProvider.Find().SetFactory(new MarroAccountProvider());

        var saved = Prefs.SavedLocale.Get();
        CommandUtil.Execute(new InitLocalization(saved == Locale.xx_XX ? LanguageFiles.ForThisDevice : saved));
    }

    private static SceneObject Build() => new("Managers", Finder.TAG)
    {
        new PersistOnLoad(),
        new CommandExecutor(),
        new EventDispatcher(),
        Loader.OverResources(),
        new SessionProvider(),
        new SqliteLocaleRepository(),
        new LocalizationProvider(),
        new AccountProvider(),
        new SaveMetaDataProvider(),
        Setups.Catalogue(),
        new TricksAchievements(),
        new MarroAudioController(),
        BackgroundMusic.Service(),
        new MatchModel(),
        new ExitApplicationControl(),
        new SceneChangeModel(),
        new SceneChangeEndorser(),
        new WatchForScreenSettingsChange(),
        EventObject.Build(),
    };
}
