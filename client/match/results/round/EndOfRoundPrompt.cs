using tricks.vesk.networking.effects;
using zyv.core.ui.prompt.prompts;

namespace tricks.match;

/// <summary>What the round that has just been scored brought each player. It stays open below whatever the player looks at meanwhile.</summary>
public sealed class EndOfRoundPrompt(EndOfRoundEffectEntry[] playerEntries) : DismissablePrompt, IYieldablePrompt
{
    public IReadOnlyList<EndOfRoundEffectEntry> PlayerEntries => playerEntries;

    public bool DismissOnYield => false;

    /// <summary>Another summary or the game's results would come over one that nobody has read.</summary>
    public bool YieldsTo(IPrompt? otherPrompt) => otherPrompt is not (EndOfRoundPrompt or EndOfGamePrompt);
}
