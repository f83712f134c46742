using Stage;
using Stage.UI;
using zyv.core.input.context;
using zyv.core.util;

namespace Tests.ui.contexts.builders;

public sealed class CreateInputContextTests : ContextTest
{
    [Test]
    public void A_screen_has_the_keys_from_the_frame_after_it_appears_until_it_goes()
    {
        var builder = new CreateHeirarchicalInputContext();
        builder.OnContextCreated.Add(() => Happened.Add("created"));
        var menu = Screen.Add(new SceneObject { builder });
        menu.IsActive = false;
        Host.RunFrames(3);
        Assert.That(builder.IsContextActive, Is.False);

        menu.IsActive = true;
        menu.Add(Control("Filled in later"));
        Host.RunUntil(() => builder.IsContextActive);
        Assert.That((Selected, TakeHappened()), Is.EqualTo(("Filled in later", "")));
        Host.RunFrames();
        Assert.That(TakeHappened(), Is.EqualTo("created"));

        menu.DestroyNow();
        Assert.That((Available, Logged.Count()), Is.EqualTo(("", 0)));
    }

    [Test]
    public void It_takes_the_controls_below_it_down_to_a_marker()
    {
        Screen.Add(new SceneObject("Root")
        {
            new Button(), new CreateHeirarchicalInputContext(), new TerminateHeirarchicalContextTree(),
            new SceneObject("Hidden", active: false) { new Button(), Control("Deep") },
            new SceneObject("Marked") { new Button(), new TerminateHeirarchicalContextTree(), Control("Inner") },
        });
        Host.RunFrames(2);
        Assert.That(Available, Is.EqualTo("Hidden Deep Marked"));
    }

    [Test]
    public void Rows_that_come_later_are_reached_where_their_parent_counts_them()
    {
        var (plain, counting) = (new SceneObject(), new SceneObject { new VersionedParentTransform() });
        Screen.Add(new SceneObject { new CreateHeirarchicalInputContext(), plain, counting });
        Host.RunFrames(2);

        plain.Add(Control("Unnoticed"));
        Host.RunFrames(2);
        Assert.That(Available, Is.Empty);
        counting.Add(Control("Row"));
        Host.RunFrames();
        Assert.That(Available, Is.EqualTo("Unnoticed Row"));
    }

    [Test]
    public void A_change_is_counted_upwards_as_far_as_it_is_passed_on()
    {
        var chain = new[] { true, false, true, true }.Select(passes => new VersionedParentTransform { propagateUpHierarchy = passes }).ToList();
        var lowest = chain.Aggregate(Screen, (parent, counter) => parent.Add(new SceneObject { counter }));
        Host.RunFrames();
        var before = chain.ConvertAll(counter => counter.Version);

        lowest.Add(new SceneObject());
        Assert.That(chain.Zip(before, (counter, version) => counter.Version - version), Is.EqualTo([0, 1, 1, 1]));
    }
}
