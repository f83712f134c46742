using ravirorade.match.commands;
using Stage;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;

namespace ravirorade.camera;

/// <summary>
/// Knows the places from which entities are best seen, and hands out the commands that lead there. Both players see a card table from
/// the same place, so those that concern a player or the whole board do nothing.
/// </summary>
public sealed class CameraLocationManager : Component, IOnStarted
{
    public const string DefaultFlavor = "Default";

    private readonly Dictionary<(string Flavor, EntityID? Entity), Transform> entityLocations = [];
    private Camera? cameraToMove;

    public bool Initialized => entityLocations.Count > 0;

    /// <summary>The last move that was handed out, also after its end.</summary>
    public RunCameraDrisk? transitionCommand { get; private set; }

    void IOnStarted.OnStarted() => cameraToMove = GetBelow<Camera>();

    public void Register(EntityCameraLocation location) => entityLocations[(location.Flavor, location.EntityID)] = location.transform;

    /// <summary>A location that has replaced it meanwhile stays.</summary>
    public void Unregister(EntityCameraLocation location)
    {
        var key = (location.Flavor, location.EntityID);
        if (entityLocations.GetValueOrDefault(key) == location.transform)
            entityLocations.Remove(key);
    }

    /// <summary>One that does nothing if there is no such location, or the camera is there.</summary>
    public Command GoToLocationCommand(EntityID entityID, string flavor, bool ignoreAutoRestrictions)
    {
        if (!entityLocations.TryGetValue((flavor, entityID), out var location))
            return new Noop();

        var destination = new GlobalTransform(location);
        if (cameraToMove.IsLive() && destination.Approximately(new GlobalTransform(cameraToMove.transform)))
            return new Noop();
        return transitionCommand = new RunCameraDrisk(destination, flavor, ignoreAutoRestrictions);
    }

    public void InterruptTransition()
    {
        if (transitionCommand is { Started: true, Completed: false })
            transitionCommand.Interrupt();
    }

    public Command GoToPlayerChangedLocation(AccountID newPlayerAccountID) => new Noop();

    public Command GoToRecordedPlayerLocation(AccountID accountID) => new Noop();

    public Command RunGameStart() => new Noop();

    public Command GoToFullBoardCommand(string flavor) => new Noop();

    public void RecordPlayerLocation() { }

    public void SetCameraStartLocation() { }
}
