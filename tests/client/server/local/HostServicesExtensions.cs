using Services;
using Stage;
using Stage.Drawing;
using vorn.src.preferences;

namespace Tests;

internal static class HostServicesExtensions
{
    /// <summary>Gives the game a network and these services, as "game.cfg" would, and lets the clock wait for them.</summary>
    public static void Use(this HeadlessHost host, StandIn services)
    {
        host.WatchNetwork();
        host.Use(services.Configuration);
    }

    /// <summary>The same for services in another process, for which no clock can wait.</summary>
    public static void Use(this HeadlessHost host, IReadOnlyDictionary<string, string> configuration)
    {
        host.Network.Pretended = Reachability.LocalNetwork;
        Prefs.PlatformAuthURL.SetWithoutSave(configuration["PlatformAuthURL"]);
        Prefs.PlatformScoreboardURL.SetWithoutSave(configuration["PlatformScoreboardURL"]);
        Prefs.NotificationURL.SetWithoutSave(configuration["NotificationURL"]);
        Prefs.ChallengeURL.SetWithoutSave(configuration["ChallengeURL"]);
        Prefs.GameURL.SetWithoutSave(configuration["GameURL"]);
        Prefs.SocialService.SetWithoutSave(configuration["SocialService"]);
        Prefs.LobbyURL.SetWithoutSave(configuration["LobbyURL"]);
        Prefs.MatchmakingURL.SetWithoutSave(configuration["MatchmakingURL"]);
    }

    /// <summary>For tests of the news alone: in all others, an alert would open over the menus.</summary>
    public static void UseNews(this HeadlessHost host, StandIn services)
    {
        host.Use(services);
        Prefs.DuzaRozuvURL.SetWithoutSave(services.Configuration["DuzaRozuvURL"]);
        Prefs.DuzaRozuvImageURL.SetWithoutSave(services.Configuration["DuzaRozuvImageURL"]);
        Prefs.VersionURL.SetWithoutSave(services.Configuration["versionURL"]);
    }

    /// <summary>For tests of what is published between two releases.</summary>
    public static void UseContent(this HeadlessHost host, StandIn services)
    {
        host.Use(services);
        Prefs.VersionURL.SetWithoutSave(services.Configuration["versionURL"]);
        Prefs.BroadcastingVersionURL.SetWithoutSave(services.Configuration["BroadcastingVersionURL"]);
        Prefs.BroadcastingAssetURL.SetWithoutSave(services.Configuration["BroadcastingAssetURL"]);
        Prefs.BroadcastingLocalizationURL.SetWithoutSave(services.Configuration["BroadcastingLocalizationURL"]);
    }
}
