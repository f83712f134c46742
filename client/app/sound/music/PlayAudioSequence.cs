using System.Collections;
using Stage;
using Stage.Sound;
using zyv.core.commands;

namespace marro;

/// <summary>One playing of a <see cref="Track"/>. It lasts as long as the track does, so nobody should wait for it.</summary>
public sealed class PlayAudioSequence(Track track) : Command
{
    private bool stopped;
    private PlayingSound? activeSound;

    /// <summary>The sound begins to fade at once; the command ends in its next step.</summary>
    public void Stop()
    {
        if (Completed)
            return;
        stopped = true;
        activeSound?.Stop();
    }

    protected override IEnumerator execute()
    {
        for (var i = 0; i < track.Count && !stopped; i++)
        {
            if (string.IsNullOrEmpty(track[i]))
            {
                Log.Warning($"Track {track.Name} contains empty item at index {i}");
                continue;
            }

            activeSound = AudioUtil.Play(track[i]);
            while (activeSound is { IsPlaying: true })
                yield return null;
        }
    }
}
