/*
 * Checks that imageOverrideType chooses the picture: vertical takes the one for that layout, while
 * an empty name and rectangle end with the horizontal one.
 */
using Stage;
using Stage.UI;
using zyv.core.data;
using zyv.core.duzaRozuv;

namespace Tests.News;

public sealed class DuzaRozuvImageRendererTests : NewsPicturesTest
{
    [TestCase("", 8)]
    [TestCase("vertical", 9)]
    [TestCase("rectangle", 8)]
    public void Another_view_can_show_the_picture_for_a_layout_of_its_own(string layout, float width)
    {
        // The widths tell the pictures apart, 8 for wide.png and 9 for high.png.
        Services.AddPicture("wide.png", Picture(8, 8));
        Services.AddPicture("high.png", Picture(9, 9));
        // The vertical picture is spliced in before the horizontal key. Replace changes nothing if
        // the feed spells that key differently.
        Services.News = Feed("wide.png").Replace("\"mainImageHorizontal\"", """ "mainImageVertical":{"bundle":{"en_US":"high.png"}},"mainImageHorizontal" """);
        var provider = Place();
        Host.RunUntil(() => provider.Initialized);

        var image = new Image();
        new SceneObject("Tile")
        {
            new SubscriptionProvider { Data = provider.DuzaRozuvData[0] }, image, new DuzaRozuvImageRenderer { image = image, imageOverrideType = layout },
        }.EnterScene();
        Host.RunUntil(() => image.Sprite is not null);
        Assert.That(image.Sprite!.Texture.Width, Is.EqualTo(width));
    }
}
