/*
 * Builds the single static catalogue of settings that other code reads and writes through its
 * definitions. The first touch of a static field or method runs the initializers from top to
 * bottom, then the static constructor. Preferences without a namespace come first. Then
 * Configuration is set up, with MultiConfig.GetDirectory handed over as a delegate, and the
 * configuration definitions follow. One of them, SettingNamespace, is passed on to the preferences
 * that are kept apart by namespace, so it has to exist before them. The constructor finally hooks
 * the catalogue to the making of hosts, which resets the one field that start-up fills in.
 */
using marro.src.account;
using zyv.core.settings;
using zyv.core.settings.config;
using zyv.core.settings.config.definitions;
using zyv.core.settings.playerPrefs;
using zyv.core.settings.playerPrefs.definitions;
using zyv.core.util;
using static localization.TextLocalization;

namespace vorn.src.preferences;

/// <summary>
/// Everything that players can set (preferences) and that "game.cfg" can set (configuration), with key and default. Keys are
/// in players' files: they stay as they are, misspelt or not.
/// <code>if (Prefs.VSync) Prefs.VSync.Set(false);</code>
/// </summary>
/// <remarks>
/// An exception while this class is built would disable it until the program ends. So no line here may touch a file, the
/// screen or the host: definitions do that when they are used.
/// </remarks>
public static partial class Prefs
{
    /// <summary>
    /// Goes into the constructors as the argument after the key, so that a line says whose value it
    /// is. Being constants, these two are filled in at compile time and could stand anywhere,
    /// unlike the fields, whose order counts.
    /// </summary>
    private const bool PerDevice = false;
    /// <summary>
    /// A definition made with this has one value for each account on the same device, and none to
    /// offer while nobody is logged in.
    /// </summary>
    private const bool PerAccount = true;

    // Addresses that lead nowhere. A release names its servers in "game.cfg".
    private const string Gateway = "https://gateway.invalid";
    /// <summary>
    /// Only a building block for defaults: "game.cfg" can't replace it in one place. UpdateCheckURL
    /// and SwitchboardURL each have to be given there as whole addresses.
    /// </summary>
    private const string Content = "https://content.invalid";

    // Sound and picture
    public static readonly FloatPrefDefinition MusicVolume = new("musicVolume", PerDevice, 0.5f);
    public static readonly FloatPrefDefinition SFXVolume = new("sfxVolume", PerDevice, 1f);
    /// <summary>
    /// Muting is a value of its own beside the volume. With "musicVolume" at 0.5 and this set to
    /// true, the 0.5 stays stored and is there again when the flag is cleared.
    /// </summary>
    public static readonly BoolPrefDefinition MusicMuted = new("musicMuted", PerDevice, false);
    public static readonly BoolPrefDefinition SFXMuted = new("sfxMuted", PerDevice, false);
    public static readonly BoolPrefDefinition VolumeMuted = new("volumeMuted", PerDevice, false);
    public static readonly BoolPrefDefinition VSync = new("vSync", PerDevice, false);
    public static readonly IntPrefDefinition QualityPreference = new("QualityPreference", PerDevice, -1);
    /// <summary>
    /// Null keeps it out of the namespaces. WatchForScreenSettingsChange writes the real state of
    /// the screen into it at its start and after each change it notices, then calls the listeners.
    /// A value stored here that the screen doesn't follow is therefore overwritten, not applied.
    /// </summary>
    public static readonly ScreenPrefsDefinition Screen = new(namespaceSetting: null);

    // Playing
    public static readonly BoolPrefDefinition ShowOnlinePasswordGames = new("ShowOnlinePasswordGames", PerDevice, true);
    /// <summary>
    /// Held as text, default included: whoever wants to compare it as a number has to parse it
    /// first, and must be ready for "-1" when nothing has been stored.
    /// </summary>
    public static readonly StringPrefDefinition RecentLobbyChatTimestamp = new("RecentLobbyChatTimestamp", PerDevice, "-1");
    /// <summary>
    /// Made by a factory that takes neither PerDevice nor PerAccount, and starts with an empty
    /// list. The stored key says "UserIDs" where the field says "AccountIDs", so search players'
    /// files for the former.
    /// </summary>
    public static readonly AccountsPrefDefinition BlockedAccountIDs = AccountsPrefDefinition.SystemPref("blockedUserIDs", []);

