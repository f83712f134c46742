namespace Stage.Sound;

/// <summary>Makes no noise, and remembers what a player would have heard.</summary>
public sealed class StandInSpeaker : ISpeaker
{
    private readonly List<HeardSound> heard = [];

    /// <summary>In the order in which they began. What was muted all along is not among them.</summary>
    public IReadOnlyList<HeardSound> Heard => heard;

    public void Forget() => heard.Clear();

    public IVoice Start(PlayingSound sound)
    {
        heard.Add(new HeardSound(sound.Item.Name, sound.Clip.Name, sound.Seconds) { Volume = sound.Volume });
        return heard[^1];
    }
}

/// <param name="Name">Of the item.</param>
/// <param name="Clip">The name of the clip that was chosen.</param>
/// <param name="From">Seconds into the sound; not 0 for one that was muted before.</param>
public sealed record HeardSound(string Name, string Clip, double From) : IVoice
{
    /// <summary>As it was last.</summary>
    public float Volume { get; set; }

    public bool WasStopped { get; private set; }

    void IVoice.Stop() => WasStopped = true;
}
