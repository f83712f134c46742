/*
 * Checks a request in which several sources each get their own targets before one answer is sent.
 * The moves alternate between two levels: > on a picked source enters its targets, > there
 * finishes the source, and > back among the sources sends the answer. SetUp opens the same request
 * for each case.
 */
namespace Tests;

/// <summary>"p" must aim at one or two of a, b and c; "q" may aim, but only at both e and f.</summary>
public sealed class MultipleSelectionWithTargetsNodeTests : OfferTest
{
    [SetUp]
    public void OpenTwoSources() => Open(new MultipleSelectionWithTargetsRequired
    {
        ForcedTargets = Ids("p"),
        TargetMap = new() { [Id('p')] = Targets("abc", 2), [Id('q')] = Targets("ef", -1) },
    });

    /// <summary>
    /// The answer lists p before q even when q was finished first. In "p &gt; a b &lt; c &gt; &gt;"
    /// one &lt; drops both a and b, so c alone remains.
    /// </summary>
    [TestCase("p > b > >", "MultipleSelectionWithTargets {p:[b]}")]
    [TestCase("q > e f > p > a c > >", "MultipleSelectionWithTargets {p:[a,c],q:[e,f]}")]
    [TestCase("q > e f > p > a > -q >", "MultipleSelectionWithTargets {p:[a]}")]
    [TestCase("p > a b < c > >", "MultipleSelectionWithTargets {p:[c]}")]
    [TestCase("q > e f > >", Unsatisfied)]
    [TestCase("q > e >", Unsatisfied)]
    [TestCase("p > a < < >", Unsatisfied)]
    [TestCase("p > a b c", "Attempted to select more entities than are valid.")]
    [TestCase("p > a > p", NotSelectable)]
    [TestCase("-p", NotSelected)]
    [TestCase("p > a > q -p", NotSelected)]
    [TestCase("p < <", MayNotCancel)]
    public void The_answer_lists_the_finished_sources_and_needs_the_forced_ones(string moves, string expected) =>
        Assert.That(After(moves), Is.EqualTo(expected));

    /// <summary>
    /// A picked source closes the others until it is finished: "q" leaves nothing available, while
    /// "p &gt; b &gt;" offers q again and lists p as picked. Picks keep their order, hence "ba".
    /// </summary>
    [TestCase("", "pq", "")]
    [TestCase("q", "", "q")]
    [TestCase("p > b", "ac", "b")]
    [TestCase("p > b a", "", "ba")]
    [TestCase("p > b >", "q", "p")]
    [TestCase("p > b > -p", "pq", "")]
    public void What_is_offered_and_what_is_picked_follows_the_player(string moves, string available, string previous)
    {
        Do(moves);

        Assert.That((Letters(Picking.AvailableSelections), Letters(Picking.PreviousSelections)), Is.EqualTo((available, previous)));
    }

    /// <summary>
    /// A number of 2 is an upper limit, since p is content with b alone, while -1 demands the whole
    /// list: q with only e stays unsatisfied.
    /// </summary>
    private MultipleTargetInformation Targets(string letters, int number) =>
        new() { Targets = [.. Ids(letters).Select(id => new TargetInfo { Entity = id })], NumberToSelect = number };
}
