/*
 * Checks where an alert gets its picture and panel: from published content under its name, or else
 * from the assets of the game. The sources are marked so that the outcome reads as one text, with
 * a width of 8 and the name published for the one, 9 and shipped for the other. Content is
 * published, if at all, before the alert enters the scene.
 */
using marro;
using SkiaSharp;
using Stage;
using Stage.UI;
using vorn.src.preferences;
using zyv.core.data;
using zyv.core.duzaRozuv;

namespace Tests.News;

public sealed class PublishedAlertTests : ServicesTest
{
    /// <param name="shown">The width of the picture, and whose panel it is.</param>
    [TestCase("Gift", true, "8 published")]
    [TestCase("Swan", true, "9 shipped")]
    [TestCase("Gift", false, "9 ")]
    public void An_alert_has_the_picture_and_the_panel_that_were_published_or_those_of_the_game(string name, bool isPublished, string shown)
    {
        Assets.Register(ZoreDeroAlertImageRenderer.FallbackPath, () => new Sprite(Host.Pictures.Decode("fallback", Picture(9))!));
        // Only Swan has a panel in the game. Gift without published content therefore gets none,
        // and its text ends after the blank, as "9 ".
        Assets.Register("DuzaRozuv_Alerts/Swan", static () => new SceneObject("shipped"));
        // The published gift.json refers to the panel by this name.
        Assets.Register("Notice", static () => new SceneObject("published") { new NoticePanel() });
        if (isPublished)
            Publish();

        var (image, panels) = (new Image(), new SceneObject("Panels") { new DuzaRozuvPrefabLoader() });
        new SceneObject("Alert")
        {
            new SubscriptionProvider { Data = new DataComposition(new DuzaRozuvPrefabData(name)) },
            image, new ZoreDeroAlertImageRenderer { image = image }, panels,
        }.EnterScene();
        Host.RunUntil(() => image.Sprite is not null);
        // An alert may rightly end without a panel, so there is no condition to wait for, only a
        // span of time.
        Host.RunSeconds(1);

        Assert.That($"{image.Sprite!.Texture.Width} {string.Join(' ', panels.transform.Children.Select(static panel => panel.Name))}", Is.EqualTo(shown));
        // A width of 9 is the fallback picture, which must be logged exactly once; with 8 the log
        // must not mention it.
        Assert.That(Logged.Count(static line => line.Contains("using fallback image")), Is.EqualTo(shown[0] == '9' ? 1 : 0));
    }

    private void Publish()
    {
        // The files are in lower case and still have to serve the alert named Gift.
        Services.Publish("assets", ("gift.png", Picture(8)), ("gift.json", """{"panel":"Notice"}"""u8.ToArray()));
        // Both settings are in place before the provider that reads published content is added.
        Prefs.BroadcastingVersionURL.SetWithoutSave(Services.Configuration["BroadcastingVersionURL"]);
        Prefs.BroadcastingAssetURL.SetWithoutSave(Services.Configuration["BroadcastingAssetURL"]);
        Managers.Add<BroadcastContentProvider>();
    }

    private static byte[] Picture(int width)
    {
        using var bitmap = new SKBitmap(width, 8);
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    private sealed class NoticePanel : Component, IBundledPanel
    {
        /// <summary>
        /// Empty, because the test asks only whether the panel is there.
        /// </summary>
        public void Take(PanelContent content, Sprite? picture) { }
    }
}
