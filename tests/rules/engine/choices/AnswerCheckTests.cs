/*
 * Tests AnswerCheck.Allows, which decides whether a player's answer fits the request it replies
 * to. Target requests are built from blocks under the key Source, and their answers hold the
 * responses in the order of the questions. Cards are bare ids named by letters, so no match is
 * needed to judge an answer. The last test turns this round: a seated player draws random answers
 * to what Requests lists, and each has to pass the same check.
 */
using Networking.selection;
using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Networking.selection.targetinformation;
using Networking.selection.targetresponse;
using Vesk;
using Vesk.attributes;
using Vesk.json;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core.match.messages.outgoing;

namespace Tests.Choices;

public class AnswerCheckTests
{
    private static readonly EntityID Source = new();
    /// <summary>
    /// Ids maps the letters a to d onto these by position, so b is Cards[1].
    /// </summary>
    private static readonly EntityID[] Cards = [.. "abcd".Select(_ => new EntityID())];

    /// <summary>Cards by their letters; x is one that nobody offers.</summary>
    private static EntityID[] Ids(string letters) => [.. letters.Select(letter => letter == 'x' ? new EntityID() : Cards[letter - 'a'])];

    /// <summary>
    /// The initializer writes into the map that the request already has. Called without blocks, it
    /// gives a request with a source but no question.
    /// </summary>
    private static SelectionWithTargetsRequired Request(params TargetInformation[] blocks) =>
        new() { Counter = 1, TargetMap = { [Source] = blocks } };

    /// <summary>
    /// One string per question: "ca" picks two cards for one question, while "c", "a" answers two.
    /// An empty string gives a response with an empty list.
    /// </summary>
    private static SelectionWithTargets Answer(SelectionMessage request, params string[] letters) =>
        new(request, Source, letters.Select(each => new EntityListTargetResponse(Ids(each))));

    // What is offered, how many at least and at most, whether forced, and what the player chose.
    [TestCase("abc", -1, 1, true, "a", true)]
    [TestCase("abc", -1, 1, true, "", false)]
    [TestCase("abc", -1, 1, false, "", true)]
    [TestCase("abc", -1, 1, true, "ab", false)]
    [TestCase("abc", -1, 1, true, "x", false)]
    [TestCase("abc", -1, 2, true, "a", false)]
    [TestCase("abc", -1, 2, true, "aa", false)]
    [TestCase("abc", -1, 2, true, "ca", true)]
    [TestCase("abc", 1, 2, false, "a", true)]
    [TestCase("abc", 0, 2, true, "", true)]
    [TestCase("a", -1, 3, true, "a", true)]
    [TestCase("a", 2, 3, true, "a", true)]
    [TestCase("", -1, 1, true, "", true)]
    public void A_choice_of_cards_keeps_to_the_offer(string offer, int min, int max, bool forced, string chosen, bool allowed)
    {
        // With -1 as minimum a forced choice needs the full number, so one card of 2 is refused.
        // The offer caps this: with a alone on offer, one card is enough even where 2 or 3 are
        // asked. Not forced, or with minimum 0, an empty choice passes.
        var request = Request(new EntityListTargetInformation
        {
            ValidTargets = Ids(offer), MinimumToSelect = min, NumberToSelect = max, Forced = forced,
        });

        Assert.That(AnswerCheck.Allows(request, Answer(request, chosen)), Is.EqualTo(allowed));
        // Sending no id and no responses counts as the same empty choice, so it must get the same
        // verdict.
        if (chosen == "")
            Assert.That(AnswerCheck.Allows(request, new SelectionWithTargets(request, null, null)), Is.EqualTo(allowed));
    }

    [TestCase(KnapsackSelectionMode.AsMuchAsPossibleButNoMoreThan, "b", true)]
    [TestCase(KnapsackSelectionMode.AsMuchAsPossibleButNoMoreThan, "ab", false)]
    [TestCase(KnapsackSelectionMode.AsLittleAsPossibleButNoLessThan, "b", false)]
    [TestCase(KnapsackSelectionMode.AsLittleAsPossibleButNoLessThan, "ab", true)]
    [TestCase(KnapsackSelectionMode.AsLittleAsPossibleButNoLessThan, "", false)]
    public void Weights_keep_to_their_limit(KnapsackSelectionMode mode, string chosen, bool allowed)
    {
        // a weighs 2 and b 3 against a limit of 4. b alone stays below it, both together make 5:
        // too much for the first mode, enough for the second.
        var request = Request(new KnapsackEntityListTargetInformation
        {
            ValidTargets = new() { [Cards[0]] = 2, [Cards[1]] = 3 }, TargetWeight = 4, knapsackSelectionMode = mode, Forced = true,
        });
        Assert.That(AnswerCheck.Allows(request, Answer(request, chosen)), Is.EqualTo(allowed));
    }

