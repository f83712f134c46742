namespace marro;

/// <summary>Tracks of which one plays at a time. How one gives way to the next is up to the fades of their sounds.</summary>
public sealed class Channel(string name, params Track[] tracks)
{
    private Track? activeTrack;

    public string Name => name;

    /// <summary>The one that was started last, even if it has ended or was stopped.</summary>
    public string? ActiveTrack => activeTrack?.Name;

    /// <param name="track">Its name, in any case.</param>
    /// <param name="error">Empty when all is well.</param>
    public void PlayTrack(string track, out string error)
    {
        if (Array.Find(tracks, other => other.Name.Equals(track, StringComparison.OrdinalIgnoreCase)) is not { } found)
        {
            error = $"Channel {name} does not contain track {track}";
            return;
        }

        if (activeTrack != found)
            Stop();
        activeTrack = found;
        found.Play(out error);
    }

    public void Stop() => activeTrack?.Stop();
}
