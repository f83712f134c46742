/*
 * Covers the moves that code asks of EnvironmentCameraManager: transitions to stations, the way
 * back to the table, pans, cuts and saved views. Transitions, pans and loads are enumerators that
 * run as routines over frames, while a cut takes effect at once. A new move replaces the one under
 * way. Stations tilt down by 45 degrees, so a camera at height h sees the table h units ahead of
 * itself.
 */
using Stage;

namespace Tests.match.camera;

public sealed class EnvironmentCameraManagerTests : StationTest
{
    private static readonly Vector3 Aside = new(8, 4, 2);

    /// <summary>
    /// A station with 0 does not set the view: the camera ends at 15, while 40 is taken over.
    /// </summary>
    [TestCase(0, 15)]
    [TestCase(40, 40)]
    public void It_glides_to_the_last_station_of_an_id_and_takes_on_its_view(float fieldOfView, float expected)
    {
        // Same id on the opposite side: ending up here would mean that the first station won.
        AddStation("aside", -Aside);
        AddStation("aside", Aside).fieldOfView = fieldOfView;
        Open();

        var move = Manager.StartRoutine(Manager.TransitionTo("aside"));
        Host.RunSeconds(0.5f);
        Assert.That(Place, Close.To((Home + Aside) / 2));
        // Halfway the camera is at (4, 7, -4), and 7 units ahead of z = -4 is 3.
        Assert.That(LookedAt, Close.To(4, 0, 3));

        Host.RunUntil(() => move.IsDone);
        Assert.That((Place, Manager.cam.FieldOfView, Manager.isTransitioning), Is.EqualTo((Aside, expected, false)));
        Assert.That(LookedAt, Close.To(8, 0, 6));
    }

    [Test]
    public void What_it_does_not_know_ends_at_once_and_changes_nothing()
    {
        Open();

        foreach (var move in new[] { Manager.TransitionTo("nowhere"), Manager.TransitionToEnvrionmentAt("nowhere"), Manager.LoadPosition("never") })
            Assert.That(move.MoveNext(), Is.False);
        // The camera is already with the table, so there is no move to return and callers must
        // expect null.
        Assert.That(Manager.TransitionBackToEnvironment(), Is.Null);
        Assert.That((Place, Manager.currentPosition!.GetKey()), Is.EqualTo((Home, "EnvDrag")));
    }

    [TestCase("transition")]
    [TestCase("load")]
    [TestCase("pan")]
    public void A_new_move_takes_over_where_the_camera_is_and_frees_whoever_waited(string next)
    {
        var aside = AddStation("aside", Aside);
        aside.transitionDuration = 4;
        AddStation("home", Home);
        Open();
        // Gives the "load" case a view to go to; LoadPosition without an argument finds the one
        // saved as "default".
        Manager.SavePosition("default");
        var first = Manager.StartRoutine(Manager.TransitionTo(aside));
        Host.RunSeconds(1.5f);
        var halfway = Place;

        aside.transitionDuration = 1;
        Manager.StartRoutine(next switch
        {
            "transition" => Manager.TransitionBackToEnvironment()!,
            "load" => Manager.LoadPosition(),
            _ => Manager.TransitionToEnvrionmentAt("home"),
        });
        Host.RunFrames();
        // The new move starts from where the camera was, without a jump, and the replaced routine
        // ends so that code waiting for it can go on.
        Assert.That(Place, Close.To(halfway));
        Assert.That(first.IsDone);

        // Longer than the 2.5 seconds that the first move had left, so it would show if that one
        // were still pulling the camera to its goal.
        Host.RunSeconds(4);
        Assert.That(Place, Close.To(Home));
    }

    [Test]
    public void A_cut_ends_the_transition_and_faces_the_stations_target()
    {
        var station = Station("close", Aside);
        // The target outweighs the station's own rotation, which would look at (8, 0, 6) and not
        // at the middle of the table.
        station.lookAt = Table;
        station.fieldOfView = -1;
        // Only a few frames in, so the opening transition is still running when the cut is made.
        Host.RunFrames(3);

        Manager.CutTo(station);
        Assert.That(Manager.isTransitioning, Is.False);
        Host.RunSeconds(2);

        Assert.That((Place, Manager.cam.FieldOfView), Is.EqualTo((Aside, 15f)));
        Assert.That(LookedAt, Close.To(Vector3.Zero));
    }

    /// <summary>
    /// If the station does not allow it, the camera returns to its former place at (0, 10, -10).
    /// Otherwise it stays above the station, with x 8 and z 2 from there and the height of 10 from
    /// the table view.
    /// </summary>
    [TestCase(false, 0, -10)]
    [TestCase(true, 8, 2)]
    public void The_player_gets_the_camera_back_where_it_was_or_over_the_station(bool staysThere, float x, float z)
    {
        AddStation("aside", Aside).canTransitionToEnvironment = staysThere;
        Open();

        Finish(Manager.TransitionTo("aside"));
        Finish(Manager.TransitionBackToEnvironment());

        Assert.That(Place, Close.To(x, 10, z));
    }

    /// <summary>
    /// The station sees (8, 0, 6). From height 10 the camera has to stand 10 units before that
    /// point, at z = 6 - 10 = -4. With dragging disabled it stays at home.
    /// </summary>
    [TestCase(true, 8, -4)]
    [TestCase(false, 0, -10)]
    public void It_pans_at_its_own_height_to_what_a_station_sees_if_the_player_could(bool dragEnabled, float x, float z)
    {
        AddStation("aside", Aside);
        Open();
        Manager.SetDragEnabled(dragEnabled);

        Finish(Manager.TransitionToEnvrionmentAt("aside"));

        Assert.That(Place, Close.To(x, 10, z));
    }

    [TestCase(false)]
    [TestCase(true)]
    public void A_saved_view_comes_back_after_a_drag_unless_it_was_a_fleeting_one(bool revertOnMovement)
    {
        Manager.startingPosition.revertOnMovement = revertOnMovement;
        Open();
        Manager.SavePosition("default");
        Drag(300, 0);
        var dragged = Place;

        // Null finds the view saved as "default". If the drag has dropped that view, there is
        // nothing to load and the camera stays.
        Finish(Manager.LoadPosition(null));

        // Guards the fleeting case, which would pass without meaning if the drag had not moved the
        // camera.
        Assert.That(dragged, Is.Not.EqualTo(Home));
        Assert.That(Place, Close.To(revertOnMovement ? dragged : Home));
    }
}
