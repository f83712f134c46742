using Stage.Sound;
using zyv.core.commands;

namespace zyv.core.audio.commands;

/// <summary>Plays a sound and lasts as long as it does, for a sequence that must not talk over it.</summary>
public abstract class PlayAudioCommand : Command
{
    /// <summary>None before the first step, and for a sound that didn't start.</summary>
    public PlayingSound? AudioObject { get; protected set; }
}
