/*
 * Checks that a Selectable is interactable only while the camera sees its collider. Piece builds
 * the object with its validators and opens the scene; the tests then move the camera or change its
 * lens and run frames, so that the change can reach the validator.
 */
using marro;
using ravirorade.ui;
using Stage;
using Stage.UI;

namespace Tests.match.camera;

public sealed class OnScreenSelectableValidatorTests : StationTest
{
    [Test]
    public void A_piece_can_be_selected_only_while_the_camera_sees_it()
    {
        var piece = Piece(new BoxCollider()).Get<Selectable>()!;
        Assert.That(piece.Interactable);

        Manager.UpdateAxialCameraMovement(Vector3.Right * 8);
        Host.RunFrames(2);
        Assert.That(piece.Interactable, Is.False);

        // The camera stays where it was moved to, so the changed field of view alone must bring
        // the piece back.
        Manager.cam.FieldOfView = 60;
        Host.RunFrames(2);
        Assert.That(piece.Interactable);
    }

    [Test]
    public void A_camera_at_rest_tells_nobody()
    {
        Piece(new BoxCollider());
        // Subscribed after the scene has opened, so updates from the set-up are not recorded.
        Services.Get<CameraUpdateManager>()!.onCameraUpdate.Add(() => Happened.Add("moved"));

        Host.RunFrames(5);

        Assert.That(Happened, Is.Empty);
    }

    [Test]
    public void Without_a_collider_it_says_so_once_and_is_never_valid()
    {
        Assert.That(Piece().Get<OnScreenSelectableValidator>()!.Validate(), Is.False);
        Assert.That(Logged.Count(line => line.Contains("[OnScreenSelectable] No Collider set")), Is.EqualTo(1));
    }

    /// <summary>
    /// The service and the optional collider are in place before the piece enters the scene, so its
    /// components find them when they start.
    /// </summary>
    private SceneObject Piece(BoxCollider? collider = null)
    {
        Services.Add<CameraUpdateManager>();
        var piece = new SceneObject("Piece") { new Selectable(), new DirtySelectableValidator(), new OnScreenSelectableValidator() };
        if (collider is not null)
            piece.Add(collider);
        piece.EnterScene();
        Open();
        return piece;
    }
}
