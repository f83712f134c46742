using zyv.core.duzaRozuv;
using zyv.core.ui.prompt.prompts;

namespace lib;

/// <summary>All tiles at once, in the shapes that the provider chose for a prompt.</summary>
/// <param name="flavors">Further tags of its template.</param>
public sealed class DuzaRozuvTilesPrompt(params string[] flavors)
    : BasePrompt([DuzaRozuvPromptFlavors.DuzaRozuvTiles, .. flavors]), IDismissablePrompt, IBlockWorldSpacePrompt
{
    public void Dismiss() => Resolved = true;
}
