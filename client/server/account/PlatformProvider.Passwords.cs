using System.Collections;
using Stage;
using zyv.core.networking.commands;
using zyv.core.platform.json;

namespace zyv.core.platform.providers;

// What the account service does with passwords. Each call ends in one callback: whether it went well, and if not, what the
// service has said. It has said nothing (none) if it is broken, or no whole answer came within half a minute.
public partial class PlatformProvider
{
    /// <summary>The key of a text. It stands for the words of a service that no longer accepts the login, and so hasn't looked at any password.</summary>
    public const string LoginOver = "login.over";

    /// <summary>For the account that is logged in. The token stays as it is.</summary>
    public Routine ChangePassword(string apiUrl, string oldPassword, string newPassword, Action<bool, string?> callback)
    {
        var body = JsonHelper.SerializeApi(new Dictionary<string, object?>
        {
            ["token"] = Token,
            ["old_password"] = oldPassword,
            ["new_password"] = newPassword,
        });
        var request = new HttpPostRequest(apiUrl, body, new Dictionary<string, string> { ["Content-Type"] = "application/json" }) { MayBeRefused = true };
        return StartRoutine(Report(request, "Password change error", callback));
    }

    /// <summary>Has a link to a new password sent to the player.</summary>
    /// <param name="apiUrl">With the account's name in its query.</param>
    public Routine ForgotPassword(string apiUrl, Action<bool, string?> callback) =>
        StartRoutine(Report(new ZyvWebRequestCommand(apiUrl) { MayBeRefused = true, IsSentOnce = true }, "Error sending forgot-password request", callback));

    private static IEnumerator Report(ZyvWebRequestCommand request, string complaint, Action<bool, string?> callback)
    {
        yield return request;

        var answer = request.Response;
        if (answer.HasNetworkError)
            Log.Error($"{complaint}: '{answer.ErrorMessage}'; text: '{answer.Text}'");

        callback(answer.Success, answer switch
        {
            { Success: true } or { IsUnanswered: true } => null,
            { Code: 401 } => LoginOver,
            _ => answer.Text,
        });
    }
}
