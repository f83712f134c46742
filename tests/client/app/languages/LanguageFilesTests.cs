using localization;
using Stage;
using static localization.TextLocalization;

namespace Tests.App.Languages;

public sealed class LanguageFilesTests : StageTest
{
    [TestCase(" Table.TITLE =  a = b ", "table.title", "a = b")]
    [TestCase(@"key=one\ntwo\t", "key", "one\ntwo\\t")]
    [TestCase("\r\nkey=old\r\n\rKey=new\r\n", "key", "new")]
    [TestCase("# no comment = text", "# no comment", "text")]
    [TestCase("=", "", "")]
    [SetCulture("tr-TR")]
    public void A_line_is_cut_at_its_first_equals_sign(string source, string key, string text)
    {
        Assert.That(Parse(source), Is.EqualTo(new Dictionary<string, string> { [key] = text }));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void A_malformed_line_is_reported_and_the_others_count()
    {
        Assert.That(Parse("a=1\n# remark\n  \nb=2").Keys, Is.EqualTo(["a", "b"]));
        Assert.That(Host.Logged.Select(entry => entry.Text), Is.EqualTo(["Malformed loc entry: '# remark'", "Malformed loc entry: '  '"]));
    }

    [Test]
    public void A_missing_file_is_reported_and_an_asset_stands_in_for_it()
    {
        Assets.Register("Localization/it_IT", () => new TextAsset("it_IT", "table.trump = Briscola"));
        var texts = LanguageFiles.Read(Locale.it_IT);

        Assert.That((texts["table.trump"], texts["cards.swan.name"]), Is.EqualTo(("Briscola", "Swan")));
        Assert.That(Logged.Single(), Does.Contain("it_IT.txt"));
    }

    private static Dictionary<string, string> Parse(string source)
    {
        Dictionary<string, string> texts = [];
        LanguageFiles.Parse(source, texts);
        return texts;
    }
}
