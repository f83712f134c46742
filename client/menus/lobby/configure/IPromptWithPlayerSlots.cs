using zyv.core.data;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

/// <summary>Brings the seats of a game that has not begun, each with at least its type and its lock.</summary>
public interface IPromptWithPlayerSlots : IPrompt
{
    IReadOnlyList<DataComposition> PlayerSlots { get; }
}
