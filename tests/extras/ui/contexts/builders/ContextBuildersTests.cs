/*
 * Checks three ways to build an input context from the screen: out of a list of controls, from a
 * canvas group that blocks, and from separate parts that share an id. Components are added to
 * Screen, frames run so that they take effect, and Available or Selected then tells what keys can
 * reach.
 */
using lib.vesk.src.input.context;
using Stage;
using Stage.UI;
using vorn.pilk.ui;
using zyv.core.input.context;
using zyv.core.util;

namespace Tests.ui.contexts.builders;

public sealed class ContextBuildersTests : ContextTest
{
    [Test]
    public void Controls_that_are_named_are_all_that_keys_reach()
    {
        var mine = AddButton("Mine");
        AddButton("Other");
        Screen.Add(new CreateExplicitInputContext { explicitAvailableSelectables = [mine] });
        Host.RunFrames(2);
        Assert.That(Available, Is.EqualTo("Mine"));
    }

    [Test]
    public void A_group_blocks_keys_for_as_long_as_it_blocks_pointers()
    {
        AddContext(0, AddButton("Play"));
        var group = new CanvasGroup { BlocksRays = false };
        Screen.Add(new SceneObject { group, new CreateBlockingInputContextForCanvasGroup() });
        // Goes through both changes and ends on blocking, so that destroying the group below has a
        // block to lift. That must happen at once, as no frame runs in between.
        foreach (var blocks in new[] { false, true, false, true })
        {
            group.BlocksRays = blocks;
            Host.RunFrames(2);
            Assert.That(Selected, Is.EqualTo(blocks ? "nothing" : "Play"));
        }
        group.gameObject.DestroyNow();
        Assert.That(Selected, Is.EqualTo("Play"));
    }

    [Test]
    public void A_part_of_the_screen_joins_the_first_context_of_its_id()
    {
        Managers.Add<MultiHeirarchicalInputContextRegistrar>();
        var hand = Screen.Add(new SceneObject { Control("Card") });
        Screen.Add(new CreateMultiHeirarchyInputContext { inputContextID = "Table", hierarchyParents = [hand.transform], layer = 1 });
        Screen.Add(new CreateMultiHeirarchyInputContext { inputContextID = "Table" });
        var joiner = new RegisterTransformWithInputContext { inputContextID = "Table" };
        var bar = Screen.Add(new SceneObject { joiner, new VersionedParentTransform() });
        Host.RunFrames(2);

        joiner.Event_Register();
        // The control is added after its parent was registered, so it is reachable only if the
        // context notices later children.
        bar.Add(Control("Menu"));
        Host.RunFrames();
        Assert.That(Available, Is.EqualTo("Card Menu"));
        Assert.That(Logged.Single(), Does.Contain("An input context with ID `Table` has already been registered!"));
    }
}