    // As a peer would send it; the player may decline, and x is not on offer.
    [TestCase("{'entityID':'source','targetResponses':[]}", true)]
    [TestCase("{'targetResponses':[{'entityList':[],'name':'EntityListTargetResponse'}]}", true)]
    [TestCase("{'targetResponses':[{'entityList':['x'],'name':'EntityListTargetResponse'}]}", false)]
    [TestCase("{'entityID':'source','targetResponses':null}", false)]
    [TestCase("{'entityID':'source','targetResponses':[null]}", false)]
    [TestCase("{'entityID':'source','targetResponses':[{'entityList':null,'name':'EntityListTargetResponse'}]}", false)]
    public void Who_declines_smuggles_in_neither_a_card_nor_a_gap(string selection, bool allowed)
    {
        var request = Request(new EntityListTargetInformation { ValidTargets = Ids("ab"), NumberToSelect = 1, MinimumToSelect = -1 });
        // The placeholders are matched with their single quotes, so they have to be replaced
        // before those quotes become double ones.
        var text = selection.Replace("'source'", $"'{Source}'").Replace("'x'", $"'{new EntityID()}'").Replace('\'', '"');
        var answer = new SelectionWithTargets { selection = JSON.Deserialize<EntityIDTargetResponses>(text) };

        // Makes sure that a refusal comes from the check and not from text that yielded no
        // selection.
        Assert.That(answer.selection, Is.Not.Null);
        Assert.That(AnswerCheck.Allows(request, answer), Is.EqualTo(allowed));
    }

    [Test]
    public void Each_question_is_answered_in_its_turn_and_one_that_is_not_asked_may_be_left_out()
    {
        var first = new EntityListTargetInformation { ValidTargets = Ids("ab"), NumberToSelect = 1, MinimumToSelect = -1, Forced = true };
        var notAsked = new EntityListTargetInformation { ValidTargets = Ids("c"), NumberToSelect = 1, Selected = false };
        var last = new EntityListTargetInformation { ValidTargets = Ids("cd"), NumberToSelect = 1, MinimumToSelect = -1, Forced = true };
        var request = Request(first, notAsked, last);

        // The middle question is not selected: it may be skipped or given an empty response, but a
        // real choice for it is refused, even c, which is in its own ValidTargets.
        Assert.That(AnswerCheck.Allows(request, Answer(request, "a", "c")));
        Assert.That(AnswerCheck.Allows(request, Answer(request, "a", "", "c")));
        Assert.That(AnswerCheck.Allows(request, Answer(request, "c", "a")), Is.False);
        Assert.That(AnswerCheck.Allows(request, Answer(request, "a")), Is.False);
        Assert.That(AnswerCheck.Allows(request, Answer(request, "a", "c", "d")), Is.False);
    }

    [TestCase(1, true, true)]
    [TestCase(3, true, true)]
    [TestCase(0, true, false)]
    [TestCase(4, true, false)]
    [TestCase(-1, true, false)]
    [TestCase(-1, false, true)]
    public void A_number_lies_within_the_offer(int number, bool forced, bool allowed)
    {
        // The bounds 1 and 3 are themselves allowed. -1 lies outside them and passes as declining
        // where the choice is not forced.
        var request = new IntChoiceRequired { min = 1, amount = 3, forced = forced };
        Assert.That(AnswerCheck.Allows(request, new GameCustomChoice(null, number, 0)), Is.EqualTo(allowed));
    }

    private static readonly LocalizableText[] Buttons = [new("yes"), new("no")];

    /// <summary>
    /// Includes extremes: a request without sources, a source without questions, an empty offer, no
    /// buttons, and a minimum above the maximum. In the two knapsacks the order of drawing matters:
    /// against 4, a start with 3 leaves no room for a 2, while 2 and 2 fill it exactly.
    /// </summary>
    private static IEnumerable<SelectionMessage> Requests() =>
    [
        new SelectionWithTargetsRequired(),
        Request(),
        Request(new EntityListTargetInformation { ValidTargets = Ids("abcd"), NumberToSelect = 3, MinimumToSelect = -1, Forced = true }),
        Request(new EntityListTargetInformation { ValidTargets = [], NumberToSelect = 1, MinimumToSelect = -1, Forced = true }),
        Request(new KnapsackEntityListTargetInformation
        {
            ValidTargets = new() { [Cards[0]] = 3, [Cards[1]] = 2, [Cards[2]] = 2 }, TargetWeight = 4, Forced = true,
        }),
        Request(new KnapsackEntityListTargetInformation
        {
            ValidTargets = new() { [Cards[0]] = 3, [Cards[1]] = 2, [Cards[2]] = 2 }, TargetWeight = 4, Forced = true,
            knapsackSelectionMode = KnapsackSelectionMode.AsLittleAsPossibleButNoLessThan,
        }),
        Request(new EntityGroupingTargetInformation
        {
            ValidTargets = [new() { Items = Ids("ab") }, new() { Items = Ids("cd") }], NumberToSelect = 1, MinimumToSelect = -1, Forced = true,
        }),
        Request(new XTargetInformation { Min = 2, Max = 4 }, new CustomChoiceTargetInformation { Choices = Buttons }),
        new IntChoiceRequired { min = 2, amount = 4 },
        new IntChoiceRequired { min = 4, amount = 2 },
        new CustomChoiceRequired { Buttons = Buttons },
        new CustomChoiceRequired { Buttons = [] },
        new ArchetypeCustomChoiceRequired { Buttons = [new SerializableAttributes(), new SerializableAttributes()], forced = true },
    ];

    [TestCaseSource(nameof(Requests))]
    public void A_random_answer_is_always_allowed(SelectionMessage request)
    {
        // The card ids in the requests belong to no entity of this match, so the draw has to get
        // by on the ids.
        var match = new TestMatch();
        var player = match.Seat();
        // The answers are random and one good draw proves little, so each request is answered 50
        // times.
        for (var draw = 0; draw < 50; draw++)
        {
            var answer = player.DetermineDefaultRandomChoice(request, new Vesk.entities.ai.AIChoiceContext(match, request))!;
            Assert.That(AnswerCheck.Allows(request, answer), $"{answer} to {request}");
        }
    }
}
