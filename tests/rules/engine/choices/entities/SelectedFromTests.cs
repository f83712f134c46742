/*
 * Covers SelectedFrom, the picker that offers a set of cards to a player and runs the action once
 * for each card chosen. Most tests build the picker with Choose, run it on a fresh PickerTable and
 * then follow one of three ways to an answer: a player's reply, a choice made without asking, or a
 * computer player. The outcome is read from the table's targets and from the messages the match
 * has sent. The first question of a match has counter 1, which the tests use to look up or answer
 * the pending request.
 */
using Networking.selection;
using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Networking.selection.targetinformation;
using Vesk.attributes;
using Vesk.context.targetpickers;
using Vesk.json;

namespace Tests.Choices.Entities;

public class SelectedFromTests
{
    private PickerTable table = null!;

    [SetUp]
    public void MakeTable() => table = new PickerTable();

    /// <summary>
    /// Takes the lower bound first, while the constructor wants the upper bound before the lower
    /// one, so the two swap places here. A bound of -1 sets no number of its own.
    /// </summary>
    private SelectedFrom Choose(int min, int max, bool forced = true) =>
        new(table.Cards, table.Match, forced, max, min, false, null, true, true);

    [Test]
    public void The_request_says_who_chooses_what_and_why()
    {
        var picker = new SelectedFrom(table.Player, table.Match)
            .With(context => context.Target.Name != "B")
            .WithTargetHighlights(new() { [TargetStrength.Strong] = [table.Match.Playmat.EntityID] })
            .WithKind("PickCard")
            .WithPrompt("pick.card")
            .Has(CoreAttributes.DragTarget, table.Match.Playmat.EntityID);
        table.Run(picker, source: table.Cards[0]);

        var request = table.Request<SelectionWithTargetsRequired>();
        // Both messages are compared as JSON, so they have to agree in content and not in
        // identity. A field that is written in one and not in the other fails the test too.
        Assert.That(JSON.ToJSON(request), Is.EqualTo(JSON.ToJSON(new SelectionWithTargetsRequired
        {
            GameID = table.Match.GameID,
            Counter = 1,
            IgnoreFirst = true,
            TargetType = "PickCard",
            Prompt = new("pick.card"),
            SourceID = table.Cards[0].EntityID,
            Attributes = new MutableAttributes([CoreAttributes.DragTarget.Factory(table.Match.Playmat.EntityID)]),
            TargetMap =
            {
                [table.Cards[0].EntityID] =
                [
                    new EntityListTargetInformation
                    {
                        // B is missing because the condition on the picker turned it down, which
                        // leaves A and C.
                        ValidTargets = [table.Cards[0].EntityID, table.Cards[2].EntityID],
                        NumberToSelect = 1,
                        MinimumToSelect = -1,
                        Forced = true,
                        TargetPrompt = new("pick.card"),
                        OverrideKind = "PickCard",
                        HintTargetMap = new() { [TargetStrength.Strong] = [table.Match.Playmat.EntityID] },
                    },
                ],
            },
        })));
    }

    [Test]
    public void The_offer_goes_under_the_owner_of_the_source_or_the_given_entity()
    {
        // The owner has to be set before the run. With it the offer is filed under the player;
        // without it, as in the test of the whole request, it is filed under the source card
        // itself.
        table.Cards[0].SetPlayer(table.Player);
        table.Run(Choose(-1, 1), source: table.Cards[0]);
        Assert.That(table.Request<SelectionWithTargetsRequired>().TargetMap.Keys, Is.EqualTo([table.Player.EntityID]));

        var deck = table.Match.Lay("Deck");
        // No source is given to this run, so the deck handed to the constructor is what the offer
        // goes under.
        table.Run(new SelectedFrom(table.Cards, table.Match, true, 1, -1, false, deck, false, true));
        Assert.That(table.Request<SelectionWithTargetsRequired>().TargetMap.Keys, Is.EqualTo([deck.EntityID]));
    }