    /// <summary>The card that the last Woodcutter has drawn, for a game that is left before one is put under the deck.</summary>
    public static readonly StringPrefDefinition DrawnCard = new("drawnCard", PerDevice, "");

    // What the player has seen
    public static readonly BoolPrefDefinition SeenPostTutorialChallengePrompt = new("SeenPostTutorialChallengePrompt", PerDevice, false);
    public static readonly BoolPrefDefinition SeenTutorialPracticeGamePrompt = new("SeenTutorialPracticeGamePrompt", PerDevice, false);
    public static readonly StringPrefDefinition SeenTutorialEvents = new("SeenTutorialEvents", PerDevice, "");
    public static readonly StringPrefDefinition CurrentDownloadedZoreDeroImages = new("CurrentDownloadedZoreDeroImages", PerDevice, "");
    public static readonly StringPrefDefinition SeenZorederoAlerts = new("seenZorederoAlerts", PerDevice, "");
    public static readonly StringPrefDefinition SeenDuzarozuvTiles = new("seenDuzarozuvTiles", PerDevice, "");
    /// <summary>
    /// Works the other way round from the "Seen" flags above: it starts as true, and false has to
    /// be stored to end the prompting.
    /// </summary>
    public static readonly BoolPrefDefinition PromptForAndroidPermissions = new("PromptForAndroidPermissions", PerDevice, true);

    // For testers
    public static readonly BoolPrefDefinition ForceAnalyticsOffline = new("ForceAnalyticsOffline", PerDevice, false);
    public static readonly BoolPrefDefinition ForceUpdatePrompt = new("ForceUpdatePrompt", PerDevice, false);

    // Of each account; they can be used only while somebody is logged in
    public static readonly IntPrefDefinition SelectedTray = new("SelectedTray", PerAccount, -1);
    public static readonly StringPrefDefinition ProcessedGameResults = new("processedGameResults", PerAccount, "");
    /// <summary>
    /// Since it belongs to the account, a yes from one player doesn't count for the next who logs
    /// in on the same device. Asking for it before the login is over is too early.
    /// </summary>
    public static readonly BoolPrefDefinition AcceptedEULA = new("AcceptedEULA", PerAccount, false);
    public static readonly StringPrefDefinition UntoldWishForNews = new("untoldWishForNews", PerAccount, "");

    // What follows needs the configuration, and is made in the order in which it stands.
    private static readonly IVersionedConfig Configuration = ConfigDefinition.InitializeDefaultConfig(MultiConfig.GetDirectory, MultiConfig.FileName);

    // Servers
    public static readonly StringConfigDefinition Environment = new("Environment", "Prod");
    public static readonly StringConfigDefinition PlatformAuthURL = new("PlatformAuthURL", Gateway + "/prod");
    public static readonly StringConfigDefinition PlatformScoreboardURL = new("PlatformScoreboardURL", Gateway + "/prod");
    public static readonly StringConfigDefinition NotificationURL = new("NotificationURL", Gateway + "/prod/notifications/v1/");
    public static readonly StringConfigDefinition MatchmakingURL = new("MatchmakingURL", Gateway + "/prod/matchmaking/v1/");
    public static readonly StringConfigDefinition GameURL = new("GameURL", Gateway + "/prod/game/v1/");
    public static readonly StringConfigDefinition ChallengeURL = new("ChallengeURL", Gateway + "/prod/challenge/v1/");
    public static readonly StringConfigDefinition SocialService = new("SocialService", "wss://social.invalid/Prod");
    public static readonly StringConfigDefinition LobbyURL = new("LobbyURL", "wss://lobby.invalid/Prod");
    public static readonly StringConfigDefinition FeedbackNotificationAPIKey = new("FeedbackNotificationAPIKey", "");

