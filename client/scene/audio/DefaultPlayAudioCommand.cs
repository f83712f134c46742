using System.Collections;
using Stage;

namespace zyv.core.audio.commands;

/// <summary>Only watches its sound: that plays on when the command is stopped, and one that doesn't start is no failure.</summary>
public sealed class DefaultPlayAudioCommand(string? sound, Transform? parent) : PlayAudioCommand
{
    private readonly Vector3 worldPosition;
    private readonly bool playAtWorldPosition;

    public DefaultPlayAudioCommand(string? sound, Vector3 worldPosition, Transform? parent) : this(sound, parent)
    {
        this.worldPosition = worldPosition;
        playAtWorldPosition = true;
    }

    protected override IEnumerator execute()
    {
        var source = new DefaultAudioUtilSource();
        AudioObject = playAtWorldPosition ? source.Play(sound, worldPosition, parent) : source.Play(sound, parent);
        while (AudioObject is { IsPlaying: true })
            yield return null;
    }
}
