/*
 * Checks what the friends list shows and how it is used, without a friends service: the test
 * itself hands the player's friends and invitations to the game's own rosters and reads the result
 * from the screen. Open starts the game, logs Mira in, fills the rosters and opens the list; Tell
 * changes a roster while the list is open. The texts that are compared come from FriendsOnScreen,
 * and the entries from Mira's helpers.
 */
using ravirorade.menus.prompts;
using Stage;
using Stage.Drawing;
using Stage.UI;
using tricks.menus.prompts;
using zyv.core.commands;
using zyv.core.platform.websocket.incoming;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;
using static Tests.FriendsOnScreen;
using static Tests.Mira;

namespace Tests;

public sealed class FriendsListTests : WholeGameTest
{
    [Test]
    public void The_open_list_and_the_chosen_friend_follow_what_the_service_says()
    {
        // The names are given out of order on purpose. Received invitations come first, then those
        // she sent, and within these and the groups of friends the names are sorted, hence Emil
        // Zoe before Cora Dora.
        Open([Friend("Bo", isOnline: true), Friend("Ada", isOnline: true), Friend("Cleo")], From("Zoe"), To("Dora"), From("Emil"), To("Cora"));
        Assert.That(Groups, Is.EqualTo("Invitations 4: Emil Zoe Cora Dora, Online 2: Ada Bo, Offline 1: Cleo"));
        Assert.That((RowOf("Emil"), RowOf("Dora"), RowOf("Cleo")), Is.EqualTo(("Emil wants to be your friend", "Dora hasn't answered yet", "Cleo")));

        Press("Bo");
        Assert.That(Card, Is.EqualTo("Bo Online Ask for a game Remove from friends"));

        // This entry has the same account but isn't online, so it replaces the known one: Bo moves
        // from Online to Offline, and the open card follows.
        Tell(() => Service.Friends.AddFriend(Friend("Bo")));
        Assert.That(Groups, Does.EndWith("Online 1: Ada, Offline 2: Bo Cleo"));
        Assert.That(Card, Is.EqualTo("Bo Offline Ask for a game Remove from friends"));

        Tell(() => Service.Friends.RemoveFriend(new RosterRemoval { AccountID = Friend("Bo").AccountID }));
        Assert.That(Card, Does.Not.Contain("Bo"));
    }

    [Test]
    public void Somebody_whose_account_cannot_be_read_hides_nobody_else()
    {
        // The other helpers make account IDs from GUIDs; "bo" and "emil" are none. Their entries
        // are left out and don't count in the headings, while Ada and Zoe still show.
        var (friend, asking) = (Friend("Bo"), From("Emil"));
        (friend.AccountID, asking.From) = ("bo", "emil");
        Open([friend, Friend("Ada")], asking, From("Zoe"));
        Assert.That(Groups, Is.EqualTo("Invitations 1: Zoe, Online 0, Offline 1: Ada"));
    }

    /// <summary>
    /// The words after the name are the buttons that must be there. For Bo, who asks, and Cleo, who
    /// is asked, the list is empty, so neither button may appear.
    /// </summary>
    [TestCase("Ada", "Ask for a game", "Remove from friends")]
    [TestCase("Bo")]
    [TestCase("Cleo")]
    public void Only_friends_can_be_challenged_or_removed_with_or_without_the_game(string chosen, params string[] usable)
    {
        Open([Friend("Ada", playsThisGame: false)], From("Bo"), To("Cleo"));
        Press(chosen);
        Host.RunFrames(2);
        Assert.That(OnScreen.Controls.Select(control => control.GetBelow<Label>()?.Text).Intersect(["Ask for a game", "Remove from friends"]), Is.EquivalentTo(usable));
    }

