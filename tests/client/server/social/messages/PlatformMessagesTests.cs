/*
 * Checks the text in which requests leave the client and the names that lists show for incoming
 * entries. A request becomes an envelope with the name of its type under c and its fields under v.
 */
using zyv.core.platform.json;
using zyv.core.platform.providers;
using zyv.core.platform.websocket;
using zyv.core.platform.websocket.incoming;
using zyv.core.platform.websocket.outgoing;

namespace Tests;

public sealed class PlatformMessagesTests
{
    /// <summary>
    /// A request without fields still carries an empty object under v. The spelling of the fields
    /// varies between requests, as in acctID and account_id, so each is written out in full.
    /// </summary>
    private static readonly TestCaseData[] requests =
    [
        new(new GetProfile(), """{"c":"GetProfile","v":{}}"""),
        new(new CreateInvitation("Bea+0002"), """{"c":"CreateInvitation","v":{"username":"Bea+0002"}}"""),
        new(new CreateInvitationByAccountID("bea"), """{"c":"CreateInvitationByAccountID","v":{"acctID":"bea"}}"""),
        new(new RemoveInvitation("Bea+0002", "bea"), """{"c":"RemoveInvitation","v":{"username":"Bea+0002","account_id":"bea"}}"""),
        new(new Chat("bea", "\"Hi\""), """{"c":"Chat","v":{"to":"bea","msg":"\"Hi\""}}"""),
    ];

    [TestCaseSource(nameof(requests))]
    public void Requests_travel_in_an_envelope_with_their_name(OutgoingWebSocketMessage request, string text) =>
        Assert.That(JsonHelper.SerializeApi(request), Is.EqualTo(text));

    /// <summary>
    /// The name is what stands before the plus: "+1234" leaves an empty name, a name without a plus
    /// is kept whole, and null becomes an empty string.
    /// </summary>
    [TestCase("Ada+1234", "Ada")]
    [TestCase("+1234", "")]
    [TestCase("Ada", "Ada")]
    [TestCase(null, "")]
    public void Lists_show_names_without_the_friend_code(string? username, string shown)
    {
        Assert.That(new RosterEntry { Username = username }.ScreenName, Is.EqualTo(shown));
        Assert.That(((IUserEntry)new InvitationEntry { FromUsername = username }).ScreenName, Is.EqualTo(shown));
    }
}
