/*
 * Runs the command for a camera transition against a manager that is given two stations of its
 * own. Each case names a station, with or without a placeholder for the player's seat, and checks
 * where the camera stands and when the command completes.
 */
using marro;
using ravirorade.match.behaviours;
using Vesk.messages.effect;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;

namespace Tests;

/// <summary>The card game's rules ask for no camera; this is the command with its mirror, and stations that the table doesn't have.</summary>
public sealed class CameraEffectTests : MatchTest
{
    [TestCase("Seat{0}", 0, "Seat0")]
    [TestCase("Seat{0}", 1, "Seat1")]
    [TestCase("Seat1", null, "Seat1")]
    [TestCase("Seat{0}", 2, "EnvDrag", Description = "A stranger has no seat.")]
    public void The_camera_goes_to_the_station_of_the_players_seat_and_rests_there(string id, int? seat, string expected)
    {
        StartAtChoice(Solo());
        var camera = Finder.FindOrThrow<EnvironmentCameraManager>();
        camera.positions = [Station("Seat0"), Station("Seat1")];
        camera.Init();
        // The new account at the end belongs to no player; the case with seat 2 picks it.
        AccountID[] accounts = [.. Finder.FindOrThrow<ZOVEntitiesProvider>().ZOVEntities.PlayerAccounts, new()];
        // With animations skipped the transition would take no time to observe.
        Host.SkipsAnimations = false;

        var command = new CameraTransitionEffectCommand(new CameraTransitionEffect { CameraID = id, PlayerID = seat is { } i ? accounts[i] : null, DelayAfter = 1 });
        CommandUtil.Execute(command);
        Host.RunSeconds(0.9f);
        // At 0.9 seconds the transition of 0.2 is over but the delay of 1 is not, so the camera
        // rests while the command is still open. The end comes at about 1.2 seconds, before the
        // 1.5 reached below.
        Assert.That((camera.currentPosition!.positionID, camera.isTransitioning, command.Completed), Is.EqualTo((expected, false, false)));

        Host.RunSeconds(0.6f);
        Assert.That(command.Completed);

        // Copies the starting position, so a station differs from it only in its name and its
        // short duration.
        EnvironmentCameraPosition Station(string name)
        {
            var station = camera.Clone(camera.startingPosition);
            (station.positionID, station.transitionDuration) = (name, 0.2f);
            return station;
        }
    }
}
