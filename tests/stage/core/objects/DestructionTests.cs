/*
 * Checks what destroying does to a component or scene object: how it looks through other
 * references, when it goes, and whether its memory can be freed. DestroyNow acts at once, whereas
 * Destroy takes effect when Host runs a frame. The tests with Destroy therefore run one before
 * they look.
 */
using System.Runtime.CompilerServices;
using Stage;

namespace Tests.Objects;

public sealed class DestructionTests : StageTest
{
    private interface ITarget;

    [Test]
    public void Destroyed_means_none_through_interfaces_and_generics_yet_it_stays_a_key()
    {
        var target = new Target();
        var card = new SceneObject { target }.EnterScene();
        // IsLive has to work through an interface that knows nothing of the engine, where a plain
        // null check would still see an object.
        ITarget behindInterface = target;
        var points = new Dictionary<ITarget, int> { [target] = 3 };

        card.DestroyNow();
        Assert.Multiple(() =>
        {
            Assert.That(behindInterface.IsLive(), Is.False);
            Assert.That(behindInterface.OrNone(), Is.Null);
            // Destruction must leave equality and hash code alone, or the dictionary could no
            // longer find its entry.
            Assert.That(points[behindInterface], Is.EqualTo(3));
            Assert.That(((object?)null).IsLive(), Is.False);
            // An object that the engine does not manage counts as live as long as it is not null.
            Assert.That("a text".IsLive());
        });
    }

    [Test]
    public void A_component_can_go_alone()
    {
        var diary = new Diary(Happened, "card");
        var card = new SceneObject { diary }.EnterScene();
        diary.Destroy();
        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("card created, card activated, card deactivated, card destroyed"));
        Assert.That(card.Get<Diary>(), Is.Null);
        Assert.That(card.IsLive());
    }

    [Test]
    public void What_callbacks_and_end_of_frame_waits_destroy_goes_in_the_same_frame()
    {
        var second = new SceneObject().EnterScene();
        var third = new SceneObject().EnterScene();
        // Destroying first sets off the destruction of second from within a callback, so the
        // engine has to deal with additions while it is already destroying.
        var first = new SceneObject { new Diary(Happened, "first").On("destroyed", second.Destroy) }.EnterScene();
        var owner = new SceneObject().EnterScene().Add<Target>();
        owner.StartRoutine(DestroyLate());
        first.Destroy();

        Host.RunFrames(1);
        Assert.That(second.IsLive(), Is.False);
        Assert.That(third.IsLive(), Is.False);

        System.Collections.IEnumerator DestroyLate()
        {
            // The routine resumes at the end of the frame, and what it destroys then must still go
            // in that frame.
            yield return Wait.EndOfFrame;
            third.Destroy();
        }
    }

    private sealed class Target : Component, ITarget;

    [Test]
    public void The_only_component_of_its_class_is_let_go_when_it_is_destroyed()
    {
        var destroyed = MakeAndDestroy();
        // Gives the engine frames in which to drop its own references before the collection.
        Host.RunFrames(2);
        GC.Collect();

        Assert.That(destroyed.IsAlive, Is.False);

        // Without inlining, the local variable ends with this method. Otherwise a reference left
        // in the caller's frame could keep the object alive through the collection.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference MakeAndDestroy()
        {
            // No other test uses Loner, so no newer component of the class can push this one out
            // of whatever the engine remembers for it.
            var loner = new SceneObject().EnterScene().Add<Loner>();
            loner.DestroyNow();
            return new WeakReference(loner);
        }
    }

    private sealed class Loner : Component;
}
