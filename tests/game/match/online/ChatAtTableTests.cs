/*
 * Plays an online match through a simulated host and checks how the chat shares keys, pointer,
 * touch and gamepad with the cards, the settings and the prompts. A test usually sits down,
 * presses a button by its label, lets simulated seconds pass so that panels and messages can
 * arrive, and then reads the result from the visible words, the chat view or what the opponent's
 * seat has heard. Whether a key has slipped through to the cards is told by Game.Choice: it must
 * still be the very object noted before the typing.
 */
using marro;
using ravirorade.match.commands;
using ravirorade.vesk.data;
using Services;
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using Tricks.Matches;
using Tricks.Table;
using zyv.core.commands;
using zyv.core.input.compositeModule;
using zyv.core.ui.prompt.commands;

namespace Tests;

public sealed class ChatAtTableTests : OnlineMatchTest
{
    /// <summary>
    /// Looked up anew at each use, so it follows the view of the table that is there now, also
    /// after leaving and coming back. With no view in the scene it gives null, and the first access
    /// to a member throws.
    /// </summary>
    private static ChatView Chat => Scenes.Find<ChatView>()!;

    [Test]
    public void Keys_typed_into_the_chat_play_no_card_though_a_choice_opens_meanwhile()
    {
        SitDown();
        Press("Chat");
        Host.RunSeconds(1);
        Host.Press(Key.Right);
        EventSystem.Current!.SelectIfAllowed(Chat.messageInput);
        Host.Type("a");

        // The choice opens after the "a", in the middle of the word, so the keys that follow could
        // be taken for an answer to it.
        Game.Play(1);
        var offered = Game.Choice;
        Host.RunSeconds(2);
        Host.Press(Key.Down);
        // The first line break sends "ab", which spans the opening of the choice. The second meets
        // an empty field and must neither send nor play. The last sends " v" with its leading
        // space, so V has been a letter here and no command.
        Host.Type("b\n\n v\n");
        Host.RunSeconds(2);

        Assert.That(Game.Choice, Is.SameAs(offered));
        Assert.That(Chat.messageInput.IsEditing);
        // Each chat message heard becomes one boolean, and the whole list is compared. An empty
        // line sent by the second line break would add a third element and fail the test.
        Assert.That(Opposite.Heard.Where(message => message.Contains("GameChatAdded")).Select(message => message.Contains("\"ab\"") || message.Contains("\" v\"")), Is.EqualTo(new[] { true, true }));
    }

    /// <summary>
    /// Two devices and two gaps make four cases. Ten keys at 0.3 or 0.8 seconds keep the typing
    /// going for 3 or 8 seconds after the prompt has opened, and Space, which could press a button,
    /// is among them.
    /// </summary>
    [Test]
    public void Whoever_types_on_answers_nothing_that_opens_meanwhile([Values(With.Mouse, With.Keys)] With device, [Values(0.3f, 0.8f)] float secondsBetweenKeys)
    {
        SitDown();
        Host.SkipsAnimations = false;
        Press("Chat", device);
        Host.RunSeconds(1);
        Host.Type("Well");
        var message = new ShowMessage("disconnect.timeout");
        CommandUtil.Execute(message);
        foreach (var key in new[] { Key.Space, Key.A, Key.T, Key.Space, Key.Digit1, Key.Digit9, Key.Digit3, Key.Digit0, Key.Comma, Key.Space })
        {
            Host.RunSeconds(secondsBetweenKeys);
            Host.Press(key);
        }
        Assert.That(message.Prompt.Resolved, Is.False);

        // A full second without a key is longer than the longest gap of 0.8, and after it Enter
        // counts as an answer again.
        Host.RunSeconds(1);
        Host.Press(Key.Enter);
        Assert.That(message.Prompt.Resolved);
    }

    [Test]
    public void Whoever_unfolds_it_can_write_at_once()
    {
        SitDown();
        var offered = Game.Choice;
        Press("Chat");
        Host.RunSeconds(1);
        // Nothing selects the field first, so the letters arrive only if unfolding has done it.
        // The second line break falls into the empty field and must not play a card.
        Host.Type("Hi\n\n");
        Host.RunSeconds(1);

        Assert.That(Game.Choice, Is.SameAs(offered));
        Assert.That(Opposite.Heard, Has.Some.Contains("\"Hi\""));
    }

    [Test]
    public void The_right_stick_scrolls_its_lines_while_somebody_writes()
    {
        SitDown();
        // Enough lines to overflow the view: without that there would be nothing to scroll, and
        // the position could not go from 0 to 1.
        for (var line = 0; line < 12; line++)
            Opposite.Chat($"Line {line}");
        Press("Chat");
        Host.RunSeconds(1);
        var lines = Chat.GetBelow<ScrollView>()!;
        Assert.That(lines.VerticalPosition, Is.Zero);

        Host.Push(GamepadAxis.VerticalRight, 1);
        Host.RunSeconds(1);

        // Scrolling must not cost the field its selection, or the next letters would go elsewhere.
        Assert.That((lines.VerticalPosition, Chat.messageInput.IsSelected), Is.EqualTo((1f, true)));
    }

