using localization;
using Vesk.json;
using static localization.TextLocalization;

namespace Tests.App.Languages;

public sealed class TextBundleTests : ClientTest
{
    [TestCase("""{"token":"news.title","bundle":{"en_US":"Hello","fr_FR":"Salut"}}""", "Salut")]
    [TestCase("""{"token":"news.title","bundle":{"en_US":"Hello","de_DE":"Hallo"}}""", "Hello")]
    [TestCase("""{"token":"news.title","bundle":{"de_DE":"Hallo"}}""", "news.title")]
    [TestCase("""{"token":"news.title"}""", "news.title")]
    [TestCase("{}", "")]
    public void The_players_language_comes_before_English_and_that_before_the_token(string json, string key)
    {
        CurrentLocale = Locale.fr_FR;

        Assert.That(JSON.Deserialize<TextBundle>(json)!.Text.ID, Is.EqualTo(key));
    }
}
