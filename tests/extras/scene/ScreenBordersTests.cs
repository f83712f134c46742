/*
 * Tests how MonoScreenBorders works out the usable rect from the screen size, the camera's
 * viewport and its four border fractions. The rect is checked right after each change, with no
 * frame in between, so it has to be up to date on reading.
 */
using Stage;
using zyv.core;

namespace Tests;

public sealed class ScreenBordersTests : FlatSceneTest
{
    [Test]
    public void The_room_follows_screen_viewport_and_fractions()
    {
        var borders = Camera.gameObject.Add(new SceneObject()).Add<MonoScreenBorders>();
        Host.RunFrames(1);
        var version = borders.Version;
        // The default borders take a tenth on each side. Reading Rect must not raise the version.
        Assert.That((borders.Rect, borders.Version), Is.EqualTo((new ScreenRect(128, 80, 1024, 640), version)));

        (Host.Screen.Width, Host.Screen.Height) = (1366, 768);
        Assert.That(borders.Version, Is.Not.EqualTo(version));
        // Borders are cut to whole pixels: 136.6 becomes 136, and 1366 - 2 * 136 = 1094.
        Assert.That(borders.Rect, Is.EqualTo(new ScreenRect(136, 76, 1094, 616)));

        Camera.Viewport = new Rect(0.5f, 0, 0.5f, 1);
        // The fractions count from the whole screen, not the viewport: 683 + 136 = 819.
        Assert.That(borders.Rect, Is.EqualTo(new ScreenRect(819, 76, 411, 616)));

        (borders.LeftBorder, borders.TopBorder) = (0.5f, 0);
        // The width is not held at zero: 683 - 683 - 136 = -136.
        Assert.That(borders.Rect, Is.EqualTo(new ScreenRect(1366, 76, -136, 692)));
    }

    [Test]
    public void Without_a_camera_there_is_no_room()
    {
        var borders = new SceneObject("Tips").EnterScene().Add<MonoScreenBorders>();
        // Two frames, yet a single log entry is expected.
        Host.RunFrames(2);

        Assert.That(borders.Rect, Is.EqualTo(default(ScreenRect)));
        Assert.That(Host.Logged.Single().Text, Is.EqualTo("MonoScreenBorders:Tips has no Camera."));
    }
}
