/*
 * Checks a text that remembers its key and arguments and looks its words up in the shared
 * L.Localizer. Callers can poll its Version to learn whether the words have changed. As the
 * localizer is static, it is reset before and after each test.
 */
using Vesk.utils.localization;
using zyv.core;

namespace Tests.Settings.Texts;

public sealed class LocalizedStringTests
{
    [SetUp]
    public void InstallTexts()
    {
        // Null drops the texts of earlier tests; the next line relies on the property handing out
        // a working localizer again.
        L.Localizer = null;
        L.Localizer.SetPairs([new("score", "{0} points"), new("win", "You win")]);
    }

    [TearDown]
    public void ForgetTexts() => L.Localizer = null;

    [Test]
    public void Its_version_grows_only_when_the_text_reads_otherwise()
    {
        var text = new LocalizedString("win");
        var version = text.Version;
        // A pair for another key changes the localizer but not this text, so its version must
        // stand still.
        L.Localizer.SetPairs([new("lose", "You lose")]);
        Assert.That(text.Version, Is.EqualTo(version));

        L.Localizer.SetPairs([new("win", "Victory")]);
        Assert.That(text.Version, Is.EqualTo(version + 1));
        Assert.That(text.DisplayText, Is.EqualTo("Victory"));
    }

    [Test]
    public void The_same_key_with_other_arguments_is_another_text()
    {
        var text = new LocalizedString("score", 3);
        Assert.That((string?)text, Is.EqualTo("3 points"));
        text.Set("score", 4);
        Assert.That(text.ToString(), Is.EqualTo("4 points"));
        // Setting the same key without arguments leaves "4 points" standing, not the bare pattern.
        text.Set("score");
        Assert.That(text.ToString(), Is.EqualTo("4 points"));
        text.Clear();
        Assert.That(LocalizedString.IsNullOrEmpty(text));
        Assert.That(text.DisplayText, Is.Null.Or.Empty);
    }
}
