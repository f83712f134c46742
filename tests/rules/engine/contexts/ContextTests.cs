/*
 * Covers Context, which carries a source, a target and named parameters through the rules, and the
 * expressions that are worked out against one. The first tests show how contexts are copied, how a
 * target is read by type and how a context is printed. The others build numbers, conditions and
 * lists of entities as objects and call Evaluate with the context made in the setup. That context
 * has the playmat as its source and target, which is where the expected values come from.
 */
using Networking.selection.messages.outgoing;
using Networking.selection.targetresponse;
using Vesk.attributes;
using Vesk.context;
using Vesk.context.propertiesphrases;
using Vesk.entities;

namespace Tests.Contexts;

public class ContextTests
{
    private TestMatch match = null!;
    private Context context = null!;

    [SetUp]
    public void MakeContext()
    {
        match = new TestMatch();
        context = new Context(match.Playmat);
    }

    [Test]
    public void Copies_never_change_each_other_s_parameters()
    {
        // Where adds to a copy, so first holds k=0 and j=2, and second holds k=1 and j=2.
        // WithParameter starts a new set, which leaves alone with k and without j.
        var first = context.Where("k", 0).Where("j", 2);
        var second = first.Where("k", 1);
        var alone = first.WithParameter("k", 1);
        var copy = new Context(first);
        // This call changes first itself and sets its k to 1. The copy was made one line earlier
        // and must keep 0, which it wouldn't if the two shared a dictionary.
        first.CopyParameters(second);

        Assert.That((first.Parameters["k"], second.Parameters["k"], copy.Parameters["k"]), Is.EqualTo((1, 1, 0)));
        Assert.That(alone.Parameters.Keys, Is.EqualTo(["k"]));
        Assert.That(context.Parameters, Is.Empty);
    }

    [Test]
    public void A_target_is_read_as_what_it_is()
    {
        Assert.That(context.Target, Is.SameAs(match.Playmat));
        Assert.That(context.WithTarget(7).GetTarget<int>(), Is.EqualTo(7));
        // Reading a target as the wrong type throws, and the message names the type found and the
        // type wanted. A null target has a message of its own.
        Assert.That(() => context.WithTarget(5).Target, Throws.Exception.With.Message.EqualTo("Trying to get Int32 out of a context as Entity"));
        Assert.That(() => context.WithTarget(null).Target, Throws.Exception.With.Message.EqualTo("Target is null in GetTarget Entity"));
    }

    [Test]
    public void An_answer_as_target_leads_to_the_entities_it_names()
    {
        var (hand, card) = (match.Lay("Hand"), match.Lay("Card"));
        // The answer names the hand as the place chosen from and the card as what was chosen.
        // GetFirstSelection leads to the former and GetTargetEntity to the latter.
        var chosen = context.WithTarget(new EntityIDTargetResponses(hand.EntityID, [new EntityListTargetResponse([card.EntityID])]));
        var nothing = context.WithTarget(new EntityIDTargetResponses(hand.EntityID, [new EntityListTargetResponse()]));

        Assert.That((chosen.GetFirstSelection(match), chosen.GetTargetEntity(match)), Is.EqualTo((hand, card)));
        // An answer without a card is a valid case and gives null, not an exception.
        Assert.That(nothing.GetTargetEntity(match), Is.Null);
    }

    /// <summary>
    /// A null target is printed as nothing, so the comma follows the colon directly, and the
    /// parameters stand together without a separator.
    /// </summary>
    [Test]
    public void The_text_of_a_context_names_everything_in_it() =>
        Assert.That(
            context.WithTarget(null).Where("a", 1).Where("b", 2).ToString(),
            Is.EqualTo($"[Context Source:{match.Playmat}, target:,a=1b=2]"));

