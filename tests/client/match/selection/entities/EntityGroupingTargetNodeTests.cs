/*
 * Checks a step whose choices are whole groups of entities. The node is reached through a
 * VeskSelectionNodeFactory, which has to be set before the request is opened.
 */
using jy.selection;
using Networking.selection.targetinformation;
using zyv.core.match.selection;

namespace Tests.Responding;

public class EntityGroupingTargetNodeTests : OfferTest
{
    [Test]
    public void Where_groups_are_too_few_all_are_needed_and_the_answer_lists_them_as_they_were_picked()
    {
        var factory = new VeskSelectionNodeFactory();
        Selection.OverrideFactory(factory);
        Open(Asking(new EntityGroupingTargetInformation { ValidTargets = [new() { Items = Ids("ab") }, new() { Items = Ids("c") }], Forced = true, MinimumToSelect = 3 }));
        var node = (EntityGroupingTargetNode)Selection.CurrentChoice!;
        var (first, second) = (node.Available[0], node.Available[1]);

        node.Select(first);
        node.Unselect(first);
        // A group that is taken back goes to the end of those on offer.
        Assert.That(node.Available, Is.EqualTo([second, first]));
        Assert.That(() => node.Unselect(first), Throws.Exception.With.Message.EqualTo(NotSelected));

        node.Select(second);
        Assert.That(After(">"), Is.EqualTo(Unsatisfied));
        node.Select(first);
        // The groups are joined in the order of picking, so c comes before a and b.
        Assert.That(After(">"), Does.Contain("entityList:[c,a,b]"));
    }
}
