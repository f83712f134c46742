/*
 * Checks how a bundle, a zip file read from bytes, gives out texts, pictures and panels, and how a
 * manifest gives out hashes. A panel in a bundle is a JSON file that names a template registered
 * in Assets and the content for it; Notice is the component that takes this content. BundleFile
 * makes the archives, and Load runs the host until a background load is done. The later tests feed
 * in damaged, oversized or malformed data, which must come out as none and not as an exception.
 */
using System.Text;
using Stage;
using Stage.Drawing;

namespace Tests.Loading;

public sealed class BundleTests : StageTest
{
    private static readonly byte[] Dot = PictureLoader.Shared.FromPixels("dot", 1, 1, [new(255, 0, 0)]).ToPng();

    [Test]
    public void It_gives_texts_pictures_and_the_games_own_panels_with_other_content()
    {
        Assets.Register("Notice", static () => new SceneObject("Notice") { new Notice { Title = "None" } });
        Assets.Register("Quit", static () => new SceneObject("Quit"));
        // The entries cover a text with a byte order mark, a panel with content, one without, one
        // whose template has no IBundledPanel component, and one with JSON that breaks off.
        var bundle = Bundle.Read(BundleFile.Of(
            ("words.txt", "\uFEFFa = b"u8.ToArray()),
            ("art/dot.png", Dot),
            ("winter.json", """{ "panel": "Notice", "words": { "title": "Snow" }, "picture": "art/dot", "link": "https://example.org" }"""u8.ToArray()),
            ("plain.json", """{ "panel": "Notice" }"""u8.ToArray()),
            ("foreign.json", """{ "panel": "Quit" }"""u8.ToArray()),
            ("broken.json", "{ \"panel\": ["u8.ToArray())))!;

        // Names match in any case and the byte order mark is dropped, but FindText needs the file
        // ending.
        Assert.That((bundle.FindText("WORDS.txt"), bundle.FindText("words")), Is.EqualTo(("a = b", (string?)null)));
        var picture = Load(bundle.LoadPicture("art/DOT.png"));
        var winter = Load(bundle.LoadPanel("Winter"))!;
        // Reading from a copy shows that the content also survives copying, which relies on the
        // [Authored] marks in Notice.
        var shown = winter.Copy().Get<Notice>()!;
        Assert.That((shown.Title, shown.Picture, shown.Link), Is.EqualTo(("Snow", picture, "https://example.org")));
        // Loading "winter" must not have changed the registered template: with no words of its
        // own, this panel still has the title "None".
        Assert.That(Load(bundle.LoadPanel("plain"))!.Get<Notice>()!.Title, Is.EqualTo("None"));
        Assert.That(new[] { "foreign", "broken", "missing" }.Select(name => Load(bundle.LoadPanel(name))), Is.All.Null);
        Assert.That(Load(bundle.LoadPicture("words.txt")), Is.Null);

        bundle.Unload();
        // Unloading takes along the panel, the picture and the texture behind the picture.
        Assert.That((winter.IsLive(), picture.IsLive(), picture!.Texture.IsLive()), Is.EqualTo((false, false, false)));
    }

    [Test]
    public void One_call_gives_whatever_has_a_name_the_same_for_all_until_it_is_destroyed([Values] bool inBackground)
    {
        Assets.Register("Notice", static () => new SceneObject("Notice") { new Notice() });
        var bundle = Bundle.Read(BundleFile.Of(
            ("rules.txt", "Thirteen"u8.ToArray()), ("dot.png", Dot), ("winter.json", """{ "panel": "Notice", "picture": "dot" }"""u8.ToArray())))!;

        var picture = (Sprite)Get("dot")!;
        // The panel must hold the very sprite that the name "dot" gives, not a second one made
        // from the same file.
        Assert.That((((SceneObject)Get("winter")!).Get<Notice>()!.Picture, ((TextAsset)Get("rules")!).Text, Get("missing")), Is.EqualTo((picture, "Thirteen", (LiveObject?)null)));

        Assert.That(Get("dot.png"), Is.SameAs(picture));
        picture.Destroy();
        // Once the shared picture is destroyed, the next request must make a live one instead of
        // handing out the dead one.
        Assert.That(Get("dot").IsLive());

        LiveObject? Get(string name) => inBackground ? Load(bundle.LoadInBackground(name)) : bundle.Load(name);
    }

    [Test]
    public void A_file_that_is_cut_off_or_garbled_anywhere_is_none_or_read_without_a_fault()
    {
        var whole = BundleFile.Of(("words.txt", Encoding.UTF8.GetBytes(string.Concat(Enumerable.Range(0, 50)))), ("dot.png", Dot));
        // Tries the lengths from 0 to one byte short of the whole, and lists those that were
        // wrongly accepted.
        Assert.That(Enumerable.Range(0, whole.Length).Where(length => Bundle.Read(whole[..length]) is not null), Is.Empty);

        // The fixed seed repeats the same changes on each run, so a failure can be reproduced.
        var random = new Random(13);
        for (var i = 0; i < 1000; i++)
        {
            var garbled = whole.ToArray();
            garbled[random.Next(garbled.Length)] = (byte)random.Next(256);
            // A changed byte may do no harm, or even equal the old one, so both a bundle and null
            // are accepted here; just an exception fails.
            Assert.That(() => Bundle.Read(garbled), Throws.Nothing);
        }
    }

    /// <summary>
    /// Zeros compress to very little, so the file is small while its contents come to MostBytes
    /// plus one. The first entry alone just reaches the limit, so the sizes have to be added up.
    /// </summary>
    [Test]
    public void A_small_file_that_would_fill_the_memory_is_none() =>
        Assert.That(Bundle.Read(BundleFile.Of(("zeros", new byte[Bundle.MostBytes]), ("one more", [1]))), Is.Null);

    /// <summary>
    /// The manifest itself is read in these cases; a value that is no hash merely gives none for
    /// its name. A valid hash comes back in lower case, "0fA9" as "0fa9".
    /// </summary>
    [TestCase("""{ "a": "0fA9" }""", "0fa9")]
    [TestCase("""{ "a": "../../etc" }""", null)]
    [TestCase("""{ "a": "" }""", null)]
    [TestCase("""{ "a": null }""", null)]
    [TestCase("""{ "b": "0fa9" }""", null)]
    public void A_manifest_gives_only_hexadecimal_hashes(string manifest, string? hash) =>
        Assert.That(BundleManifest.Read(manifest)!.HashOf("a")?.ToString(), Is.EqualTo(hash));

    /// <summary>
    /// Here the reading as a whole gives null, unlike the cases above, where a single value is
    /// refused.
    /// </summary>
    [TestCase("")]
    [TestCase("null")]
    [TestCase("[]")]
    [TestCase("<html>")]
    [TestCase("""{ "a": {} }""")]
    public void A_text_that_is_no_map_of_hashes_is_no_manifest(string text) => Assert.That(BundleManifest.Read(text), Is.Null);

    private T? Load<T>(AssetLoad<T> load) where T : class
    {
        Host.RunUntil(() => load.IsDone);
        return load.Asset;
    }

    private sealed class Notice : Component, IBundledPanel
    {
        [Authored] public string Title = "";
        [Authored] public string Link = "";
        [Authored] public Sprite? Picture;

        /// <summary>
        /// A missing title leaves the template's own, but a missing link or picture clears what was
        /// there. For "winter" the title "Snow" replaces "None".
        /// </summary>
        public void Take(PanelContent content, Sprite? picture) =>
            (Title, Link, Picture) = (content.Words?.GetValueOrDefault("title") ?? Title, content.Link ?? "", picture);
    }
}