    // Cards by name, in the order in which the player chose them.
    [TestCase(-1, 1, true, "B", true)]
    [TestCase(-1, 2, true, "CA", true)]
    [TestCase(1, 2, true, "A", true)]
    [TestCase(-1, 5, true, "ABC", true, Description = "More than there are")]
    [TestCase(-1, -1, true, "CB", true, Description = "Any number")]
    [TestCase(2, -1, true, "A", false)]
    [TestCase(-1, 1, true, "AB", false)]
    [TestCase(-1, 1, true, "", false)]
    [TestCase(-1, 1, false, "", true)]
    [TestCase(-1, -1, true, "", true)]
    public void The_action_runs_for_each_chosen_card_if_the_bounds_allow_them(int min, int max, bool forced, string cards, bool allowed)
    {
        // With bounds -1 and 1, "AB" is one card too many and an empty answer is refused while the
        // choice is forced. With -1 for both, even a forced choice may be left empty. An upper
        // bound of 5 with three cards on offer still accepts all three.
        table.Run(Choose(min, max, forced));
        table.Answer([.. cards.Select(name => table.Cards[name - 'A'])]);

        // The names are compared in the order of the answer, so "CA" must come back as "CA" and
        // not sorted.
        Assert.That(table.TargetNames, Is.EqualTo(allowed ? cards : ""));
        // A refused answer leaves question 1 open and sends no SelectionFinished. An accepted one
        // closes it and sends exactly one.
        Assert.That(table.Match.HasPendingResponse(1), Is.EqualTo(!allowed));
        Assert.That(table.Match.SentOf<SelectionFinished>().Count(), Is.EqualTo(allowed ? 1 : 0));
        LoggedErrors.Take();
    }

    [TestCase(-1, 1, 1, true, "A")]
    [TestCase(-1, 1, 2, true, "")]
    [TestCase(2, 3, 2, true, "AB")]
    [TestCase(-1, 1, 1, false, "", Description = "Who may decline is asked")]
    public void A_choice_without_alternative_is_made_without_a_question(int min, int max, int candidates, bool forced, string chosen)
    {
        // The letter's distance from A is compared with the number of candidates: for 2, A (0) and
        // B (1) stay and C (2) drops out. Bounds 2 and 3 then leave nothing to decide, while one
        // card out of two still has to be asked for.
        table.Run(Choose(min, max, forced).With(context => context.Target.Name[0] - 'A' < candidates).WithAutoSelect());

        Assert.That(table.TargetNames, Is.EqualTo(chosen));
        // The one message in the other cases is the question itself. A choice made automatically
        // sends nothing, not even a notice that it is finished.
        Assert.That(table.Match.Sent, Has.Count.EqualTo(chosen == "" ? 1 : 0));
    }

    [TestCase(2, 3)]
    [TestCase(-1, -1)]
    [TestCase(2, -1)]
    public void A_computer_player_chooses_within_the_bounds(int min, int max)
    {
        // The attribute must be set before the picker runs, since it decides who answers. The
        // computer's move is held in Computers until RunAll carries it out.
        table.Player.SetAttribute(JYAttributes.IsAIPlayer, true);
        table.Run(Choose(min, max));
        table.Match.Computers.RunAll();

        // An empty thread shows that the computer's answer was accepted and that the action has
        // run to its end.
        Assert.That(table.Match.GetThread("match").IsEmpty);
        // A lower bound of -1 becomes 0 here, because a count can't be negative. The upper limit
        // is 3 in all cases, as that is how many cards there are.
        Assert.That(table.Targets, Has.Count.InRange(Math.Max(0, min), 3));
    }

    [Test]
    public void A_card_that_left_the_match_before_the_rules_went_on_is_passed_over()
    {
        table.Run(Choose(-1, 2));
        var rules = table.Match.GetThread("match");
        var request = table.Request<SelectionWithTargetsRequired>();

        // The card goes after the request has named it and before the rules work on the answer.
        // Its ID in the answer then leads to no entity, and the action must run for B alone
        // instead of failing.
        table.Match.Entities.Remove(table.Cards[0].EntityID);
        // The answer is put under counter 1 on the thread directly, and Run then lets the rules go
        // on with it.
        rules.ConsumeCounter(1, new SelectionWithTargets(request, table.Player.EntityID, [PickerTable.Response(table.Cards[..2])]));
        rules.Run();

        Assert.That(table.TargetNames, Is.EqualTo("B"));
    }
}
