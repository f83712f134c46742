/*
 * Checks the root step of a targeted request, where the player picks a source entity before its
 * targets. Moves are written as a string: a letter picks, a letter behind a minus takes the pick
 * back, > advances and < cancels. After plays them and gives the answer or the refusal as text.
 * The hint test plays no moves and reads the open node directly.
 */
using Networking.selection;
using Networking.selection.messages;
using zyv.core.match.selection;

namespace Tests;

public sealed class SelectionWithTargetsNodeTests : OfferTest
{
    [TestCase(">", Unsatisfied)]
    [TestCase("<", MayNotCancel)]
    [TestCase("a < <", MayNotCancel)]
    [TestCase("a -a >", Unsatisfied)]
    [TestCase("a b >", "SelectionWithTargets {entityID:b,targetResponses:[]}")]
    [TestCase("c", "Attempted to select an entity that does not exist.")]
    [TestCase("a -b", "Attempt to unselect an entity that was not previously selected.")]
    public void A_forced_choice_takes_one_of_the_offered_entities_and_nothing_else(string moves, string expected)
    {
        // Both target lists are empty, so > answers without a second step. In "a b >" the later
        // pick replaces the first.
        Open(new SelectionWithTargetsRequired { Forced = true, TargetMap = { [Id('a')] = [], [Id('b')] = [] } });

        Assert.That(After(moves), Is.EqualTo(expected));
    }

    [TestCase(false, "<", "SelectionWithTargets -")]
    [TestCase(true, "<", MayNotCancel)]
    [TestCase(true, "a > < <", MayNotCancel)]
    public void Backing_out_of_the_first_step_of_a_skipped_root_passes_unless_it_is_forced(bool forced, string moves, string expected)
    {
        // The second step is there for "a > < <": the first < returns from it, and the next one is
        // refused at the start.
        var request = Asking(Step("ab"), Step("cd"));
        request.Forced = forced;
        Open(request);

        Assert.That(After(moves), Is.EqualTo(expected));
    }

    [Test]
    public void A_root_with_several_entities_cannot_be_skipped()
    {
        var request = Asking(Step("ab"));
        request.TargetMap[Id('q')] = [];

        Assert.That(() => Open(request), Throws.InvalidOperationException.With.Message.StartsWith("Ignore first is only valid"));
    }

    [Test]
    public void Preferences_become_hints_and_what_has_none_is_strong()
    {
        // The entity a is listed twice and keeps both strengths in order, of which HintStrength
        // gives Forced. The unlisted c reads as Strong but has no entry in AllHintStrengths.
        Open(new SelectionWithTargetsRequired
        {
            TargetPreferences =
                [(Id('a'), TargetPreference.ForcedAttacker), (Id('b'), TargetPreference.Suboptimal), (Id('a'), TargetPreference.Depleted)],
        });
        var root = (IHintedEntitySelection)Picking;

        Assert.That(Ids("abc").Select(root.HintStrength), Is.EqualTo(new[] { TargetStrength.Forced, TargetStrength.Weak, TargetStrength.Strong }));
        Assert.That(root.HintStrengths(Id('a')), Is.EqualTo(new[] { TargetStrength.Forced, TargetStrength.Depleted }));
        Assert.That(Letters(root.AllHintStrengths().Keys), Is.EqualTo("ab"));
    }
}
