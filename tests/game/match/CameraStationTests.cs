/*
 * Makes sure that the camera manager leaves the table's camera as it was built. The view is
 * compared with that of a newly built table camera, after gestures, after direct calls and after a
 * saved position is loaded. One test also removes the manager and compares whole pictures.
 */
using marro;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Tests.Playing;
using Tricks.Table;
using zyv.core;

namespace Tests;

public sealed class CameraStationTests : PlayingTest
{
    /// <summary>
    /// The point where the mouse and finger gestures begin, away from the cards.
    /// </summary>
    private static readonly Vector2 EmptyTable = new(300, 400);

    private static EnvironmentCameraManager Manager => Finder.FindOrThrow<EnvironmentCameraManager>();

    [TestCase(1280, 800)]
    [TestCase(2000, 700)]
    [TestCase(900, 1100)]
    public void The_table_looks_as_it_does_without_a_manager(int width, int height)
    {
        Host.Screen.Resize(width, height, fullScreen: false);
        Host.RunFrames(3);
        Manager.SavePosition("default");
        // Loading is a routine, so it is run to its end before the picture is taken.
        var wayBack = Manager.StartRoutine(Manager.LoadPosition());
        Host.RunUntil(() => wayBack.IsDone);
        var managed = new Shot(Host.TakePicture());
        AssertCameraIsAsBuilt();

        var (camera, plain) = (Camera.Main!, TableCamera.Build().Get<Camera>()!);
        // The manager goes first, so that it can have no part in the second picture; the view is
        // then set by hand from the newly built camera.
        Manager.gameObject.DestroyNow();
        (camera.transform.Position, camera.transform.Rotation, camera.FieldOfView) = (plain.transform.Position, plain.transform.Rotation, plain.FieldOfView);

        Assert.That(new Shot(Host.TakePicture()), Is.EqualTo(managed));
    }

    [Test]
    public void While_the_table_waits_the_manager_is_not_called_and_a_hand_over_need_not_wait_for_it()
    {
        // Without these interfaces the manager has no call in each frame, and so costs nothing
        // while the table waits.
        Assert.That(Manager, Is.Not.InstanceOf<IEveryFrame>().And.Not.InstanceOf<IAfterEveryFrame>());
        Assert.That(Manager.isTransitioning, Is.False);
        // The first step already ends the routine, so whoever waits for it loses no frame.
        Assert.That(Manager.LoadPosition().MoveNext(), Is.False);
    }

    [TestCase("wheel")]
    [TestCase("drag")]
    [TestCase("one finger")]
    [TestCase("two fingers")]
    [TestCase("keys")]
    [TestCase("right stick")]
    public void No_gesture_moves_the_camera_or_plays_a_card(string gesture)
    {
        // Read before the gesture: a drag or key that played a card would change the hand without
        // moving the camera.
        var before = HandNow;

        Make(gesture);
        Host.RunSeconds(0.5f);

        AssertCameraIsAsBuilt();
        Assert.That(HandNow, Is.EqualTo(before));
    }

    [Test]
    public void It_refuses_input_even_if_it_is_offered_some()
    {
        // False tells the caller that the input was not used. The calls are made directly, past
        // the input system, so the refusal has to come from the manager itself.
        Assert.That(Manager.HandleScroll(3), Is.False);
        Assert.That(Manager.HandleEnvironmentDrag(Table.transform), Is.False);
        Manager.UpdateAxialCameraMovement(Vector3.Right);

        AssertCameraIsAsBuilt();
    }

    /// <summary>
    /// Fingers and stick are still down when this returns, so the half second that follows in the
    /// test runs with the gesture held.
    /// </summary>
    private void Make(string gesture)
    {
        var away = new Vector2(40, 90);
        switch (gesture)
        {
            case "wheel":
                Host.Scroll(EmptyTable, 5);
                break;
            case "drag":
                Host.Drag(EmptyTable, EmptyTable + away);
                break;
            case "one finger":
                Host.PutFinger(EmptyTable);
                // Goes by way of (320, 445) to (340, 490), so that the finger is seen to move
                // twice, as in a real drag.
                Host.MoveFinger(EmptyTable + away / 2);
                Host.MoveFinger(EmptyTable + away);
                break;
            case "two fingers":
                Host.PutFinger(EmptyTable);
                // The fingers start about 25 pixels apart and end about 197 apart, which is a wide
                // spread as for zooming.
                Host.PutFinger(EmptyTable + away / 4, finger: 1);
                Host.MoveFinger(EmptyTable - away);
                Host.MoveFinger(EmptyTable + away, finger: 1);
                break;
            case "keys":
                foreach (var key in new[] { Key.W, Key.A, Key.S, Key.D })
                {
                    Host.Hold(key);
                    Host.RunFrames(5);
                    // Looks while the key is down, as a camera that sprang back on release would
                    // pass a check made only at the end.
                    AssertCameraIsAsBuilt();
                    Host.Release(key);
                }
                break;
            case "right stick":
                Host.Push(GamepadAxis.HorizontalRight, 1);
                Host.Push(GamepadAxis.VerticalRight, -1);
                break;
        }
    }

    /// <summary>
    /// Builds a new table camera for each comparison, so the test holds no numbers of its own and
    /// follows a change of the table's view. Position, rotation and field of view have to be equal,
    /// without a tolerance.
    /// </summary>
    private static void AssertCameraIsAsBuilt() => Assert.That(ViewOf(Camera.Main!), Is.EqualTo(ViewOf(TableCamera.Build().Get<Camera>()!)));

    private static (Vector3, Quaternion, float) ViewOf(Camera camera) => (camera.transform.Position, camera.transform.Rotation, camera.FieldOfView);
}
