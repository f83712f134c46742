/*
 * Tests how win conditions combine with And, Or and XOr, and that a condition written as a lambda
 * gets its player. Named conditions note in asked whenever they are evaluated, so the cases check
 * not only the result but also which conditions were consulted, and which extra actions come out.
 */
using Vesk.actions;
using Vesk.entities;
using Vesk.winConditions;

namespace Tests.Winning;

public class WinConditionTests
{
    private readonly List<string> asked = [];

    // Upper case is met, lower case isn't. Each condition has one extra action of its name.
    [TestCase("And", "AB", true, "AB", "AB")]
    [TestCase("And", "aB", false, "a", "aB")]
    [TestCase("Or", "AB", true, "A", "A")]
    [TestCase("Or", "aB", true, "aB", "B")]
    [TestCase("Or", "ab", false, "ab", "")]
    [TestCase("XOr", "AB", false, "AB", "A")]
    [TestCase("XOr", "aB", true, "aB", "B")]
    public void Conditions_combine(string how, string conditions, bool isMet, string namesAsked, string actions)
    {
        var match = new TestMatch();
        var player = match.Seat();
        IWinCondition first = new Named(match, conditions[0], asked), second = new Named(match, conditions[1], asked);
        // The default arm stands for "XOr", the only other word in the cases.
        var both = how switch { "And" => first.And(second), "Or" => first.Or(second), _ => first.XOr(second) };

        asked.Clear();
        Assert.That(both.DidWin(player), Is.EqualTo(isMet));
        // Shows where evaluation stops: And ends at the first unmet condition, Or at the first met
        // one, while XOr must ask both.
        Assert.That(string.Concat(asked), Is.EqualTo(namesAsked));

        asked.Clear();
        var extraActions = both.ExtraActions(player);
        // Asking for the extra actions must not evaluate anything yet; that may happen only when
        // they are enumerated below.
        Assert.That(asked, Is.Empty);
        // The actions don't simply follow the result: "aB" under And is not won but gives both,
        // and "AB" under XOr is not won but gives A.
        Assert.That(string.Concat(extraActions.Select(action => action.context.Target.Name)), Is.EqualTo(actions));
    }

    [Test]
    public void A_written_condition_sees_the_player()
    {
        var match = new TestMatch();
        var (winner, loser) = (match.Seat(), match.Seat());
        // The player is both source and target of the context, so the loser fails on either.
        var condition = new AdHocWinCondition(context => context.Source == winner && context.Target == winner);

        Assert.That((condition.DidWin(winner), condition.DidWin(loser)), Is.EqualTo((true, false)));
    }

    private sealed class Named(Vesk.Match match, char name, List<string> asked) : IWinCondition
    {
        public override bool DidWin(PlayerEntity player)
        {
            asked.Add(name.ToString());
            return char.IsUpper(name);
        }

        /// <summary>
        /// The target is an entity named after the condition, by which the test recognizes the
        /// action.
        /// </summary>
        public override IEnumerable<Action> ExtraActions(PlayerEntity player) =>
            [new NoopAction(match).WithContext(new Entity(match, name.ToString()))];
    }
}
