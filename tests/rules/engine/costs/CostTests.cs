/*
 * Shows how an action and its cost depend on each other: the cost is checked first, then the
 * action runs, and the cost is paid if the action succeeded. Price is a cost for these tests that
 * writes its letter to a shared log when paid, and the actions write to the same log. The order of
 * the letters is therefore the order of events.
 */
using Vesk.actions;

namespace Tests.Costs;

public class CostTests
{
    // Each cost is a letter: upper case can be paid, lower case can't.
    [TestCase("A then B", true, "AB")]
    [TestCase("A then b", false, "")]
    [TestCase("A or B", true, "A")]
    [TestCase("a or B", true, "B")]
    [TestCase("a or b", false, "")]
    public void Costs_combine(string costs, bool canBePaid, string paid)
    {
        var match = new TestMatch();
        var log = new List<string>();
        // The first and the last character of the text are the two costs, so the word between them
        // can have any length.
        var (first, second) = (new Price(match, costs[0], log), new Price(match, costs[^1], log));
        var cost = costs.Contains("then") ? first.Then(second) : first.Or(second);

        // The action writes "!" and the payment follows it, as in "!AB". When the cost can't be
        // paid the action doesn't run either, and the log stays empty.
        match.Play(match.Do(() => log.Add("!")).WithCost(cost, match));

        Assert.That(string.Concat(log), Is.EqualTo(canBePaid ? "!" + paid : ""));
    }

    [Test]
    public void A_failed_action_costs_nothing()
    {
        var match = new TestMatch();
        var log = new List<string>();

        // The price is an upper case A and could be paid, so it is the failed action alone that
        // keeps the log empty.
        match.Play(new NoopAction(match) { Succeeded = false }.WithCost(new Price(match, 'A', log), match));

        Assert.That(log, Is.Empty);
    }

    [TestCase(true, "ab")]
    [TestCase(false, "")]
    public void A_condition_is_a_price_that_takes_nothing(bool holds, string done)
    {
        var match = new TestMatch();
        var (pile, log) = (match.Lay("Pile"), new List<string>());
        // The second condition compares the target with the pile, so the pile given to Play has to
        // reach the actions inside the chain and their costs.
        match.Play(new ChainedAction(match, match.Do(() => log.Add("a")).WithCost(new BoolAction(holds, match), match),
            match.Do(() => log.Add("b")).WithCost(new CheckPredicate(context => holds && context.Target == pile, match), match)), pile);

        Assert.That(string.Concat(log), Is.EqualTo(done));
    }

    [Test]
    public void Of_no_costs_all_can_be_paid_and_none_can()
    {
        var match = new TestMatch();
        // With no costs in the list, all of them can be paid and none is there to pick from. No
        // cost gets to see the context, so null will do.
        Assert.That(new CompositeCostAction(match).CanBePaid(null!));
        Assert.That(new AnyCostAction(match).CanBePaid(null!), Is.False);
    }

    private sealed class Price(Vesk.Match m, char name, List<string> paid) : CostAction(m)
    {
        public override bool CanBePaid(Vesk.context.Context context) => char.IsUpper(name);

        /// <summary>
        /// This is an iterator, so the letter is logged when the result is walked through and not
        /// when the method is called.
        /// </summary>
        public override IEnumerable<Action> execute()
        {
            paid.Add(name.ToString());
            yield break;
        }
    }
}
