using System.Security.Cryptography;
using System.Text;
using zyv.core.platform.authentication;
using zyv.core.platform.data;

namespace Services;

/// <summary>All players, and the key that their tokens are signed with.</summary>
internal sealed class AccountBook
{
    private const int FirstScreenNameID = 1001;

    private readonly List<Account> accounts = [];
    private byte[] key = NewKey();

    public Account Add(string email, string password, string screenName)
    {
        var number = $"{FirstScreenNameID + accounts.Count}";
        var account = new Account
        {
            // Whoever registers again when the services have been started anew keeps the progress on their device.
            ID = new Guid(MD5.HashData(Encoding.UTF8.GetBytes(number + email))).ToString(),
            Email = email,
            Password = password,
            ScreenName = screenName,
            ScreenNameID = number,
        };
        accounts.Add(account);
        return account;
    }

    /// <summary>No token that was signed before is valid any more.</summary>
    public void EndLogins() => key = NewKey();

    public Account? ByID(string? id) => accounts.Find(account => account.ID == id);

    /// <param name="name">An e-mail address, or a full name such as "Ada+1001".</param>
    public Account? ByName(string? name) => accounts.Find(account =>
        account.Email.Equals(name, StringComparison.OrdinalIgnoreCase) || account.FullName.Equals(name, StringComparison.OrdinalIgnoreCase));

    public PlatformToken Sign(Account account, DateTimeOffset now, string address)
    {
        var token = new PlatformToken
        {
            AccountID = account.ID,
            Username = account.Email,
            Timestamp = now.ToUnixTimeMilliseconds(),
            IPAddress = address,
            Attributes = new PlatformAttributes
            {
                ClientAttributes = new() { ["ScreenName"] = account.ScreenName, ["ScreenNameID"] = account.ScreenNameID },
            },
        };
        token.Signature = SignatureOf(token);
        return token;
    }

    /// <exception cref="Refusal">The token is missing, was changed, or was signed by somebody else.</exception>
    public Account Owner(PlatformToken? token) =>
        token?.Signature is { } signature && CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(signature), Encoding.UTF8.GetBytes(SignatureOf(token)))
            && ByID(token.AccountID) is { } owner
            ? owner
            : throw new Refusal(401, "The token is not valid.");

    private static byte[] NewKey() => RandomNumberGenerator.GetBytes(32);

    private string SignatureOf(PlatformToken token)
    {
        var attributes = token.Attributes?.ClientAttributes?.Select(each => $"{each.Key}={each.Value}") ?? [];
        var text = string.Join('\n', [token.AccountID, token.Username, $"{token.Timestamp}", token.IPAddress, .. attributes]);
        return Convert.ToBase64String(HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(text)));
    }
}
