/*
 * Checks how the responder turns a player's attempts into one answer, and how hints, script
 * filters and the tutorial follow along. Tests open an offer, submit moves through Attempt and
 * compare three things: which attempts were accepted, what was answered, and which cards are
 * marked. A pick is held until a frame runs, so many cases depend on where the "." stands. Filters
 * have to be set before the offer to act on it from the start.
 */
using marro;
using Networking.selection;
using Networking.selection.messages;
using ravirorade.match;
using ravirorade.match.hints;
using ravirorade.match.tutorial;
using Stage;
using Vesk.attributes;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace Tests.Responding;

public class ZOVSelectionResponderTests : ResponderTest
{
    /// <summary>
    /// Tells four outcomes apart: "open" before an answer, "pass" for one without an entity list,
    /// an empty string for an empty list, and otherwise the picked letters.
    /// </summary>
    private string Picks => Outcome == "open" ? "open" : Outcome.Contains("entityList") ? Outcome.Split("entityList:[")[1].Split(']')[0] : "pass";

    /// <summary>
    /// Warnings count too, since only plain log entries are left out.
    /// </summary>
    private IEnumerable<string> Errors => Host.Logged.Where(entry => entry.Type != LogType.Log).Select(entry => entry.ToString());

    // The step offers a, b and c. Then what the player tries, what is taken of it, and the answer.
    [TestCase(true, 1, "b.", "y.", "b")]
    [TestCase(true, 1, "d.", "n.", "open")]
    [TestCase(true, 1, "<>..", "nn..", "open")]
    [TestCase(true, 1, "a>..", "yy..", "a")]
    [TestCase(true, 1, "a.b<>.b<>", "y.nnn.nnn", "a")]
    [TestCase(false, 1, ">a<.", "ynn.", "")]
    [TestCase(false, 1, "<a.", "yn.", "pass")]
    [TestCase(true, 2, "a.a.c.b.", "y.y.y.y.", "c,b")]
    [TestCase(true, 2, "a<b.bc.", "yyn.yy.", "b,c")]
    [TestCase(true, 2, "a>.>bc.", "yy.nyy.", "b,c")]
    [TestCase(false, -1, "..abc..", "..yyy..", "open")]
    [TestCase(false, -1, "ab.>", "yy.y", "a,b")]
    public void One_answer_is_written_and_a_forced_step_is_never_passed(bool forced, int max, string moves, string taken, string answer)
    {
        // The minimum equals the maximum, so 2 needs two picks, and with -1 the step stays open
        // until the player advances. In "a.a.c.b." the second a takes back the first, giving
        // "c,b". In "a<b.bc." the b right after < is refused, because the cancel needs a frame
        // first. In "a>.>bc." advancing with one pick of two is accepted but drops a, and nothing
        // is answered until b and c are picked.
        Offer(Asking(Step("abc", min: max, max, forced)));
        Assert.That((Attempt(moves), Picks), Is.EqualTo((taken, answer)));
        Assert.That(Errors, Is.Empty);
    }

    [Test]
    public void An_offer_that_is_withdrawn_after_the_pick_is_not_answered()
    {
        Offer(Asking(Step("ab")));
        // No frame follows, so the pick is accepted but not yet written when the offer ends. It
        // must be dropped along with its hints.
        Attempt("a");
        Selection.EndOffer();
        Assert.That(Attempt("a<.."), Is.EqualTo("nn.."));
        Assert.That((Sheet.Answers.Count, Hinted), Is.EqualTo((0, "")));
    }

    [TestCase(true, "a")]
    [TestCase(false, "open")]
    public void A_lone_card_is_played_unasked_only_where_nothing_may_be_cancelled(bool isRequestForced, string answer)
    {
        var request = Asking(Step("a"));
        // The step is the same in both cases; the request alone decides whether a is played at
        // once or waits with its hint.
        request.Forced = isRequestForced;
        Offer(request);
        Assert.That((Picks, Hinted), Is.EqualTo((answer, isRequestForced ? "" : "a:Strong")));
    }

