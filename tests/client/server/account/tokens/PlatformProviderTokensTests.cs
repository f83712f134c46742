/*
 * Gets platform tokens for players, guests and phone users through the callback methods of
 * PlatformProvider. Take stores the result in answer, for which the tests run the host. The token
 * is static while the friends belong to the provider, so a login has to treat both rightly.
 */
using zyv.core.platform.auth;
using zyv.core.platform.providers;
using zyv.core.platform.websocket.incoming;

#pragma warning disable CS0618 // They are older ways, but they are there.

namespace Tests;

public sealed class PlatformProviderTokensTests : AccountServiceTest
{
    private PlatformProvider provider = null!;
    private (ApiStatus Status, string? Reason)? answer;

    [SetUp]
    public void MakeProvider()
    {
        provider = Managers.Add(new PlatformProvider());
        // This one friend is what the login keeps or drops: a count of 1 or 0.
        provider.Friends.AddFriend(new RosterEntry { AccountID = "bob" });
        answer = null;
    }

    /// <summary>
    /// Ann is logged in before. Asking for Eve drops the friends although the answer names Ann, so
    /// the name asked for decides. The refusal removes the token but keeps the friends.
    /// </summary>
    [TestCase("ann@example.org", 200, Token, ApiStatus.Success, 1)]
    [TestCase("eve@example.org", 200, Token, ApiStatus.Success, 0)]
    [TestCase("ann@example.org", 403, "Account is banned.", ApiStatus.Forbidden, 1)]
    public void A_login_keeps_the_friends_of_the_same_player_and_a_refusal_logs_out(string username, int status, string body, ApiStatus code, int friends)
    {
        var token = LogIn();
        var server = ServeAnswer(status, body);

        provider.GetToken(server.Url, username, Password, Take);
        Host.RunUntil(() => answer is not null);

        Assert.That((answer!.Value.Status, PlatformProvider.Token is null, provider.Friends.All.Count), Is.EqualTo((code, code != ApiStatus.Success, friends)));
        // A success must bring a new object even for the same player; after the refusal the token
        // is null.
        Assert.That(PlatformProvider.Token, Is.Not.SameAs(token));
    }

    [Test]
    public void Guests_are_known_by_their_device_and_players_of_a_phone_by_its_games_service()
    {
        var server = ServeAnswer(200, Token);

        provider.GetGuestToken(server.Url, "device 7", Take);
        Host.RunUntil(() => answer is not null);
        // Without a callback there is no answer to wait for, so the next line waits for the second
        // visit.
        provider.GetGooglePlayToken(server.Url, "id", "ticket", "Ann", "device 7", callback: null);
        Host.RunUntil(() => server.Visits.Count == 2);

        Assert.That(server.Visits.Select(visit => visit.Body), Is.EqualTo(new[]
        {
            "uniqueID=device%207&format=json", "gpID=id&gpTicket=ticket&gpName=Ann&uniqueID=device%207&format=json",
        }));
    }

    private void Take(ApiStatus status, AuthResponseError? error) => answer = (status, error?.LocKey);
}
