/*
 * Takes an online table's connection away and checks that the player gets to a new table with the
 * same cards on offer, or to the menu if she would rather leave. Lose and FallSilent note the
 * table and the cards offered before they break anything, and AwaitNewTable compares with what
 * they noted. The order is therefore SitDown, a loss, usually a repair, then the wait. How long
 * the loss lasts decides whether only the curtain is seen or the question with "Back to the table"
 * as well.
 */
using ravirorade.match.commands;
using ravirorade.settings;
using Services;
using Stage;
using Stage.Drawing;
using Tricks.Matches;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>An online table that has lost touch for longer than it takes to renew a connection stays until there is a way back, or the player leaves.</summary>
public sealed class LostTableTests : OnlineMatchTest
{
    /// <summary>
    /// Compared by reference: the table she returns to is another object, though the match is the
    /// same.
    /// </summary>
    private VeskOnlineMatch lost = null!;
    /// <summary>
    /// A list of its own, since the choice it is taken from goes away with the connection.
    /// </summary>
    private List<EntityID> offered = null!;

    [TestCase(17, false)]
    [TestCase(50, true)]
    public void Services_that_are_being_restarted_cost_no_table(int seconds, bool isAsked)
    {
        SitDown();
        Lose(Fault.Refusing);
        Host.RunSeconds(seconds);
        Assert.That(Words.Contains("Back to the table"), Is.EqualTo(isAsked));
        Assert.That(Words, Does.Contain("Connecting…"));
        Assert.That(Game.Choice, Is.Null, "A card would be lost.");
        Assert.That(Proofreader.Faults(), Is.Empty);
        Pictures.Keep($"services-away-{seconds}", Host);

        Services.Mend();
        AwaitNewTable();
        // The outage may leave errors behind, but none that names PlayTurn.
        Assert.That(Game.TakeErrors(), Has.None.Contains("PlayTurn"));
    }

    [TestCase("playturn", 429)]
    [TestCase("playturn", 503)]
    [TestCase("createplayersession", 500)]
    public void Half_a_service_is_outlasted_behind_the_curtain(string endpoint, int answer)
    {
        SitDown();
        Lose(Fault.Refusing);
        Host.RunSeconds(5);
        // The outage ends in two steps: after 5 seconds all but one endpoint answer, and 10
        // seconds later that one does too. The way back must outlast a failure in its midst.
        Services.Mend();
        Services.Refuse(endpoint, answer);
        Host.RunSeconds(10);
        Services.Mend();
        AwaitNewTable();
        Game.TakeErrors();
    }

    [Test]
    public void One_question_that_fails_is_no_reason_to_wait()
    {
        SitDown();
        Lose(Fault.Refusing);
        Host.RunSeconds(5);
        Services.Mend();
        // Nothing lifts this refusal before the new table is awaited, so the way back must be
        // found without an answer to this question.
        Services.Refuse("isplayerstillactiveingame", 500);
        AwaitNewTable();
        Game.TakeErrors();
    }

    /// <summary>Right after a restart all tables ask at once.</summary>
    [Test]
    public void A_service_may_need_long_to_name_the_table()
    {
        SitDown();
        Lose(Fault.Refusing);
        Host.RunSeconds(5);
        Services.Mend();
        // The endpoint does answer, only 25 seconds late, and the wait must not be given up before
        // that.
        Services.Slowness = TimeSpan.FromSeconds(25);
        Services.Break(Fault.Slow, "playturn");
        AwaitNewTable();
        Game.TakeErrors();
    }

    [Test]
    public void Whoever_keeps_going_back_asks_for_the_service_once_at_a_time()
    {
        SitDown();
        Lose(Fault.Refusing);
        for (var presses = 0; presses < 3; presses++)
        {
            Press("Back to the table");
            Host.RunSeconds(2);
        }
        // Three presses while the services are away must share one running wait, not start one
        // each.
        Assert.That(CommandRegistry.GetRunningCommands().Count(static command => command is AwaitGameService), Is.EqualTo(1));
        Services.Mend();
        AwaitNewTable();
        Game.TakeErrors();
    }

    [Test]
    public void Without_a_network_the_question_lies_on_top_and_goes_with_its_reason()
    {
        SitDown();
        Press("Settings");
        Press("Send feedback");
        Await<FeedbackPrompt>();
        Host.Type("The clock is too");
        Lose(null);
        Host.RunSeconds(6);
        // Pressing it without a network only puts the question off: it is gone a second later and
        // back within the next twenty.
        Press("Back to the table", With.Keys);
        Host.RunSeconds(1);
        Assert.That(Words, Has.None.EqualTo("Back to the table"));
        Host.RunSeconds(20);
        Assert.That(Words, Does.Contain("Back to the table").And.Contain("No internet connection"));

        Host.Network.Pretended = null;
        Host.RunSeconds(3);
        Assert.That(Words, Has.None.EqualTo("Back to the table").And.None.EqualTo("No internet connection"));
        // Typed without a click, so the half sentence is completed only if the feedback field has
        // the selection again after the question has gone.
        Host.Type(" loud");
        Assert.That(Words, Does.Contain("The clock is too loud"));
        Prompts.OfType<FeedbackPrompt>().Single().Dismiss();
        Press("Back to the game");
        AwaitNewTable();
    }

