using tricks.vesk.networking.effects;
using zyv.core.ui.prompt.prompts;

namespace tricks.match;

/// <summary>What the round that has just been scored brought each player.</summary>
public sealed class EndOfRoundPrompt(EndOfRoundEffectEntry[] playerEntries) : DismissablePrompt
{
    public IReadOnlyList<EndOfRoundEffectEntry> PlayerEntries => playerEntries;
}
