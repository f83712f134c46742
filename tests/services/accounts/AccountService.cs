/*
 * Serves the account routes over one shared AccountBook, which holds the players and the key for
 * their tokens. Register and LogIn take plain credentials and both end in Token, whose signed
 * result the client sends back later. ChangePassword and Invite find the player through the token
 * in the body, SetMarketing through the request itself. A handler refuses by throwing a Refusal,
 * and its checks come before it changes an account or sends mail.
 */
using System.Text.RegularExpressions;
using Vesk.json;
using zyv.core.platform.authentication;

namespace Services;

/// <summary>Registers players, logs them in and looks after their passwords.</summary>
internal sealed partial class AccountService(AccountBook accounts, Mail mail, TimeProvider time)
{
    /// <summary>
    /// Registration asks for one character more than a later change does: "abc12" is refused for a
    /// new account but accepted by ChangePassword.
    /// </summary>
    private const int ShortestNewPassword = 6;
    private const int ShortestChangedPassword = 5;
    private const int LongestPassword = 63;

    public void Open(Door door)
    {
        door.Post("/account/v2/createaccount", Register);
        door.Post("/account/v2/userpassauth", LogIn);
        door.Post("/account/v2/changepassword", ChangePassword);
        door.Get("/account/v2/recoverpassword", ResetPassword);
        door.Get("/account/v2/setmarketingoptout", SetMarketing);
        door.Post("/account/v2/sendinvitationemail", Invite);
    }

    private string Register(Request request)
    {
        var wanted = request.Body<Registration>();
        if (wanted.Email is null || !EmailAddress.IsMatch(wanted.Email))
            throw Invalid("login.error.invalidEmail");
        // FullName puts a plus between name and number, and ByName searches by that text, so a
        // name may not contain one itself. "Ada" is too short here, "Ada Lovelace" is fine.
        if (wanted.ScreenName is not { Length: >= 5 and <= 24 } screenName || screenName.Contains('+'))
            throw Invalid("login.error.invalidUsername");
        if (!IsGood(wanted.Password, ShortestNewPassword))
            throw Invalid("login.error.invalidPassword");
        if (accounts.ByName(wanted.Email) is not null)
            throw Refusal.Because(409, "This address has an account.", "login.error.emailTaken");

        return Token(accounts.Add(wanted.Email, wanted.Password!, screenName), request);
    }

    private string LogIn(Request request)
    {
        // The field may hold the e-mail address or the full name, since ByName compares with both.
        var account = accounts.ByName(request.Field("username"));
        var password = request.Field("password");
        // The current password and the one from a pending reset both open the account. Whichever
        // was used becomes the password and the other lapses, so a login with the old one also
        // cancels the reset.
        if (account is null || (password != account.Password && password != account.NewPassword))
            throw Refusal.Because(403, "Invalid username/password", "dialogmessages.login.errors.invalidlogin");

        (account.Password, account.NewPassword) = (password, null);
        return Token(account, request);
    }

    private string ChangePassword(Request request)
    {
        var change = request.Body<PasswordChange>();
        // Throws 401 for a bad token before any password is compared.
        var account = accounts.Owner(change.Token);
        if (change.OldPassword != account.Password)
            throw new Refusal(403, """{"message":"Invalid username/password"}""");
        // Past this check the new password can't be null. Storing it also drops a pending reset.
        if (!IsGood(change.NewPassword, ShortestChangedPassword))
            throw new Refusal(400, """{"message":"The password is too simple."}""");

        (account.Password, account.NewPassword) = (change.NewPassword!, null);
        return "";
    }

    /// <summary>Whoever asks never learns whether the account exists.</summary>
    private string ResetPassword(Request request)
    {
        if (accounts.ByName(request.Query("username")) is { } account)
        {
            // The upper bound is exclusive, so six digits always follow, as in "reset123456". That
            // has letters and digits enough for IsGood. Another reset overwrites a pending one,
            // while Password stays untouched until LogIn.
            account.NewPassword = $"reset{Random.Shared.Next(100_000, 1_000_000)}";
            mail.Send(account.Email, $"Your new password is {account.NewPassword}. Until you use it, the old one stays valid.");
        }
        return "";
    }

    private string SetMarketing(Request request)
    {
        var account = request.Player;
        // The account comes from the login, and the query must name the same one.
        if (request.Query("accountID") != account.ID)
            throw new Refusal(403, "The token belongs to another account.");
        // Only the exact text "True" counts as consent. "true" or a missing value is stored as
        // false, which differs from null, the state before the player was asked.
        account.WantsMarketing = request.Query("receiveMarketingEmails") == bool.TrueString;
        return "";
    }

    private string Invite(Request request)
    {
        var invitation = request.Body<Invitation>();
        var sender = accounts.Owner(invitation.From);
        mail.Send(invitation.To ?? "", $"{sender.FullName} invites you to a game of {invitation.Client}.");
        return "";
    }

    /// <summary>
    /// The signature covers the time and the address as well, so the client must return the token
    /// unchanged for Owner to accept it. It holds until EndLogins replaces the key.
    /// </summary>
    private string Token(Account account, Request request) => JSON.ToJSON(accounts.Sign(account, time.GetUtcNow(), request.Address));

    private static Refusal Invalid(string reason) => new(400, JSON.ToJSON(new Dictionary<string, string> { ["message"] = reason }));

    /// <summary>
    /// Both limits are inclusive, and only ASCII letters and digits meet the last two conditions:
    /// "abcde1" passes, "abcdef" and "123456" don't.
    /// </summary>
    private static bool IsGood(string? password, int shortest) =>
        password is not null && password.Length >= shortest && password.Length <= LongestPassword && password.Any(char.IsAsciiLetter) && password.Any(char.IsAsciiDigit);

    [GeneratedRegex(@".+@.+\..+")]
    private static partial Regex EmailAddress { get; }

    private sealed class Registration
    {
        /// <summary>
        /// The registration form sends the address under "username"; the name that others see has
        /// its own field.
        /// </summary>
        [JsonName("username")] public string? Email { get; init; }
        [JsonName("password")] public string? Password { get; init; }
        [JsonName("ScreenName")] public string? ScreenName { get; init; }
    }

    private sealed class PasswordChange
    {
        [JsonName("token")] public PlatformToken? Token { get; init; }
        [JsonName("old_password")] public string? OldPassword { get; init; }
        [JsonName("new_password")] public string? NewPassword { get; init; }
    }

    private sealed class Invitation
    {
        [JsonName("from")] public PlatformToken? From { get; init; }
        [JsonName("to")] public string? To { get; init; }
        [JsonName("client")] public string? Client { get; init; }
    }
}
