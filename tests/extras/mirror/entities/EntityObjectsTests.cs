/*
 * Checks that objects named after a pile wait until the EntitiesProvider is initialized, and then
 * pass on the data of the entity with that name.
 */
using Stage;
using zyv.core;
using zyv.core.data;
using zyv.core.match.data;

namespace Tests;

public sealed class EntityObjectsTests : ClientTest
{
    [Test]
    public void An_object_waits_for_the_mirror_and_then_shows_its_entity()
    {
        var provider = new EntitiesProvider();
        var shown = new SubscriptionProvider();
        new SceneObject("Mirror", Finder.TAG) { provider }.EnterScene();
        new SceneObject("Trick") { shown, new PlaymatPileObject { PileName = "Trick" } }.EnterScene();
        new SceneObject("Attic") { new SubscriptionProvider(), new PlaymatPileObject { PileName = "Attic" } }.EnterScene();
        // Waiting must be silent: the log may hold a single line at the end, and that one is about
        // Attic.
        Host.RunFrames(3);
        Assert.That(() => provider.Entities, Throws.InvalidOperationException);

        // There is no Attic here, so that object finds nothing.
        var mirror = new PlainEntities("Hand: a", "Trick: b");
        provider.Initialize(mirror);
        Host.RunFrames(1);

        Assert.That(shown.Data, Is.SameAs(mirror["Trick"].Composition));
        Assert.That(Logged.Single(), Does.Contain("Could not find entity for Attic"));
    }
}
