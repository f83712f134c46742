/*
 * Checks which camera place CameraLocationManager offers for an entity and a flavour. The set-up
 * builds a rig tagged for Finder, with a camera below it, and a mirror with two cards in a hand.
 * View puts a card view with an EntityCameraLocation into the scene, and PlaceOf asks the manager
 * for a command and reads the X of its destination, so one number tells the places apart.
 */
using marro;
using ravirorade.camera;
using ravirorade.match.commands;
using Stage;
using zyv.core;

namespace Tests.match.camera;

public sealed class CameraLocationManagerTests : TableTest
{
    private CameraLocationManager locations = null!;

    [SetUp]
    public void MakeManager()
    {
        locations = new CameraLocationManager();
        new SceneObject("Rig", Finder.TAG) { locations, new SceneObject("Camera") { new Camera() } }.EnterScene();
        MakeMirror("Hand: a b");
    }

    [Test]
    public void Locations_follow_the_entities_of_their_views_even_when_two_swap()
    {
        var (first, second) = (View("a", x: 1), View("b", x: 2));
        Assert.That((PlaceOf("a"), PlaceOf("b")), Is.EqualTo(((float?)1, (float?)2)));

        // Init binds a live view to the other entity. For a moment both views stand for b, and the
        // second call must not wipe out what the first has entered.
        first.Init(Mirror["b"], null);
        second.Init(Mirror["a"], null);
        Host.RunFrames();
        Assert.That((PlaceOf("a"), PlaceOf("b")), Is.EqualTo(((float?)2, (float?)1)));

        // This view shows b by now, so b loses its place; a keeps its own until the second view is
        // destroyed.
        first.poolable.Despawn();
        Assert.That(PlaceOf("b"), Is.Null);
        second.gameObject.DestroyNow();
        Assert.That(locations.Initialized, Is.False);
    }

    [Test]
    public void There_is_no_move_to_another_flavour_or_to_where_the_camera_is()
    {
        View("a", x: 1, flavor: "Close");
        // Zero is where the camera stands already, so no move is offered although the flavour
        // fits.
        View("b", x: 0);

        Assert.That((PlaceOf("a"), PlaceOf("b")), Is.EqualTo(((float?)null, (float?)null)));
        Assert.That(locations.transitionCommand, Is.Null);
        Assert.That(PlaceOf("a", "Close"), Is.EqualTo(1));

        // The command ends at its first step, so the interruption comes too late to mark it.
        Assert.That(locations.transitionCommand!.MoveNext(), Is.False);
        locations.InterruptTransition();
        Assert.That(locations.transitionCommand.Interrupted, Is.False);
    }

    /// <summary>
    /// A result that is not a RunCameraDrisk, null included, reads as null and stands for no move.
    /// </summary>
    private float? PlaceOf(string card, string flavor = "Default") =>
        (locations.GoToLocationCommand(Mirror[card].EntityID, flavor, false) as RunCameraDrisk)?.destination.position.X;

    private EntityView View(string card, float x, string flavor = "")
    {
        var view = new SceneObject { new Transform { LocalPosition = new Vector3(x, 0, 0) }, new EntityCameraLocation { flavor = flavor } }.Add<EntityView>();
        view.gameObject.EnterScene();
        view.Init(Mirror[card], null);
        Host.RunFrames();
        return view;
    }
}
