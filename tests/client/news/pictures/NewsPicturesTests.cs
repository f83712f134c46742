/*
 * Tests the way of news pictures from the services into the Images folder and onto an Image in a
 * scene. Most tests fill Services and call Fetch, which plays one run of the game from the start
 * of a provider to its end. A second Fetch shows what one run leaves to the next: the files, and
 * their names in the CurrentDownloadedZoreDeroImages preference.
 */
using Services;
using Stage;
using Stage.UI;
using vorn.src.preferences;
using zyv.core;
using zyv.core.data;
using zyv.core.duzaRozuv;

namespace Tests.News;

public sealed class NewsPicturesTests : NewsPicturesTest
{
    private static string Folder => Paths.AppDataPath("Images");

    private static IEnumerable<string?> Files => Directory.GetFiles(Folder).Select(Path.GetFileName);

    [Test]
    public void A_picture_is_downloaded_once_and_goes_with_its_tile()
    {
        Services.AddPicture("spring/banner.png", Picture(40, 20));
        Services.AddPicture("b.png", Picture(8, 8));
        // The repeated b.png is asked for once and the empty name not at all. The slash in the
        // first name becomes a hyphen in the file name.
        Services.News = Feed("spring/banner.png", "b.png", "b.png", "");
        Fetch();
        Assert.That(Files, Is.EquivalentTo(["spring-banner.png", "b.png"]));

        // The provider didn't download this file, so it must survive the clean-up that removes
        // spring-banner.png, which the second feed no longer names.
        File.WriteAllText(Path.Combine(Folder, "notes.txt"), "The player's own.");
        Services.News = Feed("b.png");
        Fetch();
        Assert.That(Files, Is.EquivalentTo(["b.png", "notes.txt"]));
        // Covers both runs: b.png was still in the folder and was not asked for again.
        Assert.That(Services.PicturesAsked, Is.EqualTo(["spring/banner.png", "b.png"]));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void Names_lead_nowhere_else_whoever_wrote_them()
    {
        var keepsake = Path.Combine(Host.Folders.Persistent, "keepsake.txt");
        File.WriteAllText(keepsake, "precious");
        // Stands for the list a former run left behind, whose files are removed when no longer
        // needed. These entries point out of the folder or at it, and the keepsake must outlive
        // them.
        Prefs.CurrentDownloadedZoreDeroImages.Set("../keepsake.txt,..,.hidden,C:\\keepsake.txt,old.png");

        string[] names = ["../../up.png", @"..\up.png", "a,b.png", ".hidden", "Frühling 1%.png"];
        foreach (var name in names)
            Services.AddPicture(name, Picture(8, 8));
        Services.News = Feed(names);
        Fetch();

        Assert.That(File.Exists(keepsake));
        // A slash becomes a hyphen. A leading dot, a backslash, a comma and the percent sign are
        // escaped; a bare comma would split a name in two, as it separates the entries of the
        // list.
        Assert.That(Prefs.CurrentDownloadedZoreDeroImages.Get().Get(),
            Is.EqualTo("%2E.-..-up.png,%2E.%5Cup.png,a%2Cb.png,%2Ehidden,Fr%C3%BChling%201%25.png"));
    }

    [Test]
    public void What_is_no_picture_or_missing_or_enormous_is_left_out()
    {
        // One is no picture, one is not served and one is 5000 wide: three log lines, and only
        // good.png is stored.
        Services.AddPicture("page.png", "<html>"u8.ToArray());
        Services.AddPicture("wide.png", Picture(5000, 2));
        Services.AddPicture("good.png", Picture(8, 8));
        Services.News = Feed("page.png", "missing.png", "wide.png", "good.png");
        Fetch();

        Assert.That(Files, Is.EqualTo(["good.png"]));
        Assert.That(Logged.Count(static line => line.Contains("Had a problem loading image from")), Is.EqualTo(3));

        // A failure isn't remembered, so the next run asks again and gets the picture.
        Services.AddPicture("missing.png", Picture(8, 8));
        Fetch();
        Assert.That(Files, Is.EquivalentTo(["good.png", "missing.png"]));
    }

    [TestCase(Fault.Slow)]
    [TestCase(Fault.Refusing)]
    [TestCase(Fault.Cut)]
    [TestCase(Fault.Garbled)]
    public void Without_its_service_there_are_no_news_and_without_their_pictures_there_are(Fault fault)
    {
        // Only the pictures fail at first, and Fetch itself asserts that the tiles still arrive.
        Services.Break(fault, "picture");
        Fetch();

        Services.Break(fault, "get");
        // Place is used because Fetch would wait for an initialization that must not come once the
        // feed fails too.
        var provider = Place();
        Host.RunSeconds(40);
        Assert.That((provider.Initialized, provider.DuzaRozuvData.Count), Is.EqualTo((false, 0)));
    }

    [Test]
    public void A_folder_that_can_not_be_made_costs_the_pictures_only()
    {
        // A file in the folder's place keeps the folder from being made; the check that tiles
        // arrive lies in Fetch.
        File.WriteAllText(Folder, "in the way");
        Fetch();
    }

    [Test]
    public void A_view_shows_the_picture_and_frees_it()
    {
        // The widths differ, so that 9 proves the second picture is shown.
        Services.AddPicture("one.png", Picture(8, 8));
        Services.AddPicture("two.png", Picture(9, 9));
        Services.News = Feed("one.png", "two.png");
        Fetch();

        var (image, model) = (new Image(), new TextBundleImageData("", "one.png"));
        var view = new SceneObject("Tile") { new SubscriptionProvider { Data = new DataComposition(model) }, image, new ZoreDeroImageRenderer { image = image } }.EnterScene();
        Host.RunUntil(() => image.Sprite is not null);
        // Held on to, so that its destruction can be checked after the image has moved on to the
        // next.
        var first = image.Sprite!.Texture;
        model.ImageLocalizedText = "two.png";
        Host.RunUntil(() => image.Sprite!.Texture != first);
        var second = image.Sprite!.Texture;
        Assert.That((first.IsDestroyed, second.Width, second.IsDestroyed), Is.EqualTo((true, 9f, false)));

        view.Destroy();
        // Gives the destroyed view its frames to free the texture.
        Host.RunFrames();
        Assert.That(second.IsDestroyed);
    }

    /// <summary>As a start of the game does, and the end of the run before.</summary>
    private void Fetch()
    {
        var provider = Place();
        // The long limit leaves time for pictures that are slow or never come.
        Host.RunUntil(() => provider.Initialized, seconds: 40);
        Assert.That(provider.DuzaRozuvData, Is.Not.Empty);
        provider.Destroy();
    }
}
