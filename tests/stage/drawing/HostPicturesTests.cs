/*
 * Takes pictures through a HeadlessHost: one of a scene of cards, held against an expected picture
 * within a tolerance, and some of a world without a camera, where the log and the exception of a
 * click count.
 */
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
        // Comes before the comparison, so a failing picture is kept too.
        Pictures.Keep("forty-cards", picture);
        using var expected = Pictures.Expected("forty-cards");

        Assert.That(picture.Width, Is.EqualTo(1280));
        Assert.That(Pictures.Difference(picture, expected), Is.LessThan(Pictures.Tolerance), () => Pictures.Both(picture, expected));
    }

    [Test]
    public void A_world_without_a_camera_is_reported_once()
    {
        using var host = new HeadlessHost();
        host.TakePicture();
        Assert.That(host.Logged, Is.Empty, "nothing is missed yet");

        var card = new SceneObject("Card") { new SpriteRenderer(), new BoxCollider() }.EnterScene();
        host.TakePicture();
        // Single below fails on two entries, so this second picture mustn't log again.
        host.TakePicture();

        Assert.That(host.Logged.Single().Text, Does.StartWith("Card").And.Contains("no active and enabled Camera"));
        Assert.That(() => host.Click(card), Throws.InvalidOperationException.With.Message.Contains("no camera"));
    }
}
