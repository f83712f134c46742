using System.Collections;
using zyv.core.commands;

namespace marro;

/// <summary>Names of sounds that play one after another, each once. One that loops holds the track until that is stopped.</summary>
public sealed class Track(string name, params string[] sequence) : IReadOnlyList<string>
{
    private PlayAudioSequence? activeSequence;

    public string Name => name;

    public int Count => sequence.Length;

    public string this[int index] => sequence[index];

    /// <summary>From its first sound, unless it is playing.</summary>
    /// <param name="error">Empty when all is well.</param>
    public void Play(out string error)
    {
        error = "";
        if (activeSequence is { Completed: false })
            return;

        if (sequence.Any(string.IsNullOrEmpty))
            error = $"Track {name} contains empty elements!";
        if (!sequence.All(string.IsNullOrEmpty))
            CommandUtil.Execute(activeSequence = new PlayAudioSequence(this));
    }

    public void Stop()
    {
        activeSequence?.Stop();
        activeSequence = null;
    }

    public IEnumerator<string> GetEnumerator() => sequence.AsEnumerable().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
