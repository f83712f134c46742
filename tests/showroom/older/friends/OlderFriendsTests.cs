/*
 * Plays through the friends screens of the older menus: adding, challenging and removing a friend,
 * scrolling the list, the invitation badge, invitations by mail, and names that look like markup.
 * The tests log Mirabelle in, set up friends either through Bobby's own actions or directly with
 * Mira.Knows, then act on the screen. They check the words shown and what the services recorded.
 * Tests that provoke a failure take the logged errors at the end.
 */
using Services;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Older;
using vorn.src.leaderboards;
using vorn.src.menus;
using vorn.src.menus.friendList;
using zyv.core;

namespace Tests;

public sealed class OlderFriendsTests : OlderOnlineTest
{
    [Test]
    public void Somebody_is_invited_becomes_a_friend_and_is_challenged([Values(With.Mouse, With.Keys)] With device)
    {
        LogIn();
        Press("friends", device);
        AwaitScreen<FriendListMenu>();
        Press("Add a friend", device);
        AwaitScreen<AddFriendDialog>();
        // The closing line break submits the name, so no button has to be pressed.
        Host.Type("Bobby+1002\n");
        Read<OkDialog>("on its way");
        AwaitScreen<AddFriendDialog>();
        Host.Press(Key.Escape);
        AwaitScreen<FriendListMenu>();
        Assert.That(Words, Does.Contain("Bobby hasn't answered yet"));

        // Until Bobby accepts, his row only says that he hasn't answered; the button that asks for
        // a game is pressed after that.
        Bobby.Accept(Mirabelle);
        Press("Ask for a game", device);
        AwaitScreen<CreateFriendGame>();
        Assert.That(Words, Is.SupersetOf(["Mirabelle+1001", "Bobby"]));
        Press("Ask for a game", device);
        // The service is asked rather than the screen, because this screen stays open when the
        // game begins.
        Game.RunUntil(() => Services.IsPlaying(Bobby.Account));

        // The game has begun, but not here.
        Press("Not now", device);
        AwaitScreen<FriendListMenu>();
        Press("Remove", device);
        AwaitScreen<RemoveFriendConfirmation>();
        Assert.That(Words, Does.Contain("Remove Bobby?"));
        Press("Remove", device);
        AwaitScreen<FriendListMenu>();
        Assert.That(Words, Does.Contain("Better with friends").And.Not.Contain("Bobby"));
        Host.Press(Key.Escape);
        AwaitScreen<GameSelectMenu>();
    }

    [Test]
    public void A_list_that_is_let_go_comes_to_rest_with_a_whole_row_at_the_top()
    {
        LogIn();
        Mira.Knows([.. Enumerable.Range(1, 12).Select(number => Mira.Friend($"Player {number:00}"))]);
        Show<FriendListMenu>();
        // Sorting by position among the siblings makes rows[0] the top row, whatever order the
        // search returns.
        var rows = Scenes.FindAll<FriendItem>().OrderBy(row => row.transform.Index).ToList();
        // Taken before the drag, since it is both the grip point and the reference for how far the
        // row has moved.
        var start = OnScreen.CentreOf(rows[4].gameObject);
        Host.Drag(start, start + new Vector2(0, 90));
        Host.RunSeconds(1);

        // The distance between two neighbouring rows is one step. Row 4 must end one step above
        // its start, within 1 unit, although the pointer moved it by 90.
        var step = OnScreen.CentreOf(rows[0].gameObject).Y - OnScreen.CentreOf(rows[1].gameObject).Y;
        Assert.That(OnScreen.CentreOf(rows[4].gameObject).Y - start.Y, Is.EqualTo(step).Within(1));
    }

    [Test]
    public void A_badge_counts_who_waits_for_an_answer_as_long_as_the_service_is_there()
    {
        LogIn();
        // The badge is inactive while nobody waits, so the search has to include inactive objects.
        var badge = Finder.FindOrThrow<GameSelectMenu>().gameObject.GetBelow<InvitationsCount>(includeInactive: true)!;
        Assert.That(badge.gameObject.IsActive, Is.False);
        Bobby.Invite("Mirabelle+1001");
        Game.RunUntil(() => badge.gameObject.IsActive);
        Assert.That(badge.count.Text, Is.EqualTo("1"));

        // Only the social service is cut. The badge must vanish although Bobby's invitation still
        // stands, and return after mending without a new one.
        Services.Break(Fault.Cut, "social");
        Game.RunUntil(() => !badge.gameObject.IsActive);
        Services.Mend();
        Game.RunUntil(() => badge.gameObject.IsActive);
        Bobby.Withdraw(Mirabelle);
        Game.RunUntil(() => !badge.gameObject.IsActive);
        Game.TakeErrors();
    }

