/*
 * Checks steps that pick entities by weight, where the sum is to come as near to a target as it
 * can without crossing it. Each case gives mode, target and weights to Knapsack, makes its moves
 * and looks at what is still on offer and whether the step may advance.
 */
using Networking.selection;
using Networking.selection.targetinformation;
using static Networking.selection.KnapsackSelectionMode;

namespace Tests;

/// <summary>The weights belong to a, b, c and so on.</summary>
public sealed class KnapsackEntityListTargetNodeTests : OfferTest
{
    /// <summary>
    /// With target 5, the weights 0 and -1 are not offered at the start, as they bring the sum no
    /// nearer. After c the sum is 4, and adding 2 or 3 would cross 5, so the step is done. With 5
    /// and -1 both taken the sum is also 4, but taking b out would reach 5, so it is not.
    /// </summary>
    [TestCase(AsMuchAsPossibleButNoMoreThan, 5, new[] { 2, 3, 4, 0, -1 }, "", "abc", false)]
    [TestCase(AsMuchAsPossibleButNoMoreThan, 5, new[] { 2, 3, 4 }, "c", "", true)]
    [TestCase(AsMuchAsPossibleButNoMoreThan, 5, new[] { 2, 3, 4 }, "b", "a", false)]
    [TestCase(AsMuchAsPossibleButNoMoreThan, 5, new[] { 2, 3, 4 }, "b a", "", true)]
    [TestCase(AsMuchAsPossibleButNoMoreThan, 5, new[] { 2, 3, 4 }, "b a <", "abc", false)]
    [TestCase(AsMuchAsPossibleButNoMoreThan, 5, new[] { 5, -1 }, "a b", "", false, Description = "Taking b out comes nearer.")]
    [TestCase(AsMuchAsPossibleButNoMoreThan, 1, new[] { 2, 3 }, "", "", true)]
    [TestCase(AsLittleAsPossibleButNoLessThan, -3, new[] { -1, -2, -4 }, "", "ab", false)]
    [TestCase(AsLittleAsPossibleButNoLessThan, -3, new[] { -1, -2, -4 }, "b a", "", true)]
    [TestCase(AsLittleAsPossibleButNoLessThan, 3, new[] { 3, 1 }, "a b", "", false)]
    [TestCase(AsLittleAsPossibleButNoLessThan, 3, new[] { 3, 1 }, "a b -b", "", true)]
    public void It_is_done_when_nothing_brings_the_sum_nearer_without_crossing_the_target(
        KnapsackSelectionMode mode, int target, int[] weights, string moves, string available, bool mayAdvance)
    {
        Open(Asking(Knapsack(mode, target, weights, forced: true)));
        Do(moves);

        Assert.That((Letters(Picking.AvailableSelections), Picking.MayAdvance), Is.EqualTo((available, mayAdvance)));
    }

    [TestCase(">", "entityList:[]")]
    [TestCase("b >", Unsatisfied)]
    [TestCase("b a >", "entityList:[b,a]")]
    public void A_free_step_can_be_skipped_but_not_left_half_done(string moves, string expected)
    {
        Open(Asking(Knapsack(AsMuchAsPossibleButNoMoreThan, 5, [1, 1], forced: false)));

        // Both weights of 1 fit under 5, so b alone is half done and only both together will do.
        // The maximum of 5 is more than the two targets there are.
        Assert.That((Picking.MinToSelect, Picking.MaxToSelect), Is.EqualTo((2, 5)));
        Assert.That(After(moves), Does.Contain(expected));
    }

    /// <summary>
    /// Zip stops at the shorter side, so three weights make targets of a, b and c only.
    /// </summary>
    private KnapsackEntityListTargetInformation Knapsack(KnapsackSelectionMode mode, int target, int[] weights, bool forced) => new()
    {
        knapsackSelectionMode = mode,
        TargetWeight = target,
        ValidTargets = Ids("abcde").Zip(weights).ToDictionary(),
        Forced = forced,
    };
}
