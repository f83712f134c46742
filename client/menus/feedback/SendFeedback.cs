using System.Collections;
using marro;
using marro.src.account;
using Stage;
using Vesk.json;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.networking;
using zyv.core.networking.commands;

namespace ravirorade.settings;

/// <summary>Posts a player's words, with what helps to understand them. It succeeds only if the service has said that it has them.</summary>
/// <param name="email">Counts only while nobody is logged in.</param>
internal sealed class SendFeedback(string? email, string text) : FailableCommand
{
    private const float VersionSeconds = 2;
    private const float PostSeconds = 10;

    /// <summary>As long as no server is named, nothing may be written for it.</summary>
    public static bool HasService => !ServerAddress.IsPlaceholder(Prefs.NotificationURL);

    /// <summary>Without it, trying would only keep the player waiting.</summary>
    public static bool HasSomewhereToGo => HasService && ZYVApplication.NetworkAvailable;

    /// <summary>Costs up to two seconds, and tells the reader which server the player has spoken of.</summary>
    public bool NamesServerVersion { get; init; } = true;

    private static string Url => $"{(string)Prefs.NotificationURL}submitfeedback?client={Uri.EscapeDataString(ClientVersion.Client)}";

    protected override IEnumerator execute()
    {
        string? serverVersion = null;
        if (NamesServerVersion)
        {
            serverVersion = "unknown";
            yield return ServerVersion.GetCurrentServerVersionThen(ClientVersion.Client, answer => serverVersion = answer)
                .WithExceptionHandling().InterruptAfter(VersionSeconds);
        }

        var headers = new Dictionary<string, string> { ["X-API-Key"] = Prefs.FeedbackNotificationAPIKey };
        var post = new HttpPostRequest(Url, JSON.ToJSON(Body(serverVersion)), headers).WithExceptionHandling().InterruptAfter(PostSeconds);
        yield return post;
        Outcome = post.Status();
    }

    private Dictionary<string, string> Body(string? serverVersion)
    {
        var body = new Dictionary<string, string>
        {
            ["text"] = text,
            ["model"] = Host.Current.Device.Model,
            ["os"] = Host.Current.Device.System,
            ["version"] = ClientVersion.Version,
        };
        if (serverVersion is not null)
            body["serverVersion"] = serverVersion;
        (body["deviceID"], body["feedbackType"]) = (DeviceUniqueIdentifier.ID, "Feedback");
        if (!AccountUtils.IsLoggedIn())
        {
            body["email"] = string.IsNullOrEmpty(email) ? "Guest" : email;
            return body;
        }

        if ((string)Prefs.RememberedScreenname is { Length: > 0 } name)
            body["screenName"] = name;
        if ((string)Prefs.RememberedScreennameID is { Length: > 0 } nameID)
            body["screenNameID"] = nameID;
        if (AccountUtils.GetLocalAccountID() is { } account)
            body["accountID"] = account.ToString();
        body["email"] = Prefs.RememberedUser;
        return body;
    }
}