    [Test]
    public void A_friend_without_the_game_gets_a_mail()
    {
        LogIn();
        // The friend is marked as not having the game, which is why the list offers an invitation
        // to it.
        Mira.Knows([Mira.Friend("Bastian", playsThisGame: false)]);
        Show<FriendListMenu>();
        Press("Invite to the game");
        AwaitScreen<OkDialog>();
        Assert.That(Words, Does.Contain("Done"));
        Read<OkDialog>("will get an e-mail");

        // This second way opens the confirmation directly for Bobby's account, so the mail is sent
        // only after "Invite" is pressed.
        Showing[^1].Goto(Finder.FindOrThrow<InviteToGameConfirmation>().ForAccount(Bobby.Account.ID));
        AwaitScreen<InviteToGameConfirmation>();
        Press("Invite");
        AwaitScreen<OkDialog>();
        Assert.That(Words, Does.Contain("Done"));
        Read<OkDialog>("will get an e-mail");
        AwaitScreen<FriendListMenu>();
        // One mail comes from the button in the list and one from the confirmation, and both must
        // name the sender with her number.
        Assert.That(Services.Mails, Has.Count.EqualTo(2).And.All.Contains("Mirabelle+1001 invites you"));
    }

    /// <summary>
    /// The refusal may come as bare text or as JSON with an "error" field. Both must read the same
    /// to the player, without braces or quotes.
    /// </summary>
    [TestCase("Bobby would rather get no mail.")]
    [TestCase("""{"error":"Bobby would rather get no mail."}""")]
    public void A_friend_who_may_not_be_written_to_gets_no_mail_and_the_player_reads_why(string answer)
    {
        LogIn();
        Show<FriendListMenu>();
        Services.Refuse("sendinvitationemail", 403, answer);
        Showing[^1].Goto(Finder.FindOrThrow<InviteToGameConfirmation>().ForAccount(Bobby.Account.ID));
        AwaitScreen<InviteToGameConfirmation>();
        Press("Invite");
        Read<ErrorDialog>("Bobby would rather get no mail.");
        Game.TakeErrors();
    }

    [Test]
    public void What_players_call_themselves_is_never_markup()
    {
        const string boldIda = "<b>Ida</b>";
        LogIn(() =>
        {
            // Two accounts share the screen name, so each gets a fresh address to keep them apart.
            foreach (var name in new[] { boldIda, boldIda })
                Services.AddScore(Services.AddAccount($"{Guid.NewGuid()}@example.org", "clockwork1", name), 50);
        });
        var ida = Mira.Friend(boldIda);
        Mira.Knows([ida], Mira.From(boldIda), Mira.To(boldIda));
        // Three, because the same name appears as a friend, as one who asked and as one who was
        // asked.
        AssertThatNamesAreRead(Show<FriendListMenu>(), 3);
        Finder.FindOrThrow<RemoveFriendConfirmation>().ForAccount(ida.AccountID!);
        AssertThatNamesAreRead(Show<RemoveFriendConfirmation>(), 1);
        Finder.FindOrThrow<CreateFriendGame>().Init([ida, null, null]);
        AssertThatNamesAreRead(Show<CreateFriendGame>(), 1);
        AssertThatNamesAreRead(Show<LeaderboardDialogRenderer>(), 2);
        AssertThatNamesAreRead(Show<VantleLeaderboardDialogRenderer>(), 4);

        // A raw label shows its text literally and must hold the name unchanged; a label that
        // reads markup must hold the escaped form. An unescaped name in a markup label isn't
        // counted, so the total falls short and the test fails.
        static void AssertThatNamesAreRead(DialogRenderer screen, int times) => Assert.That(
            screen.gameObject.GetAllBelow<Label>().Count(label => label.Text.Contains(label.IsRaw ? boldIda : Markup.Escape(boldIda))), Is.EqualTo(times), screen.Name);
    }
}