    // Downloads
    public static readonly StringConfigDefinition UpdateCheckURL = new("UpdateCheckURL", Content + "/update/{0}.json?cb={1}");
    public static readonly StringConfigDefinition BroadcastingAssetURL = new("BroadcastingAssetURL", "");
    public static readonly StringConfigDefinition BroadcastingLocalizationURL = new("BroadcastingLocalizationURL", "");
    public static readonly StringConfigDefinition BroadcastingVersionURL = new("BroadcastingVersionURL", "");
    public static readonly StringConfigDefinition DuzaRozuvURL = new("DuzaRozuvURL", "");
    public static readonly StringConfigDefinition DuzaRozuvImageURL = new("DuzaRozuvImageURL", "");

    // Analytics and reports of errors
    public static readonly BoolConfigDefinition AnalyticsEnabled = new("AnalyticsEnabled", true) { WhenUnreadable = false };
    public static readonly StringConfigDefinition AnalyticsURL = new("AnalyticsURL", Gateway + "/prod/analytics/v1/collector");
    public static readonly StringConfigDefinition AnalyticsGame = new("AnalyticsGame", "pilk");
    /// <summary>
    /// Named for the off state, so the default of true means disabled, and "game.cfg" has to say
    /// false to switch it on.
    /// </summary>
    public static readonly BoolConfigDefinition DisableBugManager = new("DisableBugManager", true);

    // Switches
    public static readonly BoolConfigDefinition DisableTamsaSocial = new("DisableTamsaSocial", false);
    public static readonly BoolConfigDefinition DemoBuild = new("DemoBuild", false);
    public static readonly BoolConfigDefinition AllowPlainConnections = new("AllowPlainConnections", false);
    public static readonly BoolConfigDefinition AllowDiagnostics = new("AllowDiagnostics", false);
    public static readonly BoolConfigDefinition NetworkLogging = new("NetworkLogging", false);
    /// <summary>
    /// The key is shorter than the field's name: "game.cfg" has to say "SupportLegacySaves", and an
    /// entry "SupportLegacySaveFiles" would not be found.
    /// </summary>
    public static readonly BoolConfigDefinition SupportLegacySaveFiles = new("SupportLegacySaves", false);

    /// <summary>Builds that share a device but not their servers each get one, and keep what follows apart.</summary>
    public static readonly StringConfigDefinition SettingNamespace = new("SettingNamespace", "");

    // Of the device, in each namespace
    public static readonly BoolPrefDefinition RememberAutoLogin = new("rememberLogin", PerDevice, false, Namespace);
    /// <summary>
    /// The last argument separates the builds: two with different values of SettingNamespace each
    /// remember a user of their own, although both store it per device.
    /// </summary>
    public static readonly StringPrefDefinition RememberedUser = new("rememberedUser", PerDevice, "", Namespace);
    public static readonly StringPrefDefinition RememberedScreenname = new("rememberedScreenname", PerDevice, "", Namespace);
    public static readonly StringPrefDefinition RememberedScreennameID = new("rememberedScreennameID", PerDevice, "", Namespace);
    public static readonly EncryptedStringPrefDefinition RememberedPassword =
        new("rememberedPassword", static () => DeviceSecret.Text, PerDevice, defaultValue: null, Namespace);
    public static readonly EnumPrefDefinition<Locale> SavedLocale = new("SavedLocale", PerDevice, Locale.xx_XX, Namespace);
    public static readonly IntPrefDefinition SignificantEventCount = new("significantEventCount", PerDevice, 0, Namespace);