    [Test]
    public void A_name_with_markup_shows_as_its_player_wrote_it()
    {
        Open([Friend("<b>Ada")]);
        Press("<b>Ada");
        // Two labels carry the name once the friend is chosen, and both must show it raw, or the
        // tag would turn it bold.
        Assert.That(Scenes.FindAll<Label>().FindAll(label => label.Text.Contains("Ada")).Select(label => label.IsRaw), Is.EqualTo([true, true]));

        Press("Remove from friends");
        Await<ConfirmOrDenyPrompt>();
        // In a sentence that has markup of its own the name can't be raw, so its opening bracket
        // is escaped instead.
        Assert.That(Words, Does.Contain("Remove <lt>b>Ada?"));

        Press("Keep");
        Await<FriendsListPrompt>();
        Press("<b>Ada");
        Press("Ask for a game");
        Await<TricksConfigureFriendGamePrompt>();
        Assert.That(Words, Does.Contain("Start a game with <lt>b>Ada"));
    }

    [Test]
    public void Whoever_removes_a_friend_neednt_wait_before_the_yes()
    {
        Open([Friend("Ada")]);
        Press("Ada");
        // Animations are switched on only now, since the test is about pressing yes while the
        // question may still be moving in.
        Host.SkipsAnimations = false;
        Host.RunSeconds(1);
        Press("Remove from friends");
        Game.RunUntil(() => Prompts.OfType<ConfirmOrDenyPrompt>().Any() && Words.Contains("Remove"));
        var question = Prompts.OfType<ConfirmOrDenyPrompt>().Single();
        // Clicks the button directly and looks at once, without running frames between, so a yes
        // that is only taken later would fail.
        Host.Click(Scenes.FindAll<Selectable>().Called("Remove")!.gameObject);
        Assert.That(question.Resolved);
    }

    [Test]
    public void The_list_is_found_again_where_it_was_left_for_a_step_and_at_its_top_when_opened_anew()
    {
        // Sixty friends make the list long enough to scroll; the two-digit numbers keep them in
        // order.
        Open([.. Enumerable.Range(10, 60).Select(number => Friend($"Ada {number}"))]);
        List.VerticalPosition = 0.4f;
        Press("Add a friend");
        Await<AddFriendPrompt>();
        Press("close");
        Await<FriendsListPrompt>();
        Host.RunFrames(3);
        Assert.That(List.VerticalPosition, Is.EqualTo(0.4f).Within(0.01f));

        // Closing the list itself forgets the place, unlike the step to another prompt and back
        // above; 1 is the top.
        Press("close");
        Press("Friends");
        Await<FriendsListPrompt>();
        Assert.That(List.VerticalPosition, Is.EqualTo(1));
    }

    [Test]
    public void It_makes_way_for_a_message_and_does_not_come_back()
    {
        Open([Friend("Ada")]);
        // Opened by command, as a message from elsewhere in the game would be, and not by a button
        // of the list.
        CommandUtil.Execute(new DisplayGenericPrompt(ModalScopes.Find().Modal, new FlavoredDismissablePrompt("error", title: null)));
        Await<FlavoredDismissablePrompt>();
        Press("OK");
        Await<LandingPrompt>();
        Host.RunSeconds(1);
        // Only the landing prompt is left after a second, so the list hasn't come back late.
        Assert.That(Prompts, Has.Count.EqualTo(1));
    }

    /// <summary>
    /// Runs the same way with keys and with a gamepad, from the row to the stepper and back to the
    /// list.
    /// </summary>
    [TestCase(With.Keys)]
    [TestCase(With.Gamepad)]
    public void Without_a_pointer_a_friend_is_chosen_and_challenged_to_a_long_game(With device)
    {
        Open([Friend("Ada", isOnline: true), Friend("Bo")], From("Emil"));
        Press("Bo", device);
        Press("Ask for a game", device);
        Press("Stepper", device);
        Assert.That(Words, Does.Contain("Long"));

        Press("Not now", device);
        Await<FriendsListPrompt>();
    }

    /// <summary>
    /// The order matters: Knows reads the token that LogIn sets, and the rosters are filled before
    /// the list opens.
    /// </summary>
    private void Open(RosterEntry[] friends, params InvitationEntry[] invitations)
    {
        Start();
        LogIn();
        Knows(friends, invitations);
        Press("Friends");
        Await<FriendsListPrompt>();
        Host.RunFrames(2);
    }

    /// <summary>
    /// The list follows a change only in later frames, so two are run before anything is read.
    /// </summary>
    private void Tell(Action change)
    {
        change();
        Host.RunFrames(2);
    }
}
