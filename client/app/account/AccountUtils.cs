using Vesk.utils.ids;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account;
using zyv.core.match;
using zyv.core.platform.providers;
using zyv.core.session;
using zyv.core.trellServer;

namespace marro.src.account;

/// <summary>Who plays at this device, with or without a login.</summary>
public static class AccountUtils
{
    /// <summary>Empty if there is none.</summary>
    internal static string RememberedPassword => Prefs.RememberedPassword.Get().Get() ?? "";

    /// <summary>That of whoever is logged in, or else the first of this device's own.</summary>
    public static AccountID GetLocalAccountID() =>
        AccountProvider.Find() is { Initialized: true } provider ? provider.Account.AccountID : GetPlayerAccountID(0);

    /// <summary>The id that this device keeps for that seat of its offline games.</summary>
    public static AccountID GetPlayerAccountID(int player) => new(Finder.FindOrThrow<SaveMetaDataProvider>().GetOfflineGuid(player));

    public static bool IsLoggedIn() => PlatformProvider.Token is not null && AccountProvider.Find().Initialized;

    /// <summary>The next start logs in with these by itself. The password is stored encrypted.</summary>
    public static void SaveCredentials(string username, string password, string screenName, string screenNameID)
    {
        Prefs.RememberAutoLogin.Set(true);
        Prefs.RememberedUser.Set(username);
        Prefs.RememberedPassword.Set(password);
        Prefs.RememberedScreenname.Set(screenName);
        Prefs.RememberedScreennameID.Set(screenNameID);
    }

    public static void ClearCredentials()
    {
        Prefs.RememberAutoLogin.Set(false);
        Prefs.RememberedPassword.Set("");
        Prefs.RememberedUser.Set("");
        Prefs.RememberedScreenname.Set("");
        Prefs.RememberedScreennameID.Set("");
    }

    /// <summary>Logs out: account, token, friends and session end. What <see cref="SaveCredentials"/> has stored stays.</summary>
    public static void ClearProviders()
    {
        var wasAnybodyThere = PlatformProvider.Token is not null || AccountProvider.Find().Initialized;
        AccountProvider.Find().Clear();
        PlatformProvider.ClearToken();
        if (Finder.TryFind<PlatformProvider>(out var platform))
        {
            platform.Disconnect(clearToken: false);
            platform.ClearUserData();
        }

        // Each login begins here, and would report the logout of nobody.
        var session = Finder.FindOrThrow<SessionProvider>();
        if (wasAnybodyThere)
            session.Logout();
        else
            session.Terminate(TrellSession.DisconnectReasons.Logout);
    }
}