    [Test]
    public void Hints_follow_the_picks_and_go_with_the_offer()
    {
        var step = Step("abc", min: 2, max: 2);
        // The card e is merely pointed at: it gets a mark but can't be picked.
        step.HintTargetMap = new() { [TargetStrength.Strong] = Ids("e") };
        Offer(Asking(step));
        Assert.That(Responder.EntityIsSelectable(Id('e')), Is.False);

        // The step needs two picks. After a frame a shows Discard, as it can be taken back, while
        // the fresh b has lost its mark. No frame follows b, so the answer is not out yet and the
        // next moves can still undo both.
        Attempt("a.b");
        Assert.That(Hinted, Is.EqualTo("a:Discard+Strong c:Strong e:Strong"));
        Attempt("ba");
        Assert.That(Hinted, Is.EqualTo("a:Strong b:Strong c:Strong e:Strong"));
        Attempt("a<.");
        Assert.That(Hinted, Is.EqualTo("a:Strong b:Strong c:Strong e:Strong"));
        Attempt("ab.");
        Assert.That(Hinted, Is.Empty);
    }

    [Test]
    public void The_card_of_the_first_step_stays_marked_until_the_player_backs_out()
    {
        // Picking a leads on to a step over e, while b has no further step, hence true and false.
        Offer(new SelectionWithTargetsRequired { TargetMap = { [Id('a')] = [Step("e")], [Id('b')] = [] } });
        Assert.That("ab".Select(card => Responder.EntityHasLeafSelection(Mirror[Id(card)], true)), Is.EqualTo([true, false]));

        Attempt("a.");
        Assert.That(Hinted, Is.EqualTo("a:Discard+Strong e:Strong"));
        // The tuple is evaluated from left to right, so the moves are played before the hints and
        // the version are read.
        Assert.That((Attempt("<."), Hinted, Responder.Version), Is.EqualTo(("y.", "a:Strong b:Strong", 3)));
    }

    [Test]
    public void A_filter_leaves_one_card_or_its_double_and_no_way_out()
    {
        Filter(CoreAttributes.FilterSelectionStepTwo, Id('b'));
        Offer(Asking(Step("abc", forced: false)));
        Assert.That(Hinted, Is.EqualTo("a:Filtered+Strong b:Strong c:Filtered+Strong"));
        // This query is lazy: the temporary entities are made while the assertion below reads it,
        // and reading it again would make more.
        var doubles = "ab".Select(card => Mirror.CreateTemporaryEntity("Double", Mirror[Id(card)]).EntityID);
        Assert.That(doubles.Select(id => Responder.ValidateSelection(id)), Is.EqualTo([false, true]));

        // The step is not forced, yet the filter refuses both < and > until b is picked.
        Assert.That((Attempt("a<>b."), Picks, Hinted), Is.EqualTo(("nnny.", "b", "")));
    }

    [Test]
    public void A_game_whose_players_have_no_filters_needs_none()
    {
        // Has to go before the offer opens, so that the responder meets a player without a filter
        // entity from the start.
        Mirror.Remove(Mirror.GetSelectionFilterForActivePlayer().EntityID);
        Offer(Asking(Step("ab")));
        Assert.That((Attempt("b."), Picks), Is.EqualTo(("y.", "b")));
        Assert.That(Errors, Is.Empty);
    }

    [Test]
    public void A_script_may_answer_in_the_players_place([Values] bool isDone)
    {
        if (isDone)
            Filter(CoreAttributes.ForceDone, true);
        Filter(CoreAttributes.ForceSelectionStepOne, EntityID.Empty);
        Filter(CoreAttributes.ForceSelectionStepTwo, Id('c'));
        // No move is played: the offer and its frame are enough. When ForceDone is set it wins
        // over the forced card c, and the answer is an empty list.
        Offer(Asking(Step("abc", forced: false)));
        Assert.That((Picks, Hinted), Is.EqualTo((isDone ? "" : "c", "")));
    }

