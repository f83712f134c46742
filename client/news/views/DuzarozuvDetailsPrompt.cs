using zyv.core.data;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

/// <summary>The page behind one piece of news. However it ends, nobody asks for its result.</summary>
public sealed class DuzarozuvDetailsPrompt(DataComposition tile) : ResolvablePrompt<bool>, IDismissablePrompt, IPromptWithData
{
    public DataComposition? PromptData { get; set; } = tile;

    public void Dismiss() => Resolve(false);
}
