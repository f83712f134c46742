/*
 * Tests the flip-book effect on both kinds of picture holder, an Image and a SpriteRenderer, by
 * writing down the index of the picture shown before each frame.
 */
using Stage;
using Stage.Effects;
using Stage.UI;

namespace Tests.Effects;

public sealed class FlipSpriteTests : StageTest
{
    /// <summary>
    /// Five pictures a second at 0.1-second frames show each one for two frames. After six frames a
    /// loop returns to 0, and a single run holds 2.
    /// </summary>
    [TestCase(true, true, "0 0 1 1 2 2 0 0")]
    [TestCase(false, false, "0 0 1 1 2 2 2 2")]
    public void It_flips_through_its_pictures_from_the_first_at_every_activation(bool loops, bool isImage, string expected)
    {
        Host.FrameLength = 0.1f;
        Sprite[] pictures = [new(new Blank()), new(new Blank()), new(new Blank())];
        var flame = new SceneObject("Flame")
        {
            isImage ? (Component)new Image() : new SpriteRenderer(),
            new FlipSprite { Pictures = pictures, PerSecond = 5, Loops = loops },
        }.EnterScene();

        // The second round starts from a finished run and must give the same list, so activation
        // has to rewind.
        for (var activation = 0; activation < 2; activation++)
        {
            flame.IsActive = true;
            for (var frame = 0; frame < 8; frame++)
            {
                Happened.Add($"{Array.IndexOf(pictures, isImage ? flame.Get<Image>()!.Sprite : flame.Get<Renderer>()!.Picture)}");
                Host.RunFrames(1);
            }
            Assert.That(TakeHappened().Replace(",", ""), Is.EqualTo(expected));
            flame.IsActive = false;
        }
    }

    /// <summary>
    /// Gives each sprite its own texture; empty image data is enough because no picture is taken.
    /// </summary>
    private sealed class Blank() : Texture("Blank", 1, 1)
    {
        public override byte[] ToPng(float scale) => [];
    }
}