    // Without effect in the card game, as only the extras read them
    public static readonly BoolPrefDefinition ShowTutorialClient = new("showTutorial", PerDevice, true);
    public static readonly BoolPrefDefinition ShowPrompts = new("showPrompts", PerDevice, true);
    public static readonly IntPrefDefinition SoloAILevel = new("SoloAILevel", PerDevice, 0);
    public static readonly IntPrefDefinition NumPnPPlayers = new("NumPnPPlayers", PerDevice, 4);
    public static readonly IntPrefDefinition SeenTutorialVersion = new("seenTutorialVersion", PerDevice, -1);
    public static readonly IntPrefDefinition SeenStoreVersion = new("seenStoreVersion", PerDevice, -1);
    public static readonly IntPrefDefinition SeenChallengeVersion = new("seenChallengeVersion", PerDevice, -1);
    public static readonly StringPrefDefinition SeenCatalogTitles = new("SeenCatalogTitles", PerDevice, "");
    /// <summary>
    /// The key has an "i" too many. Correcting it would make a stored true unreachable, and the
    /// button would be back at the default of false.
    /// </summary>
    public static readonly BoolPrefDefinition XLBButtonVisible = new("XLBButtonVisibile", PerDevice, false);
    public static readonly StringConfigDefinition XLBUrl = new("XLBUrl", "https://companion.invalid");
    public static readonly StringConfigDefinition SwitchboardURL = new("SwitchboardURL", Content + "/switchboard/");
    /// <summary>
    /// The default is null and not an empty text, as with GatewayHostname and AssetURL. Code that
    /// begins to read it has to allow for there being no address at all.
    /// </summary>
    public static readonly StringConfigDefinition VersionURL = new("versionURL", null);
    public static readonly BoolConfigDefinition EnableMultiTouch = new("EnableMultiTouch", true);
    public static readonly BoolPrefDefinition LastLoginHadGamesToContinue = new("LastLoginHadGamesToContinue", PerDevice, false, Namespace);
    /// <summary>
    /// Fields count from 1 and keys from 0: user 1 is stored as "rememberedPassAndPlay0", user 4 as
    /// "rememberedPassAndPlay3". Making the two agree would show each player the name of a
    /// neighbour.
    /// </summary>
    public static readonly StringPrefDefinition RememberedPassAndPlayUser1 = new("rememberedPassAndPlay0", PerDevice, "", Namespace);
    public static readonly StringPrefDefinition RememberedPassAndPlayUser2 = new("rememberedPassAndPlay1", PerDevice, "", Namespace);
    public static readonly StringPrefDefinition RememberedPassAndPlayUser3 = new("rememberedPassAndPlay2", PerDevice, "", Namespace);
    public static readonly StringPrefDefinition RememberedPassAndPlayUser4 = new("rememberedPassAndPlay3", PerDevice, "", Namespace);