    /// <summary>
    /// In the pairs below, "Good eve" stands for an unfolded chat, since the draft is in sight only
    /// then, and "Back to the game" for open settings. The states run from neither, through the
    /// chat alone, to the settings alone.
    /// </summary>
    [Test]
    public void Escape_folds_it_at_once_and_only_the_next_opens_the_settings()
    {
        SitDown();
        Press("Chat");
        Host.RunSeconds(1);
        Host.Type("Good eve");

        Host.Press(Key.Escape);
        Host.RunSeconds(1);
        Assert.That((Words.Contains("Good eve"), Words.Contains("Back to the game")), Is.EqualTo((false, false)));

        Press("Chat");
        Host.RunSeconds(1);
        Assert.That(Words, Has.Some.EqualTo("Good eve"), "It waits to be finished.");

        Press("Settings");
        Host.RunSeconds(1);
        Host.Press(Key.Escape);
        Host.RunSeconds(1);
        Assert.That((Words.Contains("Good eve"), Words.Contains("Back to the game")), Is.EqualTo((true, false)), "It closes the settings alone.");

        // This folds the chat by its button, so that no panel is left to take the next Escape and
        // it reaches the settings.
        Press("Close");
        Host.RunSeconds(1);
        Host.Press(Key.Escape);
        Host.RunSeconds(1);
        Assert.That((Words.Contains("Good eve"), Words.Contains("Back to the game")), Is.EqualTo((false, true)));
    }

    [Test]
    public void Escape_closes_a_large_view_before_it()
    {
        SitDown();
        Press("Chat");
        Host.RunSeconds(1);
        // Tab takes the selection out of the message field. While it is there, V would be written
        // as a letter instead of enlarging a card.
        Host.Press(Key.Tab);
        Host.Press(Key.Down);
        Host.Press(Key.V);
        Assert.That(Scenes.Find<LargeCard>(), Is.Not.Null);

        Host.Press(Key.Escape);
        Host.RunSeconds(1);
        // The cast gives the null a type, without which the tuple would not compile.
        Assert.That((Scenes.Find<LargeCard>(), Words.Contains("Write a message")), Is.EqualTo(((LargeCard?)null, true)));

        Host.Press(Key.Escape);
        Host.RunSeconds(1);
        Assert.That((Words.Contains("Write a message"), Words.Contains("Back to the game")), Is.EqualTo((false, false)));
    }

    /// <summary>
    /// Home leaves the caret in front of the draft, and Control with A selects all of it. If that
    /// outlasted the folding, "ning" would give "ningGood eve" in the first case and replace the
    /// draft in the second.
    /// </summary>
    [TestCase(Key.Home)]
    [TestCase(Key.Control, Key.A)]
    public void Half_a_line_is_finished_at_its_end(params Key[] before)
    {
        SitDown();
        Press("Chat");
        Host.RunSeconds(1);
        Host.Type("Good eve");
        Host.Press(before);
        Host.Press(Key.Escape);
        Host.RunSeconds(1);
        Press("Chat");
        Host.RunSeconds(1);
        Host.Type("ning\n");
        Host.RunUntil(() => Words.Contains("Good evening"));
    }

    /// <summary>
    /// Two panels, two devices, two keys and both turns make sixteen cases. The first key may only
    /// bring the selection to a card in hand, even if it is Enter.
    /// </summary>
    [Test]
    public void Whoever_closes_a_panel_by_pointer_is_at_the_cards_with_the_next_key(
        [Values("Chat", "Settings")] string panel, [Values(With.Mouse, With.Keys)] With device, [Values(Key.Right, Key.Enter)] Key key, [Values] bool isOwnTurn)
    {
        SitDown();
        if (!isOwnTurn)
        {
            // With the opponent gone nobody answers her card, so the turn stays away from her for
            // the rest of the test.
            Opposite.Leave();
            Game.Answer(Game.Playable[0]);
            Host.RunSeconds(1);
        }
        Press(panel, device);
        Host.RunSeconds(1);
        if (panel == "Chat")
            Host.Type("Good eve");
        Press(panel == "Chat" ? "Close" : "Back to the game");
        Host.RunSeconds(1);

        Host.Press(key);
        Assert.That(Selected?.Get<CardControl>(), Is.Not.Null.And.Property("IsInHand").True);
        Host.Press(Key.Enter);
        Host.RunSeconds(1);
        // Had the button kept the selection, Enter would have pressed it again and one of the
        // panels would be open now.
        Assert.That(Words, Has.None.EqualTo("Good eve").And.None.EqualTo("Back to the game"));
    }

    [Test]
    public void Whoever_presses_its_button_to_send_goes_on_writing([Values(With.Mouse, With.Keys, With.Touch)] With device)
    {
        SitDown();
        Host.Press(Key.Right);
        var offered = Game.Choice;
        Press("Chat");
        Host.RunSeconds(1);
        Host.Type("Hi");
        // Pressing the button draws the selection away from the field. The next text is typed
        // without a click, so it arrives only if the field has got the selection back.
        Press("Send", device);
        Host.RunSeconds(1);
        Host.Type("Good evening\n\n");
        Host.RunSeconds(1);
        Assert.That(Game.Choice, Is.SameAs(offered));
        Assert.That(Opposite.Heard, Has.Some.Contains("\"Hi\"").And.Some.Contains("\"Good evening\""));
    }

