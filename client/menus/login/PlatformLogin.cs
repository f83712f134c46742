using System.Collections;
using analytics;
using localization;
using marro;
using marro.src.account;
using offlineChallenges;
using platformCore.authentication;
using platformCore.scoreboard;
using ravirorade.utils;
using Stage;
using Vesk.attributes;
using Vesk.json;
using vorn.src.challenges;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.networking.commands;
using zyv.core.notifications;
using zyv.core.platform;
using zyv.core.platform.authentication;
using zyv.core.platform.providers;
using zyv.platformCore.authentication;

namespace ravirorade.menus.commands;

/// <summary>
/// Logs in once, and joins the player's friends, achievements and points to the account. Only the password can fail it. Cut off,
/// it leaves nobody logged in.
/// </summary>
/// <param name="username">The account's e-mail address.</param>
/// <param name="password">As typed.</param>
/// <param name="client">The name by which the servers know the game.</param>
public abstract class PlatformLogin(string username, string password, string client) : FailableCommand, IInterruptable, IReceivesInterrupt
{
    private const string LOGIN_URL = "/account/v2/userpassauth";
    private const int PointsForInstalling = 100;

    /// <summary>In seconds, for what the login can do without.</summary>
    private const int LongestAnswer = 10;

    /// <summary>The last login whose progress hasn't been fetched.</summary>
    private static PlatformToken? withoutProgress;

    static PlatformLogin() => Host.Made += static () => withoutProgress = null;

    /// <summary>What friends see. None until the login has succeeded.</summary>
    public string? Screenname { get; private set; }

    /// <summary>The digits that tell players of one name apart.</summary>
    public string? ScreennameID { get; private set; }

    public bool Interrupted { get; private set; }

    /// <summary>Whoever is logged in may lack what they have achieved on other devices.</summary>
    internal static bool LacksProgress => withoutProgress is not null && withoutProgress == PlatformProvider.Token;

    protected string Client => client;

    /// <summary>The last step: looks for a match against the clock that still runs.</summary>
    protected abstract Command LiveGame { get; }

    /// <summary>For a match that can't wait. When this returns, the match can choose its own account.</summary>
    public void Interrupt()
    {
        if (Completed)
            return;
        LeaveNobodyLoggedIn();
        Dispose();
    }

    void IReceivesInterrupt.Interrupted() => LeaveNobodyLoggedIn();

    protected override IEnumerator execute()
    {
        // Its own steps, so that a request ends with it: a token that came later would log somebody in after all.
        foreach (var wait in new NestedSteps(LogIn()))
            yield return wait;
    }

    private IEnumerator LogIn()
    {
        var platform = Finder.FindOrThrow<PlatformProvider>();
        PlatformProvider.ClearToken();
        platform.ClearUserData();

        var authentication = new AuthenticatePlatformNoSession(Prefs.PlatformAuthURL + LOGIN_URL, username, password).AndValidate(static _ =>
            PlatformProvider.Token.IsValid() ? ErrorInfo.NONE : new Exception("Could not get token"));
        yield return authentication;
        if (authentication.Status() is { Failed: true } failure)
        {
            Log.Info($"AuthenticatePlatformNoSession failed: {failure}");
            Outcome = failure;
            if (!LoginFailure.IsOutOfReach(failure))
                Prefs.RememberAutoLogin.Set(false);
            yield break;
        }

        AccountProvider.Find().Initialize(AccountExtensions.ToSerializableAccount(PlatformProvider.Token!));
        var account = AccountProvider.Find().Account;
        CommandUtil.Execute(new ConnectPlatformSocket(Prefs.SocialService + ZOVConstants.FirstUpper(client), client));

        var challenges = Finder.FindOrThrow<OfflineChallenges>();
        challenges.SwitchAccount(account.AccountID);
        Screenname = account.GetAttribute(JYAttributes.ScreenName).Value;
        ScreennameID = account.GetAttribute(JYAttributes.ScreenNameID).Value;
        CommandUtil.Execute(new RecordScoreboardEvent(
            "install", PointsForInstalling, ZYVPlayerPrefs.GetString(OfflineChallenges.LastAccountKey), Prefs.PlatformScoreboardURL, client, flushWhenDone: true));

        yield return FetchProgress(client);
        ReportLogin(account);
        CommandUtil.Execute(new RegisterForGCMPushNotificationsCommand(Prefs.NotificationURL, PlatformProvider.TokenString, client).OrElse(static () => { }));
        yield return LiveGame;
        Prefs.SelectedTray.Set(Prefs.GetLastAccountInt(Challenges.TrayKey, -1));
    }

    /// <summary>Takes over what the player has achieved on other devices, and sends what was achieved on this one.</summary>
    internal static IEnumerator FetchProgress(string client)
    {
        var challenges = Finder.FindOrThrow<OfflineChallenges>();
        string service = Prefs.ChallengeURL;
        if (service == "")
        {
            challenges.LoadFromDictionary(null);
            challenges.TryToSyncProgressWithServer();
            yield break;
        }

        var login = withoutProgress = PlatformProvider.Token;
        yield return new While(() => challenges.IsSyncing).InterruptAfter(LongestAnswer);
        var request = new ZyvWebRequestCommand(
            $"{service}progress?client={Uri.EscapeDataString(client)}", timeout: LongestAnswer, requestInitializer: TokenHeader.Add);
        yield return request;
        if (request.Status() is { Failed: true } failure)
        {
            Log.Warning($"[{nameof(ZOVLogin)}].GetChallenge Got Error from ZyvWebRequestCommand: {failure}");
            yield break;
        }

        // What is still on its way to the service may be in its totals already, and would count twice. Or they are those of a player who has left.
        if (challenges.IsSyncing || login != PlatformProvider.Token)
            yield break;
        withoutProgress = null;
        challenges.LoadFromDictionary(request.Response.Code == 200 ? JSON.Deserialize<SyncChallenges>(request.Response.Text) : null);
        challenges.TryToSyncProgressWithServer();
        challenges.MarkAllProgressAsChecked();
    }

    private void ReportLogin(AccountComponent account) => AnalyticsSingleton.getManager().logAnalyticsMessage(new ClientAnalyticsMessage("AccountLogin", new()
    {
        ["account_id"] = account.AccountID.ToString(),
        ["screenName"] = Screenname,
        ["screenName_id"] = ScreennameID,
        ["occured"] = Host.Current.Time.GetLocalNow().DateTime.ToUnixTimeMilliseconds(),
        ["environment"] = (string)Prefs.Environment,
        ["device_id"] = DeviceUniqueIdentifier.ID,
        ["device_type"] = ZYVSystemInfo.deviceType.ToString(),
        ["client_platform"] = ZYVApplication.platform.ToString(),
        ["client_version"] = ClientVersion.Version,
        ["locale"] = TextLocalization.SystemLocale.ToString(),
    }));

    private void LeaveNobodyLoggedIn()
    {
        Interrupted = true;
        AccountUtils.ClearProviders();
    }
}