    // Without any effect, as nothing reads them
    public static readonly StringPrefDefinition DismissedMOTD = new("DismissedMOTD", PerDevice, "0");
    /// <summary>
    /// Here the key shares little with the field's name; it is "BroadcastingCachedVersion" that
    /// stands in players' files.
    /// </summary>
    public static readonly StringPrefDefinition CachedMOTDVersion = new("BroadcastingCachedVersion", PerDevice, "");
    public static readonly BoolPrefDefinition UseQADuzarozuv = new("UseQADuzarozuv", PerDevice, false);
    /// <summary>
    /// The only one in this group that is kept per account, so unlike its neighbours it needs
    /// somebody to be logged in.
    /// </summary>
    public static readonly BoolPrefDefinition LastVersusRanked = new("lastVersusRanked", PerAccount, false);
    public static readonly StringConfigDefinition GatewayHostname = new("GatewayHostname", null);
    public static readonly IntConfigDefinition GatewayPort = new("GatewayPort", 39389);
    public static readonly BoolConfigDefinition forceDigest = new("forceDigest", false);
    public static readonly StringConfigDefinition PlatformScoreboardClient = new("PlatformScoreboardClient", "");
    public static readonly StringConfigDefinition AssetURL = new("assetURL", null);
    public static readonly StringConfigDefinition AnalyticsAuth = new("AnalyticsAuth", "");
    public static readonly BoolConfigDefinition UseOfflineAnalyticsMessages = new("UseOfflineAnalyticsMessages", true);
    public static readonly StringConfigDefinition QueuedOfflineAnalyticsMessages = new("QueuedOfflineAnalyticsMessages", "");
    public static readonly IntConfigDefinition BugManagerLevel = new("BugManagerLevel", 1);
    public static readonly StringConfigDefinition IOSAppSecret = new("IOSAppSecret", "");
    public static readonly StringConfigDefinition AndroidAppSecret = new("AndroidAppSecret", "");
    public static readonly StringConfigDefinition UWPAppSecret = new("UWPAppSecret", "");
    public static readonly StringConfigDefinition WindowsAppSecret = new("WindowsAppSecret", "");
    public static readonly StringConfigDefinition MacAppSecret = new("MacAppSecret", "");
    public static readonly StringConfigDefinition HockeyAppID = new("HockeyAppID", "");
    public static readonly BoolConfigDefinition UseSteam = new("UseSteam", true);
    public static readonly BoolConfigDefinition SkipLogos = new("skipLogos", false);
    public static readonly BoolConfigDefinition TovarinLogging = new("TovarinLogging", false);
    /// <summary>
    /// Counts like the names above, with key 0 for player 1, so this one belongs to
    /// RememberedPassAndPlayUser1. All four are selected until false is stored.
    /// </summary>
    public static readonly BoolPrefDefinition RememberedPassAndPlaySelected1 = new("rememberedPassAndPlaySelected0", PerDevice, true, Namespace);
    public static readonly BoolPrefDefinition RememberedPassAndPlaySelected2 = new("rememberedPassAndPlaySelected1", PerDevice, true, Namespace);
    public static readonly BoolPrefDefinition RememberedPassAndPlaySelected3 = new("rememberedPassAndPlaySelected2", PerDevice, true, Namespace);
    public static readonly BoolPrefDefinition RememberedPassAndPlaySelected4 = new("rememberedPassAndPlaySelected3", PerDevice, true, Namespace);

    /// <summary>None until the game's start-up has put its own here.</summary>
    public static StringConfigDefinition? EulaAgreementUrl;

    /// <summary>
    /// Runs once, after all the initializers above. Because it is written out, the runtime builds
    /// the class at the first use of a member and not at some earlier moment. What it throws
    /// disables the class just as a failing initializer would.
    /// </summary>
    static Prefs()
    {
        // Set only when the definitions exist already. An initializer that used an account's
        // preference would therefore run without this formatter.
        SimpleSettings.AccountPrefFormatter = new AccountPrefFormatter();
        // Subscribed once and never removed, so it serves every host made from now on. A host made
        // before the class was first used goes unnoticed, which does no harm: EulaAgreementUrl is
        // still null then.
        Stage.Host.Made += ForgetWhatTheStartUpDefined;
    }

    /// <summary>The catalogue is made once, but the start-up runs in every host.</summary>
    private static void ForgetWhatTheStartUpDefined()
    {
        // Back to the state before any start-up, so that nobody in the new host reads the
        // definition of the previous one.
        EulaAgreementUrl = null;
        // Clearing the field alone would leave the definition registered under its name. It is
        // looked up as "EulaAgreementUrl", so the start-up has to use that same key, and renaming
        // the field changes the text here.
        zyv.core.PrefsManager.RemoveConfig(nameof(EulaAgreementUrl));
    }

    /// <summary>
    /// Hands over the setting itself, not its text. It is evaluated in each initializer that names
    /// it, so those lines must stand below SettingNamespace: further up that field is still null,
    /// and the call would throw and take the whole class with it.
    /// </summary>
    private static ISetting<string> Namespace => SettingNamespace.Get();
}
