/*
 * Checks by renderer names that PainterChoice refuses OpenGL in software unless "graphics" is
 * asked for.
 */
using Stage.Desktop;

namespace Tests;

public class PainterChoiceTests
{
    /// <summary>
    /// The last name is a card's although it contains "LLVM", so that word alone mustn't decide.
    /// </summary>
    [TestCase("llvmpipe (LLVM 15.0.6, 256 bits)", false)]
    [TestCase("softpipe", false)]
    [TestCase("Vulkan 1.3 (SwiftShader Device)", false)]
    [TestCase("D3D12 (Basic Render Driver)", false)]
    [TestCase("Software Renderer", false)]
    [TestCase("Graphics 620 (LLVM 15.0.6, DRM 3.49)", true)]
    public void OpenGL_in_software_is_taken_only_when_the_player_insists(string renderer, bool isCard)
    {
        Assert.That(PainterChoice.Of(null, mayHaveCard: true).Takes(renderer), Is.EqualTo(isCard));
        Assert.That(PainterChoice.Of("graphics", mayHaveCard: false).Takes(renderer));
    }
}
