/*
 * Checks how GameManagers registers the IGameManager components that share its scene object and
 * hands them out through static look-ups. A test enters an object holding a registry and then asks
 * the static side, so one registration outlives the statement that made it. Quitting the program,
 * or a later registry, decides when that registration gives way.
 */
using Stage;
using zyv.core;

namespace Tests.runtime.startup;

public sealed class GameManagersTests : ClientTest
{
    [TestCase("", true)]
    [TestCase("Untagged", true)]
    [TestCase("GameManager", true)]
    [TestCase("Mine", false)]
    public void Services_beside_the_managers_can_be_found_unless_the_object_has_a_tag_of_its_own(string tag, bool found)
    {
        // Only a tag of the object's own, such as "Mine", hides the Tally; an empty tag,
        // "Untagged" and "GameManager" leave it to be found.
        new SceneObject("Main", tag) { new Tally(), new GameManagers() }.EnterScene();
        Assert.That(Finder.TryFind<Tally>(out _), Is.EqualTo(found));
    }

    [Test]
    public void A_manager_is_found_by_class_and_by_interface_until_the_program_ends()
    {
        // Two managers of one class stand on one object: the first in component order is kept, the
        // second only causes the logged error.
        Tally first = new(), second = new();
        var managers = new GameManagers();
        new SceneObject("Main") { first, managers, second }.EnterScene();

        Assert.That(GameManagers.GetMgr<Tally>(), Is.SameAs(first));
        Assert.That(GameManagers.GetMgr<ICount>(), Is.SameAs(first));
        Assert.That(GameManagers.TryGetMgr<string>(out _), Is.False);
        Assert.That(Logged, Is.EqualTo(new[] { $"Error: Duplicate GameManager for type: {typeof(Tally).FullName}" }));

        managers.HandleApplicationQuit();
        Assert.That(GameManagers.GetMgr<Tally>(), Is.Null);
    }

    [Test]
    public void A_later_registry_takes_over_and_the_end_of_the_first_changes_nothing()
    {
        Assert.That(GameManagers.Get, Throws.Exception.With.Message.StartsWith("GameManager not found."));
        var first = new SceneObject("First") { new GameManagers() }.EnterScene();
        var second = new GameManagers();
        new SceneObject("Second") { second }.EnterScene();
        // The first object goes after the second registry took over, so its teardown must leave
        // the newer registration alone.
        first.DestroyNow();
        Assert.That(GameManagers.Get(), Is.SameAs(second));
    }

    private interface ICount;

    private sealed class Tally : Component, IGameManager, ICount;
}
