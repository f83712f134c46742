namespace Stage.Sound;

/// <summary>Where a host's sounds go.</summary>
public interface ISpeaker
{
    /// <summary>Makes the sound heard from where it stands now, with the volume that it has now.</summary>
    IVoice Start(PlayingSound sound);
}

/// <summary>A sound in a speaker. It ends by itself with its clip, unless that loops.</summary>
public interface IVoice
{
    float Volume { set; }

    void Stop();
}
