/*
 * Loads each showpiece by its name into a new host, runs three frames and takes a picture, so that
 * complaints from loading, layout or drawing reach the log.
 */
using Stage;
using Stage.Drawing;
using Tricks.Gallery;

namespace Tests;

public class ShowpiecesTests
{
    [TestCaseSource(typeof(Showpieces), nameof(Showpieces.Names))]
    public void Every_showpiece_opens_and_is_drawn_without_a_complaint(string name)
    {
        using var host = new HeadlessHost();
        Showpieces.Load(name);
        host.RunFrames(3);
        host.TakePicture();

        Assert.That(Scenes.ActiveName, Is.EqualTo(name));
        Assert.That(host.Logged.Where(entry => entry.Type != LogType.Log), Is.Empty);
    }
}