    [Test]
    public void Numbers_are_worked_out_as_soon_as_they_are_known()
    {
        // The source counts as a list of one entity, but that is known only once there is a
        // context. So 2 * 1 - 5 gives -3 below.
        ContextToInt unknown = new ContextToListCount<Entity>(ContextualSource.Instance);

        // Both numbers are known, so the sum needs no context and null does no harm.
        Assert.That(((ContextToInt)2 + 3).Evaluate(null!), Is.EqualTo(5));
        Assert.That((2 * unknown - 5).Evaluate(context), Is.EqualTo(-3));
        // Negating twice hands back the very same object instead of wrapping it two times.
        Assert.That(-(-unknown), Is.SameAs(unknown));
        Assert.That(unknown * 2, Is.TypeOf<MultipliedContextToInt>());
    }

    [TestCase(4, 4, "== <= >=")]
    [TestCase(3, 4, "!= < <=")]
    [TestCase(5, 4, "!= > >=")]
    public void Numbers_compare(int first, int second, string holding)
    {
        // The conversion to ContextToInt makes the operators below build conditions. On plain ints
        // they would give a bool at once.
        ContextToInt a = first, b = second;
        var comparisons = new Dictionary<string, PropertiesPhrase>
        {
            ["=="] = a == b, ["!="] = a != b, ["<"] = a < b, [">"] = a > b, ["<="] = a <= b, [">="] = a >= b,
        };

        Assert.That(comparisons.Where(each => each.Value.Evaluate(context)).Select(each => each.Key), Is.EquivalentTo(holding.Split(' ')));
    }

    [Test]
    public void Conditions_ask_no_more_than_they_must()
    {
        PropertiesPhrase broken = new HasAttribute<int?>(JYAttributes.Points, 1);
        // The target is a number, so a condition that reads an attribute from it throws. That
        // makes the condition a probe: And after False and Or after True give a result, which
        // proves that the second part wasn't asked.
        var noEntity = context.WithTarget(5);

        Assert.That(False.Instance.And(broken).Evaluate(noEntity), Is.False);
        Assert.That(True.Instance.Or(broken).Evaluate(noEntity));
        Assert.That(() => broken.Evaluate(noEntity), Throws.InvalidOperationException);
        Assert.That(!!broken, Is.SameAs(broken));
        Assert.That(!True.Instance, Is.SameAs(False.Instance));
    }

    /// <summary>
    /// Expecting null means that the attribute must be absent, so 3 against null fails just as null
    /// against 3 does.
    /// </summary>
    [TestCase(null, null, true)]
    [TestCase(null, 3, false)]
    [TestCase(3, 3, true)]
    [TestCase(3, null, false)]
    public void An_attribute_has_the_expected_value_or_is_expected_to_have_none(int? value, int? expected, bool holds)
    {
        if (value is not null)
            match.Playmat.SetAttribute(JYAttributes.Points, value);

        Assert.That(new HasAttribute<int?>(JYAttributes.Points, expected).Evaluate(context), Is.EqualTo(holds));
    }

    [Test]
    public void Lists_are_joined_filtered_and_counted()
    {
        var (first, second) = (match.Lay("Pile"), match.Lay("Pile"));
        match.Lay("a", first);
        match.Lay("b", second).SetAttribute(JYAttributes.Points, 1);

        // The first Children leads from the playmat to the piles, the second from the piles to
        // their cards, joined in the order of the piles.
        var cards = ContextualPlaymat.Instance.Children().Children();
        var scoring = cards.With(new HasAttribute<int?>(JYAttributes.Points, 1));

        Assert.That(cards.Evaluate(context).Select(card => card.Name), Is.EqualTo(["a", "b"]));
        // Joining keeps duplicates, so b comes once from the scoring cards and again from all
        // cards. Distinct then brings the three down to two.
        Assert.That(scoring.Concat(cards).Evaluate(context).Select(card => card.Name), Is.EqualTo(["b", "a", "b"]));
        Assert.That(scoring.Concat(cards).Distinct().Count().Evaluate(context), Is.EqualTo(2));
    }
}
