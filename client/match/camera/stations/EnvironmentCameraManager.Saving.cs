using System.Collections;
using Stage;

namespace marro;

// Views that are kept under a tag, to return to after a cut scene or a hand-over.
public sealed partial class EnvironmentCameraManager
{
    private const string defaultSavePosition = "default";

    private readonly Dictionary<string, EnvironmentCameraPositionData> savedPositions = [];
    private string lastLoadedPosition = defaultSavePosition;

    /// <summary>Keeps where the current station stands and what it looks at.</summary>
    public void SavePosition(string positionTag) => savedPositions[positionTag] = new EnvironmentCameraPositionData(
        currentPosition ?? throw new InvalidOperationException($"{this} has no position to save. Call {nameof(Init)} first."));

    /// <remarks>It moves the station that is current now, whichever one the view was saved from.</remarks>
    public override IEnumerator LoadPosition(string? positionTag = null)
    {
        positionTag ??= defaultSavePosition;
        if (!savedPositions.TryGetValue(positionTag, out var saved))
            yield break;

        lastLoadedPosition = positionTag;
        saved.ApplyTo(currentPosition!);
        yield return GlideTo(currentPosition!);
    }

    private void ForgetFleetingPosition()
    {
        if (savedPositions.GetValueOrDefault(lastLoadedPosition) is { revertOnMovement: true })
            savedPositions.Remove(lastLoadedPosition);
    }

    private sealed class EnvironmentCameraPositionData(EnvironmentCameraPosition source)
    {
        public readonly bool revertOnMovement = source.revertOnMovement;

        private readonly Vector3 position = source.transform.Position;
        private readonly Vector3 lookAt = source.lookAt.OrNone()?.Position ?? Vector3.Zero;
        private readonly float fieldOfView = source.fieldOfView;

        public void ApplyTo(EnvironmentCameraPosition station)
        {
            station.transform.Position = position;
            station.lookAt.OrNone()?.Position = lookAt;
            station.fieldOfView = fieldOfView;
        }
    }
}
