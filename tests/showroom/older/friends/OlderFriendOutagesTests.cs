/*
 * Sends each request of the friend and ranking screens while its service is broken, and checks
 * that one message follows and a usable screen remains. Requests describes each case, and the test
 * crosses them with every Fault. It logs in first, breaks the endpoint, sends the request, reads
 * the message and then looks at what is showing. Ask carries out the requests that are made by
 * buttons.
 */
using Services;
using Stage.Drawing;
using vorn.src.leaderboards;
using vorn.src.menus;
using vorn.src.menus.friendList;

namespace Tests;

/// <summary>All that the older screens for friends and rankings ask of the services, while these are slow, refuse, break off or answer with somebody's web page.</summary>
public sealed class OlderFriendOutagesTests : OlderOnlineTest
{
    /// <summary>
    /// LeadsTo is the screen left after the message. A failed invitation or challenge stays on its
    /// form, so that it can be tried again, while accepting, declining and removing end on the
    /// friend list.
    /// </summary>
    private static readonly Dictionary<string, Request> Requests = new()
    {
        ["add"] = new("social", "invitation may not have got through", test => test.Ask<FriendListMenu>("Add a friend", type: "bobby@example.org\n"), typeof(AddFriendDialog)),
        ["accept"] = new("social", "answer may not have got through", test => test.Ask<FriendListMenu>("Accept"), typeof(FriendListMenu), test => test.Bobby.Invite("Mirabelle+1001")),
        ["decline"] = new("social", "answer may not have got through", test => test.Ask<FriendListMenu>("Decline"), typeof(FriendListMenu), test => test.Bobby.Invite("Mirabelle+1001")),
        ["remove"] = new("social", "still on the list", test => test.Ask<FriendListMenu>("Remove", "Remove"), typeof(FriendListMenu), Befriend),
        ["challenge"] = new("startfriendgame", "can't be opened", test => test.Ask<FriendListMenu>("Ask for a game", "Ask for a game"), typeof(CreateFriendGame), Befriend),
        ["mail"] = new("sendinvitationemail", "can't be invited just now", test => test.Show<FriendListMenu>().InviteToGame(test.Bobby.Account.ID), typeof(FriendListMenu)),
        ["asked mail"] = new("sendinvitationemail", "can't be invited just now", test => test.Ask<InviteToGameConfirmation>("Invite"), typeof(FriendListMenu)),
        ["rankings"] = new("scores", "can't be reached right now", static _ => DialogRenderer.Top!.Goto<VantleLeaderboardDialogRenderer>(), typeof(GameSelectMenu)),
    };

    /// <summary>
    /// The test takes names and not requests, because a public method can't have the private
    /// Request as a parameter type.
    /// </summary>
    private static IEnumerable<string> Names => Requests.Keys;

    [Test]
    public void Each_ends_in_one_message_and_on_a_screen_that_works([ValueSource(nameof(Names))] string name, [Values] Fault fault)
    {
        var request = Requests[name];
        // Before runs inside LogIn, ahead of the login, so invitations and friendships exist when
        // Mira comes in. The service is broken only afterwards, so that neither step suffers from
        // the fault.
        LogIn(() => request.Before?.Invoke(this));
        Services.Break(fault, request.Endpoint);
        request.Send(this);

        Read(request.Message);
        // Read has closed the message. A second one that comes within this minute would be one
        // more visible screen and fail the comparison below.
        Host.RunSeconds(60);
        Assert.That(Showing.Select(screen => screen.GetType()), Is.EqualTo([request.LeadsTo]));
        Assert.That(OnScreen.Controls, Is.Not.Empty, "neither shield nor spinner");
        Game.TakeErrors();
    }

    private static void Befriend(OlderFriendOutagesTests test) => test.Services.Befriend(test.Mirabelle, test.Bobby.Account);

    /// <summary>
    /// Opens the screen, presses one or two buttons and types if there is something to type. The
    /// line break at the end of the typed address sends the form.
    /// </summary>
    private void Ask<TScreen>(string first, string? second = null, string type = "") where TScreen : DialogRenderer
    {
        Show<TScreen>();
        Press(first);
        if (second is not null)
        {
            // Waits for exactly one visible screen of another type. "Remove" is both on the list
            // and in its confirmation, so without this wait the second press could hit the list
            // again.
            Game.RunUntil(() => Showing is [not TScreen] && !IsInputBlocked);
            Press(second);
        }
        if (type != "")
        {
            AwaitScreen<AddFriendDialog>();
            Host.Type(type);
        }
    }

    private sealed record Request(string Endpoint, string Message, Action<OlderFriendOutagesTests> Send, Type LeadsTo, Action<OlderFriendOutagesTests>? Before = null);
}
