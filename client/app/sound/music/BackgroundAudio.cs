using Stage;

namespace marro;

/// <summary>
/// Music and ambience, in channels that play side by side. It outlives the scenes, so a scene only says which track it wants,
/// and one that is playing already plays on. Names are compared ignoring case; a wrong one is logged and changes nothing.
/// </summary>
public sealed class BackgroundAudio : Component
{
    [Authored] public List<Channel> channels = [];

    public IReadOnlyList<Channel> GetChannels() => channels;

    public void PlayTrack(string? channel, string? track)
    {
        if (!string.IsNullOrEmpty(channel) && string.IsNullOrEmpty(track))
        {
            Log.Error("Track must be specified.", this);
            return;
        }
        if (Find(channel) is not { } found)
            return;

        found.PlayTrack(track!, out var error);
        if (error != "")
            Log.Error(error, this);
    }

    public void StopChannel(string? channelName) => Find(channelName)?.Stop();

    private Channel? Find(string? name)
    {
        if (string.IsNullOrEmpty(name))
        {
            Log.Error("Channel must be specified.", this);
            return null;
        }

        var found = channels.Find(channel => channel.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        if (found is null)
            Log.Error($"Channel {name} could not be found.", this);
        return found;
    }
}
