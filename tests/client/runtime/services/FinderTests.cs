/*
 * Checks how Finder looks up services: components on scene objects that carry its tag, asked for
 * by their class, a base class or an interface. Serve puts each service on a tagged object of its
 * own, so that two can compete and one can go without the other.
 */
using Stage;
using zyv.core;

namespace Tests.Runtime.Services;

public sealed class FinderTests : ClientTest
{
    [Test]
    public void A_service_is_found_by_class_base_class_and_interface_even_when_it_is_not_enabled()
    {
        var service = Serve(new Loud { enabled = false });
        Assert.Multiple(() =>
        {
            Assert.That(Finder.FindOrThrow<Loud>(), Is.SameAs(service));
            Assert.That(Finder.FindOrThrow<Speaker>(), Is.SameAs(service));
            Assert.That(Finder.FindOrThrow<ISpeaker>(), Is.SameAs(service));
        });
    }

    [Test]
    public void Only_tagged_objects_hold_services()
    {
        new SceneObject("Elsewhere") { new Loud() }.EnterScene();
        Assert.That(Finder.TryFind<Loud>(out _), Is.False);
        Assert.That(() => Finder.FindOrThrow<Loud>(), Throws.InvalidOperationException.With.Message.EqualTo("Could not find Loud"));
    }

    [TestCase("deactivate")]
    [TestCase("destroy")]
    [TestCase("untag, then clear")]
    [TestCase("untag, then load a scene")]
    public void The_first_stays_the_answer_until_it_goes(string how)
    {
        var first = Serve(new Loud());
        var second = Serve(new Loud());
        // This first search also gives Finder an answer to remember, which the ways of leaving
        // below must then undo.
        Assert.That(Finder.FindOrThrow<ISpeaker>(), Is.SameAs(first));

        switch (how)
        {
            case "deactivate":
                first.gameObject.IsActive = false;
                break;
            case "destroy":
                first.gameObject.DestroyNow();
                break;
            // A changed tag is followed by a step that makes Finder search anew, here by hand and
            // below through loading a scene. Deactivating and destroying need no such step.
            case "untag, then clear":
                first.gameObject.Tag = "";
                Finder.ClearCache();
                break;
            case "untag, then load a scene":
                first.gameObject.Tag = "";
                Scenes.Register("Menus", () => []);
                Scenes.LoadBeside("Menus");
                Host.RunFrames();
                break;
        }
        Assert.That(Finder.FindOrThrow<ISpeaker>(), Is.SameAs(second));

        // Only the component goes here; its tagged object stays. The null below also shows that
        // the first service, where it is merely inactive or untagged, doesn't come back.
        second.DestroyNow();
        Assert.That(Finder.TryFind<ISpeaker>(), Is.Null);
    }

    private static Loud Serve(Loud service)
    {
        new SceneObject("Services", Finder.TAG) { service }.EnterScene();
        return service;
    }

    private interface ISpeaker;

    private abstract class Speaker : Component, ISpeaker;

    private sealed class Loud : Speaker;
}
