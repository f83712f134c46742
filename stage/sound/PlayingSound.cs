using Stage.Animation;

namespace Stage.Sound;

/// <summary>
/// One playing of an item; never used again for another, so it may be kept. It goes by the wall clock of the frames and not by
/// the device: who waits for it waits equally long when it is muted, in a test, and on a machine without sound.
/// </summary>
public sealed class PlayingSound
{
    private readonly double startedAt = Clock.ExactUnscaledTime;
    private (double At, float FadeSeconds)? stop;
    private Vector3 localPosition;
    private IVoice? voice;

    internal PlayingSound(SoundItem item, SoundClip clip, Transform? parent) => (Item, Clip, Parent) = (item, clip, parent);

    public SoundItem Item { get; }

    public SoundClip Clip { get; }

    public Transform? Parent { get; }

    /// <summary>Where it is in the world. All places sound alike.</summary>
    public Vector3 Position
    {
        get => Parent?.PointToWorld(localPosition) ?? localPosition;
        set => localPosition = Parent?.PointToLocal(value) ?? value;
    }

    /// <summary>Until its end, or until it is told to stop, even if it then still fades.</summary>
    public bool IsPlaying => stop is null && !HasRunOut;

    /// <summary>Since it started.</summary>
    public double Seconds => Clock.ExactUnscaledTime - startedAt;

    /// <summary>How loud it is now, from 0 to 1, with its categories and its fades.</summary>
    public float Volume => FullVolume * Swell * Dying;

    internal bool IsOver => HasRunOut || Dying == 0;

    private bool HasRunOut => !Item.Loops && Clock.HasReached(Clip.Seconds, Seconds);

    private float FullVolume => Item.Volume * Item.Category.TotalVolume;

    private float Swell => Item.FadeIn > 0 ? Easing.In.At((float)((stop?.At ?? Clock.ExactUnscaledTime) - startedAt) / Item.FadeIn) : 1;

    // Squared, like the swell: the ear hears a straight fade as a sudden one.
    private float Dying => stop switch
    {
        null => 1,
        { FadeSeconds: <= 0 } => 0,
        var (at, seconds) => Easing.In.At(1 - (float)(Clock.ExactUnscaledTime - at) / seconds),
    };

    /// <summary>With the fade of its item.</summary>
    public void Stop()
    {
        if (stop is null)
            Stop(Item.FadeOut);
    }

    /// <summary>One that is fading already can only be cut off, with 0.</summary>
    public void Stop(float fadeSeconds)
    {
        if (stop is null || fadeSeconds <= 0)
            stop = (Clock.ExactUnscaledTime, fadeSeconds);
        Sound();
    }

    internal void Step()
    {
        if (Item.Loops && Parent is { IsDestroyed: true })
            Stop();
        Sound();
    }

    private void Sound()
    {
        // The device lags a little: it is left to finish by itself.
        if (HasRunOut)
            return;

        // What nobody hears needs no voice, so that muted music costs nothing.
        if (FullVolume == 0 || Dying == 0)
        {
            voice?.Stop();
            voice = null;
        }
        else if (voice is null)
        {
            voice = Host.Current.Speaker.Start(this);
        }
        else
        {
            voice.Volume = Volume;
        }
    }
}
