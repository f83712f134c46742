/*
 * Runs the inherited template check on the tiles prompt, expecting its type name followed by its
 * flavor.
 */
using lib;
using zyv.core.duzaRozuv;

namespace Tests;

public sealed class NewsTilesTemplateTests : TemplateTest
{
    [Test]
    public void It_is_found_opens_lets_keys_reach_its_controls_and_no_others_and_closes() =>
        ExpectToServe(new DuzaRozuvTilesPrompt(), $"{nameof(DuzaRozuvTilesPrompt)} {DuzaRozuvPromptFlavors.DuzaRozuvTiles}");
}