    [TestCase(true, "ny", "")]
    [TestCase(false, "yy", "a")]
    public void A_script_may_ask_to_go_on_without_a_pick(bool done, string taken, string answer)
    {
        Filter(CoreAttributes.FilterDone, done);
        Offer(Asking(Step("abc", forced: false)));
        // No frame follows >, so an accepted advance answers at once. With the filter set, a is
        // refused and the step goes on empty.
        Assert.That((Attempt("a>"), Picks), Is.EqualTo((taken, answer)));
    }

    [Test]
    public void What_the_tutorial_has_put_off_for_a_step_runs_when_that_is_entered()
    {
        var tutorial = Services.Get<TutorialEffects>()!;
        tutorial.Hide(7, SecondStep());
        Offer(new SelectionWithTargetsRequired { TargetMap = { [Id('a')] = [Step("e")], [Id('b')] = [] } });

        // Leaving the step hides its id once more, and forgets it.
        var versions = new[] { "a.", "<.", "a.", "<." }.Select(moves => (Attempt(moves), tutorial.Version).Version);
        Assert.That(versions, Is.EqualTo([1, 2, 2, 2]));
    }

    // What throws: the mark of a card on offer, that of one which the script rules out, or what the tutorial does then.
    [TestCase("Strong")]
    [TestCase("Filtered")]
    [TestCase("tutorial")]
    public void An_error_while_a_choice_is_shown_or_taken_back_is_logged_and_blocks_neither_it_nor_the_next(string fault)
    {
        Services.Get<ZOVHintManager>()!.RegisterHinter(Id('a'), new BrokenHinter(fault));
        if (fault == "Filtered")
            Filter(CoreAttributes.FilterSelectionStepTwo, Id('b'));
        if (fault == "tutorial")
        {
            // The highlight waits for the second step. With the view manager destroyed, it fails
            // when that step is entered.
            Services.Get<TutorialEffects>()!.ShowVisualHighlight(7, "Hand", "Glow", SecondStep());
            Services.Get<ViewManager>()!.Destroy();
            Host.RunFrames();
        }

        // The second round shows that the error of the first left nothing behind that blocks a new
        // offer. Answers are cleared between them because Picks reads from there.
        foreach (var _ in "12")
        {
            Offer(Asking(Step("abc")));
            Assert.That((Attempt("b."), Picks), Is.EqualTo(("y.", "b")));
            Sheet.Answers.Clear();
        }
        Assert.That(Errors, Is.Not.Empty);
    }

    [Test]
    public void Asking_is_an_error_only_while_something_else_than_entities_is_chosen()
    {
        // Without an offer the question is legitimate and gets a quiet false. With a choice that
        // has no entities it still gets false, but is logged.
        Assert.That(Responder.EntityIsSelectable(Mirror[Id('a')]), Is.False);
        Assert.That(Errors, Is.Empty);

        Offer(new CustomChoiceRequired { Buttons = [new LocalizableText("yes")], Kind = "Ask" });
        Assert.That(Responder.EntityIsSelectable(Id('a')), Is.False);
        Assert.That(Errors.First(), Does.Contain("No matching selection command found for CustomChoiceNode with Kind Ask"));
        Assert.That(Errors.Last(), Does.Contain("Selection current choice does not target entities."));
    }

    /// <summary>
    /// Builds the stage condition that ties a tutorial effect to the second step of a selection.
    /// </summary>
    private static SelectionStageData SecondStep()
    {
        var attributes = new MutableAttributes();
        attributes.SetAttribute(new ReadOnlyAttribute<bool?>(CoreAttributes.SelectionStepTwoOnly.Key, true, true, null));
        return new SelectionStageData(attributes);
    }

    private sealed class BrokenHinter(string flavor) : IHinter
    {
        /// <summary>
        /// Ignores whether the hint is being set or removed, so the matching flavor throws both
        /// when the choice is shown and when it is taken back.
        /// </summary>
        public void SetHint(string hint, bool value) => _ = hint == flavor ? throw new InvalidOperationException(hint) : value;
    }
}