    [TestCase(31)]
    [TestCase(90)]
    public void A_host_that_was_silent_is_returned_to_without_an_answer(int seconds)
    {
        SitDown();
        FallSilent(seconds);
        var isAsked = false;
        Game.RunUntil(() =>
        {
            // Gathered on the way, since the question may come and go before the new table is
            // there. After 31 seconds of silence it must not show up at all, after 90 it must.
            isAsked |= Words.Contains("Back to the table");
            return Table != lost;
        });
        AwaitNewTable();
        Assert.That(isAsked, Is.EqualTo(seconds > 40));
    }

    [Test]
    public void A_host_that_falls_silent_again_at_once_gets_a_longer_pause()
    {
        SitDown();
        FallSilent(31);
        AwaitNewTable();
        FallSilent(45);
        // The service has been mended for 15 seconds and she still sits at the lost table with the
        // question before her: the second silence has lengthened the pause.
        Host.RunSeconds(15);
        Assert.That((Table == lost, Words.Contains("Back to the table")), Is.EqualTo((true, true)));
        AwaitNewTable();
    }

    [Test]
    public void A_summary_can_be_read_to_its_end()
    {
        SitDown();
        while (Scenes.Find<RoundSummary>() is null)
        {
            // Waits for either, as the last trick of a round leads to the summary and not to
            // another choice.
            Game.RunUntil(() => Game.Choice is not null || Scenes.Find<RoundSummary>() is not null);
            if (Game.Choice is { } choice)
                Game.Answer(choice.AvailableSelections[0]);
        }
        Lose(Fault.Refusing);
        Host.RunSeconds(10);
        Services.Mend();
        // The services are back for ten seconds, and the summary must still be there to be closed
        // by its own button.
        Host.RunSeconds(10);
        Press("Next round");
        // AwaitNewTable won't do here: it expects the cards noted at the loss, and the next round
        // deals others.
        Game.RunUntil(() => Table is { } table && table != lost);
        Assert.That(Game.RunToChoice());
        Game.TakeErrors();
    }

    [Test]
    public void Half_a_chat_line_waits_at_the_new_table()
    {
        SitDown();
        Press("Chat");
        Host.RunSeconds(1);
        Host.Type("Are you");
        Lose(Fault.Refusing);
        Host.RunSeconds(6);
        // Written while the table is lost, so the line kept for the new table must hold both
        // halves.
        Host.Type(" still there?");
        Services.Mend();
        AwaitNewTable();
        Press("Chat");
        Host.RunSeconds(1);
        Host.Type("\n");
        Game.RunUntil(() => Opposite.Heard.Any(static message => message.Contains("\"Are you still there?\"")));
        Game.TakeErrors();
    }

    [Test]
    public void Who_resigns_there_is_heard_though_the_old_connection_is_deaf()
    {
        SitDown();
        Game.Play(3);
        Press("Settings");
        Press("Give up");
        Lose(null);
        Host.RunSeconds(6);
        // Laid on while the network is still away, so the match connection is of no use from the
        // moment it returns, and the resignation has to arrive by another way.
        Services.Break(Fault.Garbled, "match");
        Host.Network.Pretended = null;
        Host.RunSeconds(3);
        Press("Give up");
        Game.RunUntil(() => Opposite.Results is not null);
        Read("You have given up this game.");
        Game.TakeErrors();
    }

    [TestCase("Save and leave")]
    [TestCase("Not now")]
    public void Who_leaves_a_lost_table_isnt_led_back(string way)
    {
        SitDown();
        Lose(Fault.Refusing);
        // "Not now" belongs to the question, which takes longer to appear. The settings can be
        // reached sooner.
        Host.RunSeconds(way == "Not now" ? 40 : 10);
        if (way != "Not now")
            Press("Settings");
        Press(way);
        Services.Mend();
        Game.RunUntil(() => Game.IsAtLandingMenu);
        // With the services mended a way back is open, and for a minute nothing may take it.
        Host.RunSeconds(60);
        Assert.That(Game.IsAtLandingMenu);
        Game.TakeErrors();
    }

    /// <param name="fault">Of all services. None takes the whole network away.</param>
    private void Lose(Fault? fault)
    {
        (lost, offered) = (Table, [.. Game.Choice?.AvailableSelections ?? []]);
        if (fault is null)
            Host.Network.Pretended = Reachability.None;
        else
            Services.Break(fault.Value);
    }

    /// <summary>The game service answers all the while.</summary>
    private void FallSilent(int seconds)
    {
        (lost, offered) = (Table, [.. Game.Choice!.AvailableSelections]);
        // Only the match connection goes quiet. The table must notice the silence by itself, and
        // beyond 40 seconds the question must be there.
        Services.Break(Fault.Slow, "match");
        Host.RunSeconds(seconds);
        Assert.That((Table == lost, Words.Contains("Back to the table")), Is.EqualTo((true, seconds > 40)));
        Services.Mend();
    }

    /// <summary>
    /// Needs a loss noted while a choice was open. The cards are compared without regard to order:
    /// the same ones on offer mean that the turn stands where it was.
    /// </summary>
    private void AwaitNewTable()
    {
        Game.RunUntil(() => Table is { } table && table != lost);
        Assert.That(Game.RunToChoice());
        Assert.That(Game.Choice!.AvailableSelections, Is.EquivalentTo(offered));
    }
}
