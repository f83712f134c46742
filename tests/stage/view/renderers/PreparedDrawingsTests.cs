/*
 * Checks that a drawing handed to PreparedDrawings stays unseen, yet leaves nothing more to keep
 * when a sprite first shows it: the window settles once with the drawing only prepared, then again
 * with a card showing the same Sprite instance, and the two states are compared.
 */
using SkiaSharp;
using Stage;
using Stage.Drawing;

namespace Tests;

public sealed class PreparedDrawingsTests : StageTest
{
    [Test]
    public void A_prepared_drawing_is_not_seen_and_is_the_very_one_that_a_first_picture_needs()
    {
        using var recorder = new SKPictureRecorder();
        recorder.BeginRecording(SKRect.Create(100, 100)).DrawColor(SKColors.Red);
        var drawing = new Sprite(new DrawingTexture("red", new PackedDrawing(recorder.EndRecording(), 100, 100)));
        var prepared = new PreparedDrawings();
        new SceneObject("Camera") { new Transform { LocalPosition = new Vector3(0, 0, -10) }, new Camera() }.EnterScene();
        new SceneObject("Ahead") { prepared }.EnterScene();
        prepared.Keep([drawing], drawing.LocalArea.Size);

        using var window = new MemoryWindow(Host);
        window.Settle();
        // Both values must be taken before the card enters the scene. Middle reads window.Pixels
        // afresh on each call, so the later call samples the later frame.
        var (bytes, before) = (window.BytesKept, Middle());

        // Seen at a slant it gets no exact pixels, as in flight.
        new SceneObject("Card") { new Transform { LocalRotation = Quaternion.FromEuler(0, 5, 0) }, new SpriteRenderer { Picture = drawing } }.EnterScene();
        window.Settle();

        Assert.That(before, Is.Not.EqualTo(SKColors.Red));
        // Red proves the card was drawn; the unchanged byte count proves it reused the prepared
        // drawing, since keeping another one for the card would raise the count.
        Assert.That((Middle(), window.BytesKept), Is.EqualTo((SKColors.Red, bytes)));

        SKColor Middle() => window.Pixels!.GetPixel(window.Pixels.Width / 2, window.Pixels.Height / 2);
    }
}