    [Test]
    public void Tab_leads_from_its_field_to_its_buttons_though_a_pointer_was_used()
    {
        SitDown();
        Host.Press(Key.Right);
        Press("Chat");
        Host.RunSeconds(1);
        // The click makes the pointer the device last used, and Tab must still move the selection
        // as it does for somebody who only has keys.
        Host.Click(Chat.messageInput.gameObject);
        Host.Type("Hi");
        Host.Press(Key.Tab);
        Host.RunSeconds(1);
        Assert.That(Selected, Is.SameAs(Control("Close").gameObject));
    }

    [Test]
    public void It_is_folded_at_first_and_marks_what_the_opponent_says()
    {
        SitDown();
        Host.RunSeconds(1);
        Assert.That((Words.Contains("Write a message"), Chat.notificationPip!.IsActive), Is.EqualTo((false, false)));

        Opposite.Chat("Good evening!");
        Host.RunUntil(() => Chat.notificationPip!.IsActive);
        Press("Chat");
        Host.RunSeconds(1);
        Assert.That(Words, Has.Some.EqualTo("Good evening!"));
        Assert.That(Chat.notificationPip!.IsActive, Is.False);
    }

    /// <summary>
    /// What has been read must be remembered beyond the table, and for each login by itself. The
    /// test leaves and returns three times: with unread lines, with all read, and as the other
    /// player.
    /// </summary>
    [Test]
    public void Who_comes_back_finds_what_was_said_marked_until_it_is_read()
    {
        SitDown();
        Opposite.Chat("Good evening!");
        Game.Leave();
        Opposite.Chat("Where are you?");
        ComeBack();
        Assert.That(Chat.notificationPip!.IsActive);
        Press("Chat");
        Host.RunSeconds(1);
        Assert.That(Words.Where(word => word is "Good evening!" or "Where are you?"), Is.EqualTo(new[] { "Good evening!", "Where are you?" }));
        Host.Type("Here I am!\n");
        Host.RunSeconds(1);

        Game.Leave();
        ComeBack();
        // Four children are the three messages said so far and the prototype, which sits under the
        // same parent. A message restored twice would raise the count.
        Assert.That((Chat.messagePrototype.transform.Parent!.Children.Count, Chat.notificationPip!.IsActive), Is.EqualTo((4, false)));

        // The opponent may play at the same device.
        Game.Leave();
        Mira.LogIn(Services.TokenOf(Bobby.Account));
        ComeBack();
        Assert.That(Chat.notificationPip!.IsActive);

        void ComeBack()
        {
            // Session.GameID must outlast Game.Leave, since the way back to the same match is
            // taken from it. The seat goes to whoever is logged in at that moment.
            Game.Run(new ZOVPlayTurnCommand(Session.GameID!, 0, ZOVMatchTypes.CasualType));
            Host.RunSeconds(1);
        }
    }

    [Test]
    public void What_is_said_while_the_connection_is_broken_is_in_sight_and_goes_with_the_next()
    {
        SitDown();
        Press("Chat");
        Host.RunSeconds(1);
        Host.Type("Good evening!\n");
        Host.RunUntil(() => Words.Contains("Good evening!"));
        Assert.That(Words, Has.None.EqualTo("Sending…"));
        // Both faults are laid on the match service in turn. Until Mend lifts them, lines that are
        // sent stay on the screen marked "Sending…".
        Services.Break(Fault.Cut, "match");
        Services.Break(Fault.Refusing, "match");
        Host.RunSeconds(1);
        Host.Type("Hello?\nIt is so quiet here that I can hear the clock.\n");
        Host.RunSeconds(3);
        // The field is empty although nothing has gone out, and each of the two lines carries its
        // own mark.
        Assert.That((Chat.messageInput.Text, Words.Contains("Hello?"), Words.Count(static words => words == "Sending…")), Is.EqualTo(("", true, 2)));
        Assert.That(Proofreader.Faults(), Is.Empty);
        Pictures.Keep("chat-broken", Host);

        Services.Mend();
        Host.RunUntil(() => !Words.Contains("Sending…"));
        Host.RunSeconds(1);
        // Exactly one: the line must be neither lost nor sent twice when the connection is
        // renewed.
        Assert.That((Words.Contains("Hello?"), Opposite.Heard.Count(static message => message.Contains("\"Hello?\""))), Is.EqualTo((true, 1)));
    }

    [Test]
    public void A_match_on_this_device_has_none()
    {
        Start();
        Game.Start(Tricks.Solo.Setups.Solo());
        Host.RunSeconds(1);
        // The view itself is still found in the scene. Its panel is what must be inactive.
        Assert.That(Chat.chatPanel.gameObject.IsActive, Is.False);
    }
}
