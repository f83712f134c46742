using SkiaSharp;
using Stage;
using Stage.Drawing;

namespace Tests;

public class HostPicturesTests
{
    [Test]
    public void Forty_cards_lie_as_the_camera_sees_them()
    {
        using var host = new HeadlessHost();
        Scenes.Register("Cards", FortyCards.Build);
        Scenes.Load("Cards");
        host.RunFrames(1);

        using var picture = SKBitmap.Decode(host.TakePicture());
        Pictures.Keep("forty-cards", picture);

        Assert.That(picture.Width, Is.EqualTo(1280));
        Assert.That(Pictures.Difference(picture, Pictures.Expected("forty-cards")), Is.LessThan(Pictures.Tolerance));
    }
}
